#pragma once
#include <map>
#include <string>
#include <vector>

#include "runtime/asset/Package.h"
#include "runtime/base/Math.h"
#include "tools/pack/Cache.h"
#include "tools/pack/Drawing.h"
#include "tools/pack/Files.h"

// Every folder of pictures below art/ becomes an atlas: a list of its sprites, and the pages they lie on.
class Atlases {
public:
    Atlases(const Sources& sources, const Cache& cache, Mistakes& mistakes);

    bool Has(const std::string& sprite) const;  // "Icons/gear"
    std::vector<Package::Item> Make() const;

private:
    struct Part {
        std::string name, file;
        Vec4 border{0};
    };
    struct Folder {
        std::map<std::string, Part> parts;
        float scale = 2;        // pixels for a unit of the screen
        bool separate = false;  // each picture is a texture of its own
    };
    struct Work {
        std::string name;
        const Folder* folder;
        std::string input;
    };

    void ReadSettings(const std::string& file, Folder& folder) const;
    static std::string InputOf(const std::string& name, const Folder& folder);
    Drawing DrawingOf(const Part& part, float scale) const;
    std::string MakeAtlas(const std::string& name, const Folder& folder) const;

    const Cache& cache_;
    Mistakes& mistakes_;
    std::map<std::string, Folder> folders_;
};
