#pragma once
#include <string>
#include <string_view>

#include "runtime/asset/Assets.h"
#include "runtime/object/Template.h"

// Finds what the game names by folder and file, in packages or beside the game.
class AssetManager {
public:
    // A Template, Atlas, Sprite, Texture, AudioClip …; none when it is missing.
    template <class T>
    static Shared<T> LoadAssetRes(std::string_view path, std::string_view file) {
        return LoadAssetRes<T>(path, {}, file);
    }
    template <class T>
    static Shared<T> LoadAssetRes(std::string_view path, std::string_view subPath, std::string_view file) {
        std::string whole = PathOf(path, subPath, file);
        if constexpr (std::is_same_v<T, Template>)
            return Template::Load(whole);
        else
            return Assets::Load<T>(whole);
    }

private:
    static std::string PathOf(std::string_view path, std::string_view subPath, std::string_view file);
};
