#pragma once
#include <string>
#include <vector>

#include "runtime/asset/Package.h"
#include "runtime/base/Math.h"
#include "tools/pack/Drawing.h"

// One atlas in the making: its sprites, the pages they share, and the textures that some have for themselves.
class AtlasBuilder {
public:
    explicit AtlasBuilder(std::string name) : name_(std::move(name)) {}

    void Add(const std::string& sprite, Vec4 border, Drawing drawing);
    void AddAlone(const std::string& sprite, Vec4 border, const Drawing& drawing);
    std::vector<Package::Item> Finish();

private:
    struct Sprite {
        std::string name;
        Vec4 border;
        Vec2 size;  // in units of the screen
        Picture picture;
    };

    void AddPage(const std::string& page, std::string packed);
    void AddLine(const std::string& sprite, const std::string& page, Vec4 area, Vec2 size, Vec4 border);

    std::string name_, lines_;
    std::vector<Sprite> sprites_;  // that share pages
    std::vector<Package::Item> items_;
};
