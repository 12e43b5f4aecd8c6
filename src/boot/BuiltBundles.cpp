/*
 * Copies each regular file under the program's Datas folder to the same relative path in the data
 * folder, unless both times match.
 */
#include "boot/BuiltBundles.h"

#include <filesystem>

#include "platform/Files.h"

void copyBuiltBundles() {
    namespace fs = std::filesystem;
    const fs::path from = Files::appFolder() + "/Datas", to = Files::dataFolder() + "/Datas";
    for (const fs::directory_entry& file : fs::recursive_directory_iterator(from)) {
        if (!file.is_regular_file()) continue;
        const fs::path target = to / file.path().lexically_relative(from);
        // Taking the error code keeps a target that does not exist yet from throwing.
        std::error_code missing;
        // Not only an older one: another working tree may have left its own.
        if (fs::last_write_time(target, missing) == file.last_write_time() && !missing) continue;
        Files::write(target, Files::read(file.path()));
        // Writing stamps the copy with the present time; without the source's time, the next start
        // would copy it again.
        fs::last_write_time(target, file.last_write_time());
    }
}
