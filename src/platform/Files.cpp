/*
 * Reads and writes whole files through POSIX calls and turns their errors into failures. OpenFile
 * holds a descriptor for the length of a scope, so it is closed on failure too. A write goes to a
 * neighbouring .tmp file, is flushed and takes the final name by rename, and then the folder is
 * flushed; the content must be complete before the name moves.
 */
#include "platform/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <filesystem>

#include "core/base/Failure.h"

namespace {
// Reads errno, so nothing that may change it can come between the failed call and this one.
[[noreturn]] void failFile(const char* what, const std::string& path) {
    fail(std::string(what) + " " + path + ": " + std::strerror(errno));
}

struct OpenFile {
    OpenFile(const std::string& path, int flags)
        : path(path), number(::open(path.c_str(), flags | O_CLOEXEC, 0644)) {
        if (number < 0) failFile("cannot open", path);
    }
    OpenFile(const OpenFile&) = delete;
    ~OpenFile() { ::close(number); }

    // Only a reference: the string must outlive the OpenFile.
    const std::string& path;
    const int number;
};

void flush(const OpenFile& file) {
    if (::fsync(file.number) != 0) failFile("cannot write", file.path);
}
}  // namespace

std::string Files::read(const std::string& path) {
    const OpenFile file(path, O_RDONLY);
    struct stat about;
    if (::fstat(file.number, &about) != 0) failFile("cannot read", path);
    std::string bytes(about.st_size, '\0');
    size_t done = 0;
    while (done < bytes.size()) {
        const ssize_t count = ::read(file.number, bytes.data() + done, bytes.size() - done);
        if (count < 0 && errno == EINTR) continue;
        if (count < 0) failFile("cannot read", path);
        // The file became shorter after fstat; resize below cuts off the zeros that were not
        // filled.
        if (count == 0) break;
        done += count;
    }
    bytes.resize(done);
    return bytes;
}

void Files::write(const std::string& path, std::string_view bytes) {
    const std::string folder = std::filesystem::path(path).parent_path();
    if (!folder.empty()) makeFolder(folder);
    const std::string fresh = path + ".tmp";
    try {
        const OpenFile file(fresh, O_WRONLY | O_CREAT | O_TRUNC);
        while (!bytes.empty()) {
            const ssize_t count = ::write(file.number, bytes.data(), bytes.size());
            if (count < 0 && errno == EINTR) continue;
            if (count < 0) failFile("cannot write", fresh);
            // write may take fewer bytes than offered: of 10 with 4 taken, the last 6 go into the
            // next round.
            bytes.remove_prefix(count);
        }
        // Before the rename, or a power cut could leave the final name on incomplete content.
        flush(file);
        if (::rename(fresh.c_str(), path.c_str()) != 0) failFile("cannot replace", path);
    } catch (const Failure&) {
        ::unlink(fresh.c_str());
        // Nothing in the try can fail after a successful rename, so path still holds what it had.
        throw;
    }
    // The new name itself must reach the disk too.
    flush(OpenFile(folder.empty() ? "." : folder, O_RDONLY | O_DIRECTORY));
}

bool Files::exists(const std::string& path) {
    return ::access(path.c_str(), F_OK) == 0;
}

int64_t Files::size(const std::string& path) {
    struct stat about;
    if (::stat(path.c_str(), &about) != 0) failFile("cannot measure", path);
    return about.st_size;
}

void Files::remove(const std::string& path) {
    if (::unlink(path.c_str()) != 0 && errno != ENOENT) failFile("cannot remove", path);
}

void Files::makeFolder(const std::string& path) {
    std::error_code error;
    std::filesystem::create_directories(path, error);
    if (error) fail("cannot make the folder " + path + ": " + error.message());
}
