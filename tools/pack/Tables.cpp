/*
 * Builds the tables from the files below tables/ and checks what their cells refer to. All files
 * are read before the first reference is checked, since a table may refer to one that is read
 * after it. Files that add to a table are kept as separate parts under its name, and Make joins
 * these parts into one item.
 */
#include "tools/pack/Tables.h"

#include <algorithm>
#include <sstream>

namespace {
constexpr std::string_view folder = "tables/", ending = ".csv";
}

Tables::Tables(const Sources& sources, const Atlases& atlases, Mistakes& mistakes)
    : sources_(sources), atlases_(atlases) {
    for (auto& [path, file] : sources.files()) {
        if (!path.starts_with(folder)) continue;
        // "tables/String/Clubs.csv" is handed on as "String/Clubs".
        if (path.ends_with(ending))
            Add(path.substr(folder.size(), path.size() - folder.size() - ending.size()), file, mistakes);
        else
            mistakes.Add(file, "is no table. Tables end with .csv; other files have folders of their own.");
    }
    for (auto& [name, table] : tables_)
        table.CheckReferences([this](auto& column, auto cell) { return Missing(column, cell); });
}

// "String/Clubs" adds its rows to "String".
void Tables::Add(const std::string& path, const std::string& file, Mistakes& mistakes) {
    auto name = path.substr(0, path.find('/'));
    auto added = tables_.emplace(std::piecewise_construct, std::forward_as_tuple(name),
                                 std::forward_as_tuple(file, ReadFile(file), mistakes));
    // A new part is placed behind the earlier ones of the same name, so it is compared with each
    // of them but not with itself.
    for (auto other = tables_.lower_bound(name); other != added; ++other) added->second.CheckAddsTo(other->second);
}

std::string Tables::Missing(const Column& column, std::string_view cell) const {
    std::string name(cell);
    if (column.kind == "sprite") {
        auto sprite = column.of.empty() ? name : column.of + "/" + name;
        return atlases_.Has(sprite) ? "" : "there is no picture art/" + sprite + ".svg or .png.";
    }
    if (column.kind == "file") {
        auto file = column.of;
        // "music/{}.ogg" and the cell "theme" give "music/theme.ogg".
        if (auto place = file.find("{}"); place != file.npos) file.replace(place, 2, name);
        return sources_.files().contains(file) ? "" : "there is no file " + file + ".";
    }
    // With "A|B" a row in either table is enough. They are tried from left to right, and a table
    // that doesn't exist ends the search.
    std::istringstream names(column.of);
    for (std::string table; std::getline(names, table, '|');) {
        auto [part, end] = tables_.equal_range(table);
        if (part == end) return "there is no table " + table + ".";
        if (std::any_of(part, end, [&](auto& some) { return some.second.Has(cell); })) return "";
    }
    return column.of + " has no row " + name + ".";
}

std::vector<Package::Item> Tables::Make() const {
    std::vector<Package::Item> items;
    for (auto& [name, table] : tables_) {
        auto path = std::string(folder).append(name).append(ending);
        // Parts of one name are neighbours in tables_, so a new item begins only where the name
        // changes.
        if (items.empty() || items.back().path != path) items.push_back({path, ""});
        items.back().data += table.Packed();
    }
    return items;
}
