#include "ui/pictures/TeamArt.h"

#include "foundation/resources/AssetManager.h"
#include "runtime/asset/Atlas.h"

namespace {
Shared<Atlas> LoadAtlas(std::string_view name) { return AssetManager::LoadAssetRes<Atlas>("UIAtlas", name); }

template <class T>
Shared<T> Load(std::string_view folder, std::string_view name) {
    return name.empty() ? Shared<T>() : AssetManager::LoadAssetRes<T>(folder, name);
}
}  // namespace

namespace Manage {
Shared<Atlas> Utility::GetAtlasTeamMark64() { return LoadAtlas("TeamMark64"); }
Shared<Atlas> Utility::GetAtlasTeamMark340() { return LoadAtlas("TeamMark340"); }
Shared<Atlas> Utility::GetAtlasTeamMark410() { return LoadAtlas("TeamMark410"); }
Shared<Atlas> Utility::GetAtlasTeamBGUserInfo() { return LoadAtlas("TeamBGUserInfo"); }
Shared<Atlas> Utility::GetAtlasTeamBGUserInfoClub() { return LoadAtlas("TeamBGUserInfoClub"); }
Shared<Atlas> Utility::GetAtlasTeamMarkBG410() { return LoadAtlas("TeamMarkBG410"); }

Shared<Sprite> Utility::GetSpriteTeamMark430(std::string_view name) { return Load<Sprite>("TeamMark430", name); }
Shared<Sprite> Utility::GetSpriteTeamMark700(std::string_view name) { return Load<Sprite>("TeamMark700", name); }
Shared<Sprite> Utility::GetSpriteTeamLobby(std::string_view name) { return Load<Sprite>("TeamLobby", name); }
Shared<Sprite> Utility::GetSpriteTeamBG(std::string_view name) { return Load<Sprite>("TeamBG", name); }
Shared<Sprite> Utility::GetSpriteTeamSelectPlayer(std::string_view name) {
    return Load<Sprite>("TeamSelectPlayer", name);
}
Shared<Sprite> Utility::GetSpriteTeamSelectBG(std::string_view name) { return Load<Sprite>("TeamSelectBG", name); }
Shared<Sprite> Utility::GetSpriteTeamSelectEffect(std::string_view name) {
    return Load<Sprite>("TeamSelectLight", name);
}
Shared<Sprite> Utility::GetSpriteTeamBg_MyClub(std::string_view name) { return Load<Sprite>("MyClub", name); }

Shared<Texture> Utility::GetTextureTeamMark64(std::string_view name) {
    auto sprite = Load<Sprite>("TeamMark64", name);
    return sprite ? sprite->texture : Shared<Texture>();
}
Shared<Texture> Utility::GetTextureTeamMark430(std::string_view name) { return Load<Texture>("TeamMark430", name); }
Shared<Texture> Utility::GetTextureTeamMark700(std::string_view name) { return Load<Texture>("TeamMark700", name); }
Shared<Texture> Utility::GetTeamMainMenuPlayerTexture(std::string_view name) {
    return Load<Texture>("TeamMainMenu/Player", name);
}
Shared<Texture> Utility::GetTeamMainMenuLineTexture(std::string_view name) {
    return Load<Texture>("TeamMainMenu/Line", name);
}

std::vector<Shared<Sprite>> Utility::GetTeamOverallNumber(std::string_view name) {
    auto strip = Load<Sprite>("TeamNumber", name);
    std::vector<Shared<Sprite>> digits;
    if (!strip) return digits;
    // They stand side by side in whole pixels; what is left over lies behind the 9.
    float pixels = std::round(strip->area.size().x * float(strip->texture->width));
    float share = std::floor(pixels / 10) / pixels;
    for (int i = 0; i < 10; ++i) {
        auto digit = MakeShared<Sprite>(*strip);
        digit->area.min.x = strip->area.min.x + strip->area.size().x * share * float(i);
        digit->area.max.x = digit->area.min.x + strip->area.size().x * share;
        digit->size.x = strip->size.x * share;
        digit->pivot = Vec2(0);
        digits.push_back(digit);
    }
    return digits;
}
}  // namespace Manage
