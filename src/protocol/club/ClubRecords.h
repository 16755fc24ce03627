#pragma once
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"

namespace Net::GProtocol {
inline MyClubManager& Club() { return *DataCenter::Inst::myClubMgr; }

// For who writes into it.
inline MyClubManager& ChangedClub() {
    MyClubManager::changed.Raise();
    return Club();
}

// What the service counted of one of the club's cards, into the team's. A card that has left the club is passed over.
template <class CardRecord, class Counts>
void AddClubRecord(TeamRecord& team, int cardUID, const Counts& counts) {
    auto card = Club().roster->FindCard(cardUID);
    if (!card) return;
    auto record = MakeShared<CardRecord>(cardUID, card->cardTID(), Club().teamTID);
    record->position = +card->mainPosition();
    for (int type = 0; int count : counts) record->SetRecord(typename CardRecord::Type(type++), count);
    if constexpr (std::is_same_v<CardRecord, PitcherRecord>)
        team.InsertPitcherRecord(std::move(record), true);
    else
        team.InsertBatterRecord(std::move(record), true);
}
}  // namespace Net::GProtocol
