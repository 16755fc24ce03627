#include "modes/quickmatch/scene/QuickMatchSceneX.h"

#include "foundation/app/AppData.h"
#include "foundation/app/DataCenter.h"
#include "match/data/GameData.h"
#include "match/scene/GamePlayScene.h"
#include "modes/quickmatch/QuickMatchManagerX.h"
#include "modes/quickmatch/room/QuickMatchFriendScene.h"
#include "modes/quickmatch/room/QuickMatchUserScene.h"
#include "modes/quickmatch/scene/QuickMatchComScene.h"
#include "modes/quickmatch/scene/QuickMatchMatchStartScene.h"
#include "modes/quickmatch/scene/QuickMatchResultScene.h"
#include "net/PacketChecker.h"
#include "protocol/missions/Missions.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(QuickMatchSceneX)

namespace {
// An exhibition that was started without the mode has no set-up to go back to.
void ComeBackFromMatch(Match::GameSubMode, bool isEnded) {
    using SubScene = QuickMatchSceneX::SubScene;
    auto& match = DataCenter::QuickMatchManagerX::Get().matchInfo;
    if (GameData::matchDataMgr != match.matchDataMgr) return AppScene::Load(SceneType::MainMenuScene, true);
    const SubScene next = isEnded ? SubScene::MatchResult : QuickMatchSubSceneX::SetUpOf(match.playMode);
    AppScene::Load(SceneType::QuickMatchSceneX, +next, true);
}
const bool hasWayBack = GamePlayScene::AddWayBack(Match::GameMode::QuickMatch, ComeBackFromMatch);
}  // namespace

void QuickMatchSceneX::OnStarted() {
    constexpr int screens = 12020;
    AppScene::Push(this);
    if (!AppData::isValid()) AppData::Initialize();
    MainUI::SettingUI();
    PacketChecker::UnlockAll();
    sceneMgr.Add(SubScene::vsCom, std::make_shared<QuickMatchComScene>(*this));
    sceneMgr.Add(SubScene::vsUser, std::make_shared<QuickMatchUserScene>(*this));
    sceneMgr.Add(SubScene::vsFriend, std::make_shared<QuickMatchFriendScene>(*this));
    sceneMgr.Add(SubScene::MatchStart, std::make_shared<QuickMatchMatchStartScene>(*this));
    sceneMgr.Add(SubScene::MatchResult, std::make_shared<QuickMatchResultScene>(*this));
    for (auto id :
         {Net::PROTOCOL_TYPE::A_QUICKMATCH_AI_MATCH_END, Net::PROTOCOL_TYPE::E_NETWORKMATCH_MATCH_END_QUICKMATCH})
        rewards.Add(id, [this](const Net::Result&) { current()->Refresh(); });
    sceneUI = MainUI::ActiveUI<QuickMatchSceneUIX>(UI::QuickMatchScene, UIResc(screens), 1);
    Net::GProtocol::OnSend_N_MISSION_CONTENTS_ENTER<Net::PROTOCOL_TYPE::N_QUICKMATCH_ENTER>();
    DataCenter::QuickMatchManagerX::Get().teamListInfo.MakeList();
    ChangeSubScene(AppScene::subSceneType());
}

void QuickMatchSceneX::OnRemoved() {
    rewards.Clear();
    sceneMgr.Destroy();
    if (sceneUI) MainUI::CleanUIs();
    // A rematch lasts through its match, but not through a visit to the lobby.
    if (auto& mode = DataCenter::Inst::quickMatchMgr; mode && AppScene::sceneType() != SceneType::GamePlayScene)
        mode->matchInfo.isRematch = false;
}

std::shared_ptr<QuickMatchSubSceneX> QuickMatchSceneX::current() const {
    return std::static_pointer_cast<QuickMatchSubSceneX>(sceneMgr.currentObject());
}

// Who asks for a scene that the mode doesn't have plays the computer.
void QuickMatchSceneX::ChangeSubScene(SubScene subScene, bool force) {
    if (!sceneMgr.Find(subScene)) subScene = SubScene::vsCom;
    if (!force && sceneMgr.IsState(subScene)) return;
    sceneUI->SetActiveAll(false);
    sceneMgr.ChangeState(subScene, true);
    SceneChangeSubject::Inst().NotifyToObservers(-1, +subScene);
}

bool QuickMatchSceneX::OnBack() {
    if (AppScene::sceneType() != SceneType::GamePlayScene && !current()->Back())
        AppScene::Load(SceneType::MainMenuScene);
    return true;
}
