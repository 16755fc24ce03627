#include "lobby/topbar/MainTopUI.h"
#include "modes/championship/ChampionshipManager.h"
#include "modes/championship/custom/lobby/ChampionshipCustomDirectEntranceBoxUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomLobbySceneUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomRoomCreationBoxUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomRoomSearchBoxUI.h"
#include "modes/championship/custom/lobby/EntryTeam.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "protocol/championship/Rooms.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace Net::GProtocol;

namespace {
// Where players find rooms, and open their own. It lists all rooms until a search has found some.
class ChampionshipCustomLobbyScene : public ChampionshipSubScene {
public:
    using ChampionshipSubScene::ChampionshipSubScene;

    void Enter() override {
        constexpr int title = 950002;
        ChampionshipSubScene::Enter();
        isFound = false;
        subSceneUI =
            sceneUI().ActiveSubSceneUI<ChampionshipCustomLobbySceneUI>(ChampionshipSceneUI::UIType::CustomLobby);
        subSceneUI->Clear();
        subSceneUI->onReqPage = Bind(this, &ChampionshipCustomLobbyScene::OnReqPage);
        subSceneUI->onCreateRoom = [] { ChampionshipCustomRoomCreationBoxUI::Open(); };
        subSceneUI->onSearchRoom = Bind(this, [this] {
            ChampionshipCustomRoomSearchBoxUI::Open(Bind(this, &ChampionshipCustomLobbyScene::OnSearch));
        });
        subSceneUI->onIntpuRoomNo = [] { ChampionshipCustomDirectEntranceBoxUI::Open(); };
        subSceneUI->onEnterRoom = Bind(this, &ChampionshipCustomLobbyScene::OnEnterRoom);
        ChampionshipCustomRoomCreationBoxUI::Prepare();
        MainTopUI::Active(title, Bind(this, [this] { Back(); }));
        champMgr().roomList.Clear();
        OnReqPage(1, subSceneUI->pageItemCount());
    }

    void Refresh() override {
        isFound = isSearch;
        subSceneUI->Apply();
    }

    bool Back() override {
        AppScene::Load(SceneType::MainMenuScene);
        return true;
    }

private:
    void OnReqPage(int startIndex, int count) { Ask(isFound, startIndex, count); }

    void Ask(bool search, int startIndex, int count) {
        auto& wanted = champMgr().roomSearchInfo;
        wanted.startRoomIndex = startIndex, wanted.roomCount = count;
        isSearch = search, isFound = false;  // until there is an answer
        if (isSearch)
            OnSend_R_CHAMP_SEARCH(wanted);
        else
            OnSend_R_CHAMP_DEFAULT_LIST(startIndex, count);
    }

    void OnSearch(const Championship::RoomSearchInfo& wanted) {
        champMgr().roomSearchInfo = wanted;
        Ask(true, 1, subSceneUI->pageItemCount());
    }

    void OnEnterRoom(int roomID) {
        constexpr int isGone = 950524, needsClub = 950617;
        auto room = champMgr().roomList.Find(roomID);
        if (!room) return void(MessageBoxUI::Open(MsgType::Ok, isGone));
        if (Championship::LacksClub(room->useRoster)) return void(MessageBoxUI::Open(MsgType::Ok, needsClub));
        OnSend_R_CHAMP_JOININFO(roomID);
    }

    Ref<ChampionshipCustomLobbySceneUI> subSceneUI;
    bool isSearch = false, isFound = false;  // what was asked last, and what the list shows
};

SUB_SCENE(CustomLobby, ChampionshipCustomLobbyScene)
}  // namespace
