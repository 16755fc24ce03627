#include "club/growth/training/MyClubPromoteTrainingSceneUI.h"

#include "account/UserInfo.h"
#include "club/growth/picker/MyClubPromoteLineupUI.h"
#include "club/growth/training/PlayerDetailPromoteUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"

COMPONENT(MyClubPromoteTrainingSceneUI)

void MyClubPromoteTrainingSceneUI::Init() {
    uiPromote = MakeUI<PlayerDetailPromoteUI>(go_Panel, UIResc("PlayerDetail", "PlayerDetailPromoteUI"));
    uiPromote->HideMoveButton();
    uiLineup->Init();
    uiLineup->onSelectPlayer = Bind(this, [this](const PlayerList&) { ShowSelected(); });
    uiLineup->onChangeRoster = Bind(this, [this] { uiPromote->Apply({}); });
    uiLineup->onFilterPlayer = Bind(this, &MyClubPromoteTrainingSceneUI::Refresh);
    Follow(this, &MyClubPromoteTrainingSceneUI::StartAfresh, MyClubManager::cardsChanged);
    Follow(this, &MyClubPromoteTrainingSceneUI::Refresh, MyClubManager::cardsGrown, UserInfo::moneyChanged);
}

void MyClubPromoteTrainingSceneUI::Apply(int cardUID) {
    const auto& roster = DataCenter::Inst::myClubMgr->roster;
    uiLineup->setInfo.sortType = MyClubPromoteLineupUI::SortType::Training;
    uiLineup->Apply(roster, roster->GetIncludeRosterType(cardUID), false, {}, roster->FindCard(cardUID));
    ShowSelected();
}

void MyClubPromoteTrainingSceneUI::Refresh() {
    uiLineup->Refresh();
    ShowSelected();
}

void MyClubPromoteTrainingSceneUI::ShowSelected() { uiPromote->Apply(uiLineup->selected()); }
