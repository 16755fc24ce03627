#include "modes/quickmatch/scene/QuickMatchSceneX.h"

#include "facts/match/GameData.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "foundation/app/DataCenter.h"
#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
#include "match/scene/GamePlayScene.h"
#include "protocol/missions/Missions.h"
#include "runtime/object/Reflect.h"

COMPONENT(QuickMatchSceneX)
POPUP(QuickMatchScene, 159, Popup::Page, 1, UIResc(12020))

namespace {
QuickMatch::Score ScoreOf(const QuickMatch::Team& team) {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    return team.isHome() ? QuickMatch::Score{game.homeScore(), game.awayScore()}
                         : QuickMatch::Score{game.awayScore(), game.homeScore()};
}

// An exhibition that was started without the mode has no set-up to go back to.
void ComeBackFromMatch(Match::GameSubMode, bool isEnded) {
    using SubScene = QuickMatchSceneX::SubScene;
    auto& mode = DataCenter::QuickMatchManagerX::Get();
    auto& match = mode.matchInfo;
    if (GameData::matchDataMgr != match.matchDataMgr) return AppScene::Load(SceneType::MainMenuScene, true);
    if (match.playMode != QuickMatch::Mode::vsCom) {
        mode.lastOpponent = match.opTeam;
        if (!isEnded) mode.givenUpAt = ScoreOf(match.myTeam);
    }
    const SubScene next = isEnded ? SubScene::MatchResult : QuickMatchSubSceneX::SetUpOf(match.playMode);
    AppScene::Load(SceneType::QuickMatchSceneX, +next, true);
}

const bool hasWayBack = GamePlayScene::AddWayBack(Match::GameMode::QuickMatch, ComeBackFromMatch);
}  // namespace

void QuickMatchSceneX::OnStarted() {
    Open(UI::QuickMatchScene);
    Net::GProtocol::OnSend_N_MISSION_CONTENTS_ENTER<Net::N_QUICKMATCH_ENTER>();
    DataCenter::QuickMatchManagerX::Get().teamListInfo.MakeList();
    ChangeSubScene(AppScene::subSceneType());
}

void QuickMatchSceneX::OnRemoved() {
    ModeScene::OnRemoved();
    // A rematch lasts through its match, but not through a visit to the lobby.
    if (auto& mode = DataCenter::Inst::quickMatchMgr; mode && AppScene::sceneType() != SceneType::GamePlayScene)
        mode->matchInfo.isRematch = false;
}

// Who asks for a scene that the mode doesn't have plays the computer.
void QuickMatchSceneX::ChangeSubScene(int subSceneType) {
    const auto type = SubScene(subSceneType);
    ChangeSubScene(Has(type) ? type : SubScene::vsCom);
}
