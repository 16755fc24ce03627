/*
 * Holds folder paths, asset paths and motion names as compile-time constants, with no logic of its
 * own. The ending is part of each value: some paths close with a slash and take a file name
 * directly, others need one put between. AssetManager puts in its own slash when it joins parts.
 * The views point at literals that live as long as the program, so they may be kept, but appending
 * to one needs a std::string first.
 */
#pragma once
#include <string_view>

// Where the models, motions and textures of a match lie, and how those move who have no motion of their own.
namespace ResourcePathConfig {
inline constexpr std::string_view g_AniCtrlDefender = "Player/Animator/PlayerCommon/Defence/Animator_DEF";
inline constexpr std::string_view g_AniCtrlOffense = "Player/Animator/PlayerCommon/Offense/Animator_OFF";
inline constexpr std::string_view g_AniCtrlAttackerL = "Player/Animator/PlayerCommon/Attack/new_atk_l";
// Differs from the one for L in its last letter alone; keep the two in step.
inline constexpr std::string_view g_AniCtrlAttackerR = "Player/Animator/PlayerCommon/Attack/new_atk_r";
inline constexpr std::string_view g_AniCtrlJudge = "Player/Animator/PlayerCommon/Judge/Animator_Judge";
inline constexpr std::string_view g_AniCtrlJudgeCH = "Player/Animator/PlayerCommon/Judge/Animator_Judge_CH";
// Not a path like its neighbours: it has no folder, and a loader can't find anything by it.
inline constexpr std::string_view g_AnimatorLayerDefender = "DEFENCE_LAYER";
// The five paths that follow spell this folder out again, so moving it means changing them too.
inline constexpr std::string_view g_PathPlayerModel = "Player/Model";
inline constexpr std::string_view g_PlayerBaseModelPath = "Player/Model/RLX3_PlayerCommon";
inline constexpr std::string_view g_PlayerLowModelPath = "Player/Model/Player_Low";
inline constexpr std::string_view g_JudgeAModelPath = "Player/Model/Judgment_A_01_H";
inline constexpr std::string_view g_JudgeBModelPath = "Player/Model/Judgment_B_01_H";
inline constexpr std::string_view g_ShadowModelPath = "Player/Model/RLX3_PlayerShadow";
// Begins at Animator and ends in a slash, while the next one begins at Player and has none. They
// can't stand in for each other.
inline constexpr std::string_view g_PathAnimatorSpecial = "Animator/PlayerSpecial/";
inline constexpr std::string_view g_PathPlayerAnimatorSpecial = "Player/Animator/PlayerSpecial";
inline constexpr std::string_view g_PathPlayerAnimatorDirecting = "Player/Animator/Directing";
inline constexpr std::string_view g_PathPlayerMeshItem = "Player/Mesh";
inline constexpr std::string_view g_PathPlayerMeshFaceCommon = "Player/Mesh/Face/Common";
inline constexpr std::string_view g_PathPlayerMeshFaceSpecial = "Player/Mesh/Face/Special";
inline constexpr std::string_view g_PathPlayerMeshFaceReal = "Player/Mesh/Face/Real";
inline constexpr std::string_view g_PathPlayerMeshPlayerParts = "Player/Mesh/Player";
inline constexpr std::string_view g_PathPlayerMeshTeamParts = "Player/Mesh/Team";
inline constexpr std::string_view g_PathPlayerMaterial = "Player/Material";
// The folders for names, numbers, faces, parts and teams below lie in this one, each written out
// whole.
inline constexpr std::string_view g_PathPlayerTextureRoot = "Player/Texture";
inline constexpr std::string_view g_PathPlayerTextureBackName = "Player/Texture/BackName/";
inline constexpr std::string_view g_PathPlayerTextureBackNumber = "Player/Texture/BackNumber/";
inline constexpr std::string_view g_PathPlayerTextureFace = "Player/Texture/Face/";
inline constexpr std::string_view g_PathPlayerTextureParts = "Player/Texture/Parts/";
inline constexpr std::string_view g_PathPlayerTextureTeam = "Player/Texture/Team/";
inline constexpr std::string_view g_PathPlayerTextureCommon = "Player/Texture/Player/Common";
// The same folder as g_PathPlayerTextureFace. A change to one doesn't reach the other.
inline constexpr std::string_view g_PathPlayerNormalFace = "Player/Texture/Face/";
inline constexpr std::string_view g_PathPlayerNormalParts = "Player/Texture/Parts/00_normal";
inline constexpr std::string_view g_PathPlayerNormalTeam = "Player/Texture/Team/00_normal/";
inline constexpr std::string_view g_PathStadiumCommon = "Stadium/A_Common/";
// A pattern, not yet a path: both places must be filled by Format first. With "A" and "B" it
// becomes "Stadium/A/Texture/B/".
inline constexpr std::string_view g_PathStadium = "Stadium/{0}/Texture/{1}/";
inline constexpr std::string_view g_PathStadiumMesh = "Stadium/Mesh/";
inline constexpr std::string_view g_PathStadiumMaterial = "Stadium/Material";
inline constexpr std::string_view g_PathStadiumTexture = "Stadium/Texture/";
inline constexpr std::string_view g_PathLoadingTexture = "Texture/Loading/";
inline constexpr std::string_view g_PathEmblemTexture = "Texture/Emblem/";
inline constexpr std::string_view g_PathIconTexture = "Texture/Icon/";
// This and the next are bare names without a parent folder or a closing slash.
inline constexpr std::string_view g_PathPlayerPhotoTexture = "PlayerPhoto";
inline constexpr std::string_view g_PathTextureStadiumIcon = "StadiumIcon";
inline constexpr std::string_view g_PathTextureStadium = "Texture/Stadium/";
// Starts with the place to fill, so the caller supplies the leading folders: "Stadium/A" gives
// "Stadium/A/Texture/".
inline constexpr std::string_view g_PathTextureStadiumOnly = "{0}/Texture/";
inline constexpr std::string_view g_PathTextureQuickMatchLobby = "Texture/TeamLobby";
inline constexpr std::string_view g_PathPlayerCommon = "Player/Common";
inline constexpr std::string_view g_PathRenderTexture = "RenderTexture";
inline constexpr std::string_view g_PathImageFont = "Font/ImageFont";
// From here on these are motion names instead of paths. They come in pairs for R and L, but which
// of the two stands first changes, so go by the suffix.
inline constexpr std::string_view B_DefaultMotion_Foreigner_R = "B00000001";
inline constexpr std::string_view B_DefaultMotion_Foreigner_L = "B00000002";
inline constexpr std::string_view P_DefaultMotion_Foreigner_Over_R = "P11000006";
inline constexpr std::string_view P_DefaultMotion_Foreigner_Over_L = "P11000007";
inline constexpr std::string_view P_DefaultMotion_Over_L = "P_L";
inline constexpr std::string_view P_DefaultMotion_Over_R = "P_R";
// For side and under the L number is 3 above the R one, 4 to 1 and 5 to 2. The foreigners' 6 and 7
// break that pattern, so don't compute one from the other.
inline constexpr std::string_view P_DefaultMotion_Side_L = "P11000004";
inline constexpr std::string_view P_DefaultMotion_Side_R = "P11000001";
inline constexpr std::string_view P_DefaultMotion_Under_L = "P11000005";
inline constexpr std::string_view P_DefaultMotion_Under_R = "P11000002";
}  // namespace ResourcePathConfig
