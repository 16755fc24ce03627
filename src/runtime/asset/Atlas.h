#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "runtime/draw/Texture.h"

// The sprites of one folder of pictures: Assets::Load<Atlas>("Icons"). Their pages are loaded when a sprite needs them.
class Atlas {
public:
    static constexpr std::string_view ending = ".atlas";

    // Where the packer puts an atlas and its pages.
    static std::string FileOf(std::string_view path, std::string_view ending) {
        return std::string("art/").append(path).append(ending);
    }

    // Lines of "name page left top right bottom width height border-left -bottom -right -top".
    Atlas(std::string name, std::string_view lines);  // throws an Error when a line is wrong

    Shared<Sprite> Find(std::string_view sprite) const;  // by its name in the folder; none when there is none

private:
    struct Place {
        Sprite sprite;  // without its texture
        std::string page;
    };

    static Place Read(std::string_view line);
    const Place* PlaceOf(std::string_view sprite) const;
    static std::shared_ptr<void> LoadSprite(std::string_view path);

    std::string name_;
    std::vector<Place> places_;  // by name

    friend void RegisterPictureLoaders();
};

void RegisterPictureLoaders();
