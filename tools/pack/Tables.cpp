#include "tools/pack/Tables.h"

#include <sstream>

namespace {
constexpr std::string_view folder = "tables/", ending = ".csv";
}

Tables::Tables(const Sources& sources, const Atlases& atlases, Mistakes& mistakes)
    : sources_(sources), atlases_(atlases) {
    for (auto& [path, file] : sources.files()) {
        if (!path.starts_with(folder)) continue;
        if (path.ends_with(ending))
            tables_.try_emplace(path.substr(folder.size(), path.size() - folder.size() - ending.size()), file,
                                ReadFile(file), mistakes);
        else
            mistakes.Add(file, "is no table. Tables end with .csv; other files have folders of their own.");
    }
    for (auto& [name, table] : tables_)
        table.CheckReferences([this](auto& column, auto cell) { return Missing(column, cell); });
}

std::string Tables::Missing(const Column& column, std::string_view cell) const {
    std::string name(cell);
    if (column.kind == "sprite") {
        auto sprite = column.of.empty() ? name : column.of + "/" + name;
        return atlases_.Has(sprite) ? "" : "there is no picture art/" + sprite + ".svg or .png.";
    }
    if (column.kind == "file") {
        auto file = column.of;
        if (auto place = file.find("{}"); place != file.npos) file.replace(place, 2, name);
        return sources_.files().contains(file) ? "" : "there is no file " + file + ".";
    }
    std::istringstream names(column.of);
    for (std::string table; std::getline(names, table, '|');) {
        auto found = tables_.find(table);
        if (found == tables_.end()) return "there is no table " + table + ".";
        if (found->second.Has(cell)) return "";
    }
    return column.of + " has no row " + name + ".";
}

std::vector<Package::Item> Tables::Make() const {
    std::vector<Package::Item> items;
    for (auto& [name, table] : tables_)
        items.push_back({std::string(folder).append(name).append(ending), table.Packed()});
    return items;
}
