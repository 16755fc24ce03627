/*
 * Runs the lobby of the official championships: it asks the service for the list, shows it when
 * the manager reports a change, and carries out what is chosen in the view. Enter connects the
 * view's actions, empties the old list and sends the first request. Execute asks again when a
 * cup's time has run out, and the pause keeps these requests apart. The flag isNew travels from
 * Show to the next Refresh and decides whether the list opens on its first page.
 */
#include "facts/championship/ChampionshipManager.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "modes/championship/custom/lobby/EntryTeam.h"
#include "modes/championship/official/lobby/ChampionshipOfficialChampionsBoxUI.h"
#include "modes/championship/official/lobby/ChampionshipOfficialLobbySceneUI.h"
#include "modes/championship/official/room/ChampionshipOfficialRewardDetailBoxUI.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "protocol/championship/Officials.h"
#include "texts/Answers.h"
#include "texts/ChampionshipOfficials.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

using namespace Net::GProtocol;
using Championship::ChampState;

namespace {
// The official championships that go on. It is seen once the service has told of them.
class ChampionshipOfficialLobbyScene : public ChampionshipSubScene {
public:
    using ChampionshipSubScene::ChampionshipSubScene;

    void OnMade() override {
        Follow(
            this, [this] { Refresh(); }, ChampionshipManager::changed);
    }
    void Enter() override {
        ChampionshipSubScene::Enter();
        subSceneUI = sceneUI().ActiveSubSceneUI<ChampionshipOfficialLobbySceneUI>(
            ChampionshipSceneUI::UIType::OfficialLobby, false);
        subSceneUI->onJoinRoom = Bind(this, &ChampionshipOfficialLobbyScene::OnChooseTeam);
        subSceneUI->onEnterRoom = Bind(this, &ChampionshipOfficialLobbyScene::OnEnterRoom);
        subSceneUI->onLineupManage = [] { ChampionshipScene::OnLineupPopup(); };
        subSceneUI->onOpenRewards = [](int officialID) { ChampionshipOfficialRewardDetailBoxUI::Open(officialID); };
        subSceneUI->onOpenChampions = [] { ChampionshipOfficialChampionsBoxUI::Open(); };
        MainTopUI::Active(Texts::titleOfficialCups);
        // Cups from an earlier visit are dropped, so what the list holds next comes from a new
        // answer.
        champMgr().roomList.Clear();
        AskForList();
    }

    // An answer that never came, or came too early, is asked for again after a pause.
    void Execute() override {
        // AskForList starts the pause anew, so an expired cup is asked about every 5 seconds at
        // most until its state moves on. An empty list never causes a request here.
        if (pause.isExpire() && std::ranges::any_of(champMgr().roomList.roomList, HasGoneOn)) AskForList();
    }

    void Show() override {
        // Must be read before the view is activated. With |= a second Show doesn't wipe out a flag
        // that no Refresh has used yet.
        isNew |= !subSceneUI->isActive();
        subSceneUI->SetActive(true);
    }

    bool Back() override {
        LeaveCups();
        return true;
    }

private:
    void Refresh() {
        // The flag is cleared as it is handed over, so later changes keep the cup in view. While
        // the view is hidden it isn't touched.
        if (subSceneUI->isActive()) subSceneUI->Apply(std::exchange(isNew, false));
    }

    // True when a cup's time is up though another state should follow. After Reward and End, and
    // in None, nothing more is waited for.
    static bool HasGoneOn(const Shared<Championship::RoomInfo>& room) {
        const bool isOver = room->champState == ChampState::Reward || room->champState == ChampState::End;
        return !isOver && room->champState != ChampState::None && room->remainTimer.isExpire();
    }

    void AskForList() {
        constexpr int seconds = 5;
        pause.Active(seconds);
        OnSend_R_CHAMP_OFFICIAL_INFO();
    }

    void OnChooseTeam(int officialID) {
        // Looked up again by its ID, as the list may have changed since the page was filled.
        auto room = champMgr().roomList.FindOfficial(officialID);
        if (!room) return void(MessageBoxUI::Open(MsgType::Ok, Texts::cupNotListed));
        if (room->useRoster == Championship::RosterType::MyClubTeam && !DataCenter::Inst::myClubMgr->isCreate())
            return void(MessageBoxUI::Open(MsgType::Ok, Texts::officialCupNeedsClub));
        // The request to join goes out only from this callback, once there is a team. The ID is
        // captured by value, so it doesn't depend on this call still running.
        Championship::ChooseTeam(*room->rosterData, room, [officialID](int teamTID, Shared<Roster> roster) {
            OnSend_R_CHAMP_OFFICIAL_JOIN(officialID, teamTID, roster);
        });
    }

    void OnEnterRoom(int officialID) {
        // Only the cup in joinInfo can be entered. The ID comes from the page, which may show an
        // older state than the manager has.
        if (officialID == champMgr().joinInfo.officialID)
            scene.ChangeSubScene(Type::OfficialRoom);
        else
            MessageBoxUI::Open(MsgType::Ok, Texts::cupIsGone);
    }

    Ref<ChampionshipOfficialLobbySceneUI> subSceneUI;
    bool isNew = false;  // it opens on the first cup
    ExpireTimer pause;
};

SUB_SCENE(OfficialLobby, ChampionshipOfficialLobbyScene)
}  // namespace
