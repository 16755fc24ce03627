#include "club/growth/reset/MyClubPromoteResetSceneUI.h"

#include "cards/club/MyClubInfo.h"
#include "cards/items/ItemManager.h"
#include "club/growth/picker/MyClubPromoteLineupUI.h"
#include "club/growth/reset/MyClubPromoteResetUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/missions/Missions.h"
#include "runtime/object/Reflect.h"

COMPONENT(MyClubPromoteResetSceneUI)

void MyClubPromoteResetSceneUI::Init() {
    uiLineup->Init();
    uiLineup->onSelectPlayer = Bind(this, [this](const PlayerList&) { uiReset->Apply(uiLineup->selected()); });
    uiLineup->onFilterPlayer = Bind(this, &MyClubPromoteResetSceneUI::Refresh);
    uiLineup->onChangeRoster = Bind(this, [this] {
        selRosterType = uiLineup->setInfo.curRosterType;
        uiReset->Apply(nullptr);
    });
    Follow(this, &MyClubPromoteResetSceneUI::Apply, MyClubManager::cardsChanged);
    Follow(this, &MyClubPromoteResetSceneUI::OnGrown, MyClubManager::cardsGrown, ItemManager::changed);
}

void MyClubPromoteResetSceneUI::Apply() {
    uiLineup->Apply(DataCenter::Inst::myClubMgr->roster, selRosterType, false,
                    {MyClubPromoteLineupUI::AddFilter::IsTraining});
    uiReset->Apply(uiLineup->selected());
    Net::GProtocol::OnSend_N_MISSION_CONTENTS_ENTER<Net::N_MYCLUB_TRAINING_RESET_ENTER>();
}

// Whose training is undone leaves the list.
void MyClubPromoteResetSceneUI::OnGrown() {
    auto card = uiLineup->selected();
    card && card->myClubInfo->training.count < 1 ? Apply() : Refresh();
}

void MyClubPromoteResetSceneUI::Refresh() {
    uiLineup->Refresh();
    uiReset->Apply(uiLineup->selected());
}
