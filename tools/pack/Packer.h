#pragma once
#include "tools/pack/Atlases.h"
#include "tools/pack/Cache.h"
#include "tools/pack/Files.h"
#include "tools/pack/Mistakes.h"

// From folders of content to packages.
class Packer {
public:
    Packer(const std::vector<std::string>& roots, const std::string& cache, Mistakes& mistakes);

    // False when there are mistakes: then nothing is written.
    bool Write(const std::filesystem::path& folder) const;

private:
    std::vector<Package::Item> Pack() const;

    Mistakes& mistakes_;
    Cache cache_;
    Sources sources_;
    Atlases atlases_;
};
