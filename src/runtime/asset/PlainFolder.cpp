#include "runtime/asset/PlainFolder.h"

#include <filesystem>

namespace {
// Names reach us from servers too: none may lead out of the folder.
bool StaysInside(const std::filesystem::path& path) {
    if (path.empty() || path.is_absolute() || path.native().find('\0') != std::string::npos) return false;
    for (auto& part : path)
        if (part == "..") return false;
    return true;
}
}  // namespace

std::optional<std::string_view> PlainFolder::Find(std::string_view path) const {
    std::string name(path);
    if (auto known = files_.find(name); known != files_.end()) return known->second.bytes();
    std::error_code none;
    if (!StaysInside(name) || !std::filesystem::is_regular_file(path_ + "/" + name, none)) return {};
    return files_.try_emplace(name, path_ + "/" + name).first->second.bytes();
}
