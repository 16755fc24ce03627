#include "club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/topbar/MainTopUI.h"
#include "modes/championship/ChampionshipManager.h"
#include "modes/championship/custom/lobby/ChampionshipCustomDirectEntranceBoxUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomLobbySceneUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomRoomCreationBoxUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomRoomSearchBoxUI.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "protocol/championship/Rooms.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace Net::GProtocol;

namespace {
// Where players find rooms, and open their own. It lists all rooms until he has searched.
class ChampionshipCustomLobbyScene : public ChampionshipSubScene {
public:
    using ChampionshipSubScene::ChampionshipSubScene;

    void Enter() override {
        constexpr int title = 950002;
        ChampionshipSubScene::Enter();
        isSearch = false;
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

    void Refresh() override { subSceneUI->Apply(); }

    bool Back() override {
        AppScene::Load(SceneType::MainMenuScene);
        return true;
    }

private:
    void OnReqPage(int startIndex, int count) {
        auto& search = champMgr().roomSearchInfo;
        search.startRoomIndex = startIndex, search.roomCount = count;
        if (isSearch)
            OnSend_R_CHAMP_SEARCH(search);
        else
            OnSend_R_CHAMP_DEFAULT_LIST(startIndex, count);
    }

    void OnSearch(const Championship::RoomSearchInfo& wanted) {
        isSearch = true;
        champMgr().roomSearchInfo = wanted;
        OnReqPage(1, subSceneUI->pageItemCount());
    }

    void OnEnterRoom(int roomID) {
        constexpr int isGone = 950524, needsClub = 950617;
        auto room = champMgr().roomList.Find(roomID);
        if (!room) return void(MessageBoxUI::Open(MsgType::Ok, isGone));
        if (room->useRoster == Championship::RosterType::MyClubTeam && !DataCenter::Inst::myClubMgr->isCreate())
            return void(MessageBoxUI::Open(MsgType::Ok, needsClub));
        OnSend_R_CHAMP_JOININFO(roomID);
    }

    Ref<ChampionshipCustomLobbySceneUI> subSceneUI;
    bool isSearch = false;
};

CHAMPIONSHIP_SCENE(CustomLobby, ChampionshipCustomLobbyScene)
}  // namespace
