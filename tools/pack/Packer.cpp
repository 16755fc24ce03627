#include "tools/pack/Packer.h"

Packer::Packer(const std::vector<std::string>& roots, const std::string& cache, Mistakes& mistakes)
    : mistakes_(mistakes), cache_(cache), sources_(roots, mistakes), atlases_(sources_, cache_, mistakes) {}

std::vector<Package::Item> Packer::Pack() const {
    auto items = atlases_.Make();
    for (auto& [path, file] : sources_.files()) {
        if (path.starts_with("art/")) continue;
        auto bytes = ReadFile(file);
        if (path.starts_with("tables/"))  // names and types of the columns
            for (int line = 0; line < 2; ++line) bytes.erase(0, bytes.find('\n') + 1);
        items.push_back({path, std::move(bytes)});
    }
    return items;
}

bool Packer::Write(const std::filesystem::path& folder) const {
    auto items = Pack();
    if (!mistakes_.empty()) return false;
    auto file = folder / "game.pack";
    WriteFile(file, Package::Build(std::move(items)));
    WriteFile(folder / "sources.d", sources_.Dependencies(file));
    return true;
}
