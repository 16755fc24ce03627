/*
 * Joins the list of official championships with the panel that describes the one in view. Both
 * draw on the manager's roomList, so a page number of the list is also an index into it. Apply
 * shows them or the empty group, and each selected page leads through OnSelectRoom to the panel.
 * Clicks in the panel are passed up to the scene.
 */
#include "modes/championship/official/lobby/ChampionshipOfficialLobbySceneUI.h"

#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/official/lobby/ChampionshipOfficialLobbyDetailUI.h"
#include "modes/championship/official/lobby/ChampionshipOfficialLobbyListUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipOfficialLobbySceneUI)

void ChampionshipOfficialLobbySceneUI::Init() {
    ui_LobbyList->Init();
    ui_LobbyList->onSelectItem = Bind(this, &ChampionshipOfficialLobbySceneUI::OnSelectRoom);
    // The lambdas look up this object's actions at the moment of the click, so the scene can set
    // them after Init.
    ui_LobbyDetail->onJoinRoom = Bind(this, [this](int officialID) { onJoinRoom(officialID); });
    ui_LobbyDetail->onEnterRoom = Bind(this, [this](int officialID) { onEnterRoom(officialID); });
    ui_LobbyDetail->onLineup = Bind(this, [this] { onLineupManage(); });
}

void ChampionshipOfficialLobbySceneUI::Apply(bool isNew) {
    const auto& rooms = ChampionshipManager::Inst().roomList;
    const bool hasRooms = rooms.Count() > 0;
    ui_LobbyList->SetActive(hasRooms);
    ui_LobbyDetail->SetActive(hasRooms);
    UIUtil::SetActive(go_EmptyGroup, !hasRooms);
    UIUtil::SetActive(button_Rewards, hasRooms);
    if (!hasRooms) return;
    ui_LobbyList->Apply(rooms, isNew);
    OnSelectRoom(ui_LobbyList->page());
}

void ChampionshipOfficialLobbySceneUI::OnSelectRoom(int index) {
    // If there is no room at this index, the panel keeps the one it had.
    if (auto room = ChampionshipManager::Inst().roomList.Get(index)) ui_LobbyDetail->Apply(room);
}

void ChampionshipOfficialLobbySceneUI::OnClickChampions() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onOpenChampions();
}

void ChampionshipOfficialLobbySceneUI::OnClickRewards() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    // The page is asked for at the click, so the rewards are those of the cup in view.
    if (auto room = ChampionshipManager::Inst().roomList.Get(ui_LobbyList->page())) onOpenRewards(room->tryout.UID);
}
