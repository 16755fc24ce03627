#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>

#include "runtime/asset/MappedFile.h"

// A folder that stands in for a package, for tests and while developing.
class PlainFolder {
public:
    explicit PlainFolder(std::string path) : path_(std::move(path)) {}

    std::optional<std::string_view> Find(std::string_view path) const;
    const std::string& file() const { return path_; }

private:
    std::string path_;
    mutable std::unordered_map<std::string, MappedFile> files_;  // what was read: its bytes stay valid
};
