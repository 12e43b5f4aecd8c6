#pragma once
#include <cstdint>
#include <string>
#include <string_view>

/// The device's files. What cannot be done throws.
struct Files {
    /// Writable, and kept between runs.
    static const std::string& dataFolder();
    static void setDataFolder(std::string folder);
    /// What came with the program; never written to.
    static const std::string& appFolder();

    static std::string read(const std::string& path);
    /// Makes missing folders. Whoever is interrupted leaves the old or the new file whole.
    static void write(const std::string& path, std::string_view bytes);
    static bool exists(const std::string& path);
    static int64_t size(const std::string& path);
    static void remove(const std::string& path);  // a missing file is no failure
    static void makeFolder(const std::string& path);
};
