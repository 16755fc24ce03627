#pragma once
#include "tools/pack/Atlases.h"
#include "tools/pack/Cache.h"
#include "tools/pack/Files.h"
#include "tools/pack/Mistakes.h"
#include "tools/pack/Tables.h"

// From folders of content to packages, and the list of them that the download host gives out.
class Packer {
public:
    Packer(const std::vector<std::string>& roots, const std::string& cache, Mistakes& mistakes);

    // False when there are mistakes: then nothing is written.
    bool Write(const std::filesystem::path& folder) const;

private:
    // What content/packages.json says of a package that can be downloaded.
    struct Download {
        std::string name;
        int phase;                               // 1 must be there first, 2 before the game, 3 comes while one plays
        std::vector<std::string> holds, butNot;  // beginnings of paths
        bool Holds(const std::string& path) const;
    };

    void ReadDownloads();
    std::vector<Package::Item> Make() const;
    std::string Checked(const std::string& path, const std::string& file) const;
    void CheckNames(const Download& download, const std::vector<Package::Item>& items) const;

    Mistakes& mistakes_;
    Cache cache_;
    Sources sources_;
    Atlases atlases_;
    Tables tables_;
    std::vector<Download> downloads_;
};
