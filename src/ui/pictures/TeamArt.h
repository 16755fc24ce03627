#pragma once
#include <string_view>
#include <vector>

#include "runtime/draw/Texture.h"

class Atlas;

// The pictures of teams, by the names that stand in TeamResourceTBL. None for an empty name.
namespace Manage::Utility {
Shared<Atlas> GetAtlasTeamMark64();
Shared<Atlas> GetAtlasTeamMark340();
Shared<Atlas> GetAtlasTeamMark410();
Shared<Atlas> GetAtlasTeamBGUserInfo();
Shared<Atlas> GetAtlasTeamBGUserInfoClub();
Shared<Atlas> GetAtlasTeamMarkBG410();

Shared<Sprite> GetSpriteTeamMark430(std::string_view name);
Shared<Sprite> GetSpriteTeamMark700(std::string_view name);
Shared<Sprite> GetSpriteTeamLobby(std::string_view name);
Shared<Sprite> GetSpriteTeamBG(std::string_view name);
Shared<Sprite> GetSpriteTeamSelectPlayer(std::string_view name);
Shared<Sprite> GetSpriteTeamSelectBG(std::string_view name);
Shared<Sprite> GetSpriteTeamSelectEffect(std::string_view name);
Shared<Sprite> GetSpriteTeamBg_MyClub(std::string_view name);

Shared<Texture> GetTextureTeamMark64(std::string_view name);
Shared<Texture> GetTextureTeamMark430(std::string_view name);
Shared<Texture> GetTextureTeamMark700(std::string_view name);
Shared<Texture> GetTeamMainMenuPlayerTexture(std::string_view name);
Shared<Texture> GetTeamMainMenuLineTexture(std::string_view name);

std::vector<Shared<Sprite>> GetTeamOverallNumber(std::string_view name);  // the digits 0 to 9
}  // namespace Manage::Utility
