#pragma once
#include <stdlib.h>

#include <filesystem>
#include <fstream>
#include <string>

// A folder that is gone after the test.
class TempFolder {
public:
    TempFolder() {
        char name[] = "/tmp/rexball-XXXXXX";
        path = mkdtemp(name);
    }
    TempFolder(const TempFolder&) = delete;
    TempFolder& operator=(const TempFolder&) = delete;
    ~TempFolder() { std::filesystem::remove_all(path); }

    std::string Write(const std::string& name, std::string_view bytes) const {
        auto file = std::filesystem::path(path) / name;
        std::filesystem::create_directories(file.parent_path());
        std::ofstream(file, std::ios::binary).write(bytes.data(), std::streamsize(bytes.size()));
        return file;
    }

    std::string path;
};
