#include "club/growth/training/MyClubPromoteTrainingSceneUI.h"

#include "club/growth/picker/MyClubPromoteLineupUI.h"
#include "club/growth/training/PlayerDetailPromoteUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/app/RefreshUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(MyClubPromoteTrainingSceneUI)

namespace {
constexpr int trainingListener = 10020100;
}

void MyClubPromoteTrainingSceneUI::Init() {
    uiPromote = MakeUI<PlayerDetailPromoteUI>(go_Panel, UIResc("PlayerDetail", "PlayerDetailPromoteUI"));
    uiPromote->HideMoveButton();
    uiLineup->Init();
    uiLineup->onSelectPlayer = Bind(this, [this](const PlayerList&) { ShowSelected(); });
    uiLineup->onChangeRoster = Bind(this, [this] { uiPromote->Apply({}); });
    uiLineup->onFilterPlayer = Bind(this, &MyClubPromoteTrainingSceneUI::Refresh);
    auto onNewCards = [this] {
        if (isActive()) Apply();
    };
    RefreshUI::Add(Bind(this, onNewCards), RefreshKey::GetPlayerCard, trainingListener);
}

void MyClubPromoteTrainingSceneUI::Clear() { RefreshUI::Remove(RefreshKey::GetPlayerCard, trainingListener); }

void MyClubPromoteTrainingSceneUI::Apply() {
    MyClubManager& club = *DataCenter::Inst::myClubMgr;
    uiLineup->setInfo.sortType = MyClubPromoteLineupUI::SortType::Training;
    uiLineup->Apply(club.roster, club.promoteSelRosterType(), false, {}, club.promoteSelPlayer);
    club.SetPromotePlayer({});
    ShowSelected();
}

void MyClubPromoteTrainingSceneUI::Refresh() {
    uiLineup->Refresh();
    ShowSelected();
}

void MyClubPromoteTrainingSceneUI::ShowSelected() { uiPromote->Apply(uiLineup->selected()); }
