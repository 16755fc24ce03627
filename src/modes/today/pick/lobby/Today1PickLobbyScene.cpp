#include "modes/today/pick/lobby/Today1PickLobbyScene.h"

#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/today/TodayModeManager.h"
#include "modes/today/pick/lobby/Today1PickLobbySceneUI.h"
#include "modes/today/pick/players/Today1PickPlayerDetailUI.h"
#include "modes/today/pick/players/Today1PickPlayerSelectUI.h"
#include "modes/today/scene/TodayModeSceneUI.h"
#include "net/Request.h"
#include "protocol/today/OnePick.h"
#include "protocol/today/Today.h"
#include "texts/OnePick.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(Player1Pick, Today1PickLobbyScene)

using namespace Net::GProtocol;
using enum BehaviorFlagManager::BehaviorFlag;

void Today1PickLobbyScene::OnMade() {
    Follow(this, &Today1PickLobbyScene::Refresh, DataCenter::TodayModeManager::changed, BehaviorFlagManager::changed);
}

void Today1PickLobbyScene::Enter() {
    TodayModeSubScene::Enter();
    MainTopUI::Active(Texts::titlePlayerOfTheDay);
    subSceneUI = sceneUI().ActiveSubSceneUI<Today1PickLobbySceneUI>(TodayModeSceneUI::UIType::Pick_Lobby);
    subSceneUI->onChoicePlayer = [](int playerTID) { OnSend_R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE(playerTID); };
    subSceneUI->onViewRankUI = Bind(this, &Today1PickLobbyScene::SendRankPlayer);
    subSceneUI->SetComplete(false, true);
    AskForPicks();
}

void Today1PickLobbyScene::Exit() {
    Today1PickPlayerDetailUI::Close();
    Today1PickPlayerSelectUI::Close();
    subSceneUI = nullptr;
}

void Today1PickLobbyScene::AskForPicks() {
    shownDay = todayMgr().state.serverTime.date();
    BehaviorFlagManager::Inst().PutupFlag(ENTER_TODAY_1_PICK);
    OnSend_R_TODAY_LIVE_ONE_PICK_MAIN();
    OnSend_R_TODAY_LIVE_ONE_PICK_PLAYER_LIST();
}

void Today1PickLobbyScene::Refresh() {
    if (BehaviorFlagManager::Inst().isUp(ENTER_TODAY_1_PICK)) return;
    const bool isOn = todayMgr().state.seasonStatus != Today::SeasonStatus::End;
    subSceneUI->SetComplete(isOn, isOn);
    subSceneUI->Apply();
}

// What was open for the state before isn't any more.
void Today1PickLobbyScene::Adjust() {
    auto& state = todayMgr().state;
    if (state.currState != state.prevState || state.serverTime.date() != shownDay) {
        Today1PickPlayerDetailUI::Close();
        Today1PickPlayerSelectUI::Close();
        AskForPicks();
    }
}

void Today1PickLobbyScene::SendRankPlayer(int tab) {
    rankTab = tab;
    Net::Request(Net::R_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING(), Net::Waiting::Hidden);
}

void Today1PickLobbyScene::OpenRanking(Today1PickRankUI::Users users) {
    Today1PickRankUI::Open(rankTab, std::move(users));
}
