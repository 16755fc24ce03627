#include "match/scene/GameLoadScene.h"

#include "facts/match/GameData.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/Exhibition.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/loading/RescAsyncLoader.h"
#include "match/scene/GamePlayScene.h"
#include "match/screens/GameLoadingPageUI.h"
#include "match/screens/GamePlaySceneUI.h"
#include "match/stadium/StadiumManager.h"
#include "presentation/graphics/Graphics.h"
#include "presentation/graphics/environment/EnvSetting.h"
#include "runtime/world/PostVolume.h"

namespace GameLoadScene {
namespace {
using Match::RescLoader, Match::RescType;

// For who opens the scene by itself: he bats first.
Shared<Match::DataManager> MatchToTry() {
    auto data = Match::Exhibition{.module = Match::PlayModuleType::SinglePlay}.Describe();
    data->ApplyGameMode(Match::GameMode::Editor, Match::GameSubMode::None);
    data->teamMgr.awayTeam()->myTeam = true;
    data->seed.reset();
    return data;
}

void SetGraphicsQuality() {
    using Level = Graphics::shaderQuality;
    using enum GameSetting::QUALITY;
    const auto quality = GameSetting::quality;
    Graphics::SetShaderQuality(quality == LOW ? Level::Low : quality == MEDIUM ? Level::Medium : Level::High);
    Graphics::SetQuality(quality == LOW ? 2 : quality == MEDIUM ? 1 : 0);
}

bool LoadStadium() {
    const Match::DataManager& data = *Match::Instance::dataMgr;
    return Match::StadiumManager::LoadStadium(data.setInfo, data.teamMgr.homeTeam()->teamTID);
}

bool DressStadium() {
    Match::Instance::gameMgr->stadiumMgr->Initialize();
    return true;
}

bool LightScene() {
    for (auto& volume : Stage::All<PostVolume>()) {
        volume->bloom.active = true;
        volume->colorGrading.active = GameSetting::isLUT;
        volume->depthOfField.active &= GameSetting::isDOF;
    }
    Graphics::Search();
    Graphics::Change(0, 0, true);
    return true;
}

bool BeginMatch() {
    Match::Instance::LoadMatch01(
        [](Match::PlayModuleType type) { return GamePlaySceneUI::instance()->CreateModuleUI(type); });
    // A match that is taken up in a late inning begins in the light of its hour, not in that of the first pitch.
    if (auto light = Graphics::setting()) Graphics::Change(light->stepIndex(), 0, true);
    return true;
}
}  // namespace

bool Enter(GamePlayScene& scene) {
    auto data = GameData::matchDataMgr ? GameData::matchDataMgr : MatchToTry();
    auto stadium = Match::StadiumManager::StadiumOrDefault(data->setInfo.stadiumTID);
    if (!stadium) return false;
    data->setInfo.stadiumTID = stadium->TID;
    SetGraphicsQuality();

    auto loader = std::make_shared<Match::RescAsyncLoader>(&scene);
    loader->AddResc(RescType::Stadium, LoadStadium);
    Match::Instance::Initialize(data, Shared<RescLoader>(loader), false);
    RescLoader::ADD(RescType::Stadium, DressStadium);
    RescLoader::ADD(RescType::Match, LightScene);
    RescLoader::ADD(RescType::Match, BeginMatch);
    Match::Instance::Loading();
    return true;
}

bool Execute() {
    GameLoadingPageUI::Doing(Match::Instance::rescLoader->loadRatio());
    if (Match::Instance::isLoading()) return false;
    GameLoadingPageUI::Close();
    return true;
}

void Break() {
    if (Match::Instance::rescLoader) Match::Instance::rescLoader->Break();
    GameLoadingPageUI::Close();
}
}  // namespace GameLoadScene
