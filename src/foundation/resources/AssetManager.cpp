/*
 * Joins the parts with slashes and leaves out empty ones: "UI", "" and "Icon" give "UI/Icon",
 * while "UIAtlas", "" and "Common" give "Common".
 */
#include "foundation/resources/AssetManager.h"

std::string AssetManager::PathOf(std::string_view path, std::string_view subPath, std::string_view file) {
    std::string whole;
    for (auto part : {path, subPath, file}) {
        if (part.empty() || part == "UIAtlas") continue;  // an atlas stands by its own name
        if (!whole.empty()) whole += '/';
        whole += part;
    }
    return whole;
}
