// Writes the catalogue that the hosted backend needs of all items that the game server can hand out:
//
//     ninja -C build/game catalogue && build/game/tools/catalogue/catalogue
//
// It reads the tables as they were built last, and says where the documents lie.
#include <filesystem>
#include <iostream>

#include "boot/BuiltBundles.h"
#include "catalogue/ServerTableConverter.h"
#include "core/GameRoot.h"
#include "platform/Bundle.h"
#include "platform/Files.h"

int main() try {
    Files::setDataFolder(std::filesystem::temp_directory_path() / "catalogue");
    copyBuiltBundles();
    const Shared<Bundle> tables = Bundle::open(Files::dataFolder() + "/Datas/table");
    GameRoot::instance->tableBundle = tables;
    for (const char* name : {"ItemTable", "ShopProductTable"}) {
        Files::write(Files::appFolder() + "/Table/TableData/Server/" + name + ".json",
                     *tables->load<std::string>(name));
    }
    ServerTableConverter::MakeServerTable();
    std::cout << "Written to " << Files::appFolder() << "/Editor/ServerTable\n";
    return 0;
} catch (const std::exception& failure) {
    std::cerr << "No catalogue: " << failure.what() << "\n";
    return 1;
}
