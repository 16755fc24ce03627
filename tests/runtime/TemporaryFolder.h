#pragma once
#include <stdlib.h>

#include <filesystem>
#include <string>

// An empty folder of its own for a test, gone at its end.
struct TemporaryFolder {
    std::string path = (std::filesystem::temp_directory_path() / "rexball-test-XXXXXX").string();

    TemporaryFolder() {
        if (!mkdtemp(path.data())) throw std::runtime_error("no temporary folder");
    }
    TemporaryFolder(const TemporaryFolder&) = delete;
    ~TemporaryFolder() { std::filesystem::remove_all(path); }

    std::string operator/(std::string_view name) const { return path + "/" + std::string(name); }
    size_t count() const {
        return size_t(std::distance(std::filesystem::directory_iterator(path), std::filesystem::directory_iterator()));
    }
};
