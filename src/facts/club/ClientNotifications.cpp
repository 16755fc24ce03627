#include "facts/club/ClientNotifications.h"

#include "cards/club/MyClubInfo.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"

namespace {
void Post(Notification::Type type, const PlayerList& cards, bool (*counts)(const PlayerBase&)) {
    auto& badges = *DataCenter::Inst::notificationMgr;
    if (auto count = std::ranges::count_if(cards, [=](auto& card) { return counts(*card); }))
        badges.AddDataByClient(type, int(count));
    else
        badges.ForceExpire(type);
}

// Each family has a dot for the lineup, the storage and the inventory.
void PostFamily(Notification::Type ofLineup, bool (*counts)(const PlayerBase&)) {
    for (int type = +ofLineup; auto list : {RosterType::Lineup, RosterType::Storage, RosterType::Inven})
        Post(Notification::Type(type++), DataCenter::Inst::myClubMgr->roster->GetPlayers(list), counts);
}

bool isAbleTraining(const PlayerBase& card) { return card.myClubInfo && card.myClubInfo->isAbleTraining(); }
bool isAbleUpgrade(const PlayerBase& card) { return card.myClubInfo && card.myClubInfo->isAbleUpgrade(); }
bool isNew(const PlayerBase& card) { return card.isNewCard; }
}  // namespace

void DataCenter::Utility::CheckClientNotifications(std::initializer_list<Notification::Type> types) {
    using enum Notification::Type;
    for (auto type : types) {
        if (type >= C_MyClubTrainingMax_Lineup && type <= C_MyClubTrainingMax_Inven)
            PostFamily(C_MyClubTrainingMax_Lineup, isAbleUpgrade);
        else if (type >= C_MyClubExpMax_Lineup && type <= C_MyClubExpMax_Inven)
            PostFamily(C_MyClubExpMax_Lineup, isAbleTraining);
        else if (type == C_NewCard)
            Post(type, Inst::myClubMgr->roster->GetPlayers(), isNew);
    }
    Inst::notificationMgr->Refresh();
}
