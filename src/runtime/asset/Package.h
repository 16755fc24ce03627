#pragma once
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/asset/MappedFile.h"

// Many files in one, read in place: a head, an index sorted by path, the paths, the contents.
class Package {
public:
    static constexpr std::string_view ending = ".pack";

    struct Item {
        std::string path, data;
    };

    explicit Package(const std::string& file);  // throws an Error that names the file and what is wrong

    // What stands at a path; valid as long as the package. Throws when that part of the file is damaged.
    std::optional<std::string_view> Find(std::string_view path) const;
    std::vector<std::string_view> paths() const;
    const std::string& file() const { return file_; }

    // The whole package as bytes. Throws when a path comes twice.
    static std::string Build(std::vector<Item> items);

private:
    struct Head;
    struct Entry;

    std::string_view PathOf(const Entry& entry) const;
    void CheckHead() const;
    void CheckEntries() const;
    [[noreturn]] void Damaged(const std::string& how) const;

    std::string file_;
    MappedFile map_;
    std::span<const Entry> entries_;
    std::string_view paths_;
    mutable std::vector<bool> sound_;  // whose contents were already checked
};
