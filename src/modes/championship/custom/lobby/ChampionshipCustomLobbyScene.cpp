#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/custom/lobby/ChampionshipCustomDirectEntranceBoxUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomEnterBoxUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomLobbySceneUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomRoomCreationBoxUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomRoomSearchBoxUI.h"
#include "modes/championship/custom/lobby/EntryTeam.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "net/Request.h"
#include "protocol/packets/ChampionshipPackets.h"
#include "texts/ChampionshipRooms.h"
#include "texts/ChampionshipScene.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

OTHER_POPUPS(ChampionshipCustomRoomSearchBoxUI)

namespace {
// Where players find rooms, and open their own. It lists all rooms until a search has found some.
class ChampionshipCustomLobbyScene : public ChampionshipSubScene {
public:
    using ChampionshipSubScene::ChampionshipSubScene;

    void OnMade() override {
        Follow(
            this, [this] { Refresh(); }, ChampionshipManager::changed);
    }
    void Enter() override {
        ChampionshipSubScene::Enter();
        isFound = isListed = false;
        subSceneUI =
            sceneUI().ActiveSubSceneUI<ChampionshipCustomLobbySceneUI>(ChampionshipSceneUI::UIType::CustomLobby);
        subSceneUI->Clear();
        subSceneUI->onReqPage = Bind(this, &ChampionshipCustomLobbyScene::OnReqPage);
        subSceneUI->onCreateRoom = [] { ChampionshipCustomRoomCreationBoxUI::Open(); };
        subSceneUI->onSearchRoom = Bind(this, [this] {
            ChampionshipCustomRoomSearchBoxUI::Open(Bind(this, &ChampionshipCustomLobbyScene::OnSearch));
        });
        subSceneUI->onInputRoomNo = [] { ChampionshipCustomDirectEntranceBoxUI::Open(); };
        subSceneUI->onEnterRoom = Bind(this, &ChampionshipCustomLobbyScene::OnEnterRoom);
        ChampionshipCustomRoomCreationBoxUI::Prepare();
        MainTopUI::Active(Texts::titleCustomCups, Bind(this, [this] { Back(); }));
        champMgr().roomList.Clear();
        OnReqPage(1, subSceneUI->pageItemCount());
    }

    bool Back() override {
        LeaveCups();
        return true;
    }

private:
    void Refresh() {
        if (isListed) subSceneUI->Apply();
    }

    // Of a search whose rooms are gone meanwhile, the next page is one of all rooms.
    void OnReqPage(int startIndex, int count) { AskForRooms(std::exchange(isFound, false), found, startIndex, count); }

    // The list keeps what it shows until the search has found some.
    void OnSearch(const Net::R_CHAMP_SEARCH& wanted) { AskForRooms(true, wanted, 1, subSceneUI->pageItemCount()); }

    void AskForRooms(bool isSearch, Net::R_CHAMP_SEARCH wanted, int startIndex, int count) {
        wanted.startIndex = startIndex;
        wanted.count = count;
        auto show = [this, isSearch, wanted](auto& told) {
            if (isSearch && told.maxCount < 1) return void(MessageBoxUI::Open(MsgType::Ok, Texts::noCupFits));
            MainUI::InactiveUI(UI::ChampionshipCustomRoomSearchBoxUI);
            isListed = true;
            isFound = isSearch;
            found = wanted;
        };
        if (isSearch)
            Net::Ask<Net::A_CHAMP_SEARCH>(this, wanted, show);
        else
            Net::Ask<Net::A_CHAMP_DEFAULT_LIST>(this, Net::R_CHAMP_DEFAULT_LIST{std::max(startIndex, 1), count}, show);
    }

    void OnEnterRoom(int roomID) {
        auto room = champMgr().roomList.Find(roomID);
        if (!room) return void(MessageBoxUI::Open(MsgType::Ok, Texts::cupNotOpenAnyMore));
        if (Championship::LacksClub(room->useRoster))
            return void(MessageBoxUI::Open(MsgType::Ok, Texts::joiningCupNeedsClub));
        ChampionshipCustomEnterBoxUI::Open(roomID);
    }

    Ref<ChampionshipCustomLobbySceneUI> subSceneUI;
    bool isListed = false;  // the first page has come
    bool isFound = false;   // it shows what a search has found
    Net::R_CHAMP_SEARCH found;
};

SUB_SCENE(CustomLobby, ChampionshipCustomLobbyScene)
}  // namespace
