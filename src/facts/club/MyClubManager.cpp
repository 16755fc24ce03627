#include "facts/club/MyClubManager.h"

#include "cards/tables/TeamListTBL.h"
#include "cards/utility/StatUtility.h"
#include "foundation/app/DataCenter.h"
#include "foundation/app/RefreshUI.h"

static const bool clubFilled = DataCenter::Inst::Fill<MyClubManager, &DataCenter::Inst::myClubMgr>("myClubMgr");
// A box that closes may have changed what lies below it.
static const bool clubHearsOfBoxes =
    RefreshUI::Listen(RefreshKey::GetPlayerCard, [] { MyClubManager::cardsChanged.Raise(); });

void MyClubManager::SetTeamGroupTID(int groupTID) {
    auto team = TeamListTBL::GetDataByTeamGroupTID(groupTID);
    teamGroupTID = groupTID;
    teamTID = team ? team->teamTID : 0;
}

void MyClubManager::RefreshCondition() {
    cardsGrown.Raise();
    auto& today = DataCenter::GlobalData::dayOfWeek;
    if (isCreate()) today = (today + 1) % 7;
    for (auto& card : roster->GetPlayers()) card->condition.Refresh(0, today);
}

Shared<Roster> MyClubManager::CopyOfRoster() const {
    auto copy = roster->Clone();
    for (auto& card : copy->GetPlayers()) {
        auto own = roster->FindCard(card->cardUID);
        if (!own || !own->myClubInfo) continue;
        card->condition = own->condition.Clone();
        own->MyClubInfoCopyTo(*card);
        for (auto& deck : own->getTeamDecks()) card->SetTeamDeck(deck.slotNum, deck.data);
    }
    return copy;
}

int MyClubManager::mainRosterOverall() const { return Manage::Utility::GetAVGOverall(roster->GetMainRosterPlayers()); }
