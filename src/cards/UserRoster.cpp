/*
 * Looks cards up in the owned list, keeps their entries in the roster, and turns the outcome into
 * return codes. Ownership is tested first, so NotFoundCard means the card isn't owned, while
 * Failed from a swap means an owned card has no entry in the roster.
 */
#include "cards/UserRoster.h"

namespace Card {
bool RosterUnit::SetData(const Shared<PlayerBase>& card, PlayerPosition position, int slotIndex, bool isPitcher) {
    if (card) dataList.push_back({card->cardUID, position, slotIndex, isPitcher});
    return bool(card);
}

// The pointer leads into dataList, so adding or removing entries can invalidate it. Use it at once
// and don't keep it.
RosterData* RosterUnit::FindData(int uID) {
    auto found = std::ranges::find(dataList, uID, &RosterData::uID);
    return found == dataList.end() ? nullptr : &*found;
}

bool StorageUnit::SetData(int uID) {
    if (IsContain(uID)) return false;
    dataList.push_back(uID);
    return true;
}

void UserRoster::Clear() {
    cardList.Cleanup();
    rosterUnit.Clear();
}

ReturnCode UserRoster::BuildCard(int uID, int tID, Shared<PlayerBase>& card) {
    card = cardList.BuildCard(uID, tID, -1, -1, PlayerPosition::Max);
    return card ? ReturnCode::OK : ReturnCode::Failed;
}

// The out parameter is overwritten on failure too, and is then empty.
ReturnCode UserRoster::FindCard(int uID, Shared<PlayerBase>& card) const {
    card = cardList.FindCard(uID);
    return card ? ReturnCode::OK : ReturnCode::Failed;
}

ReturnCode UserRoster::SetRoster(int uID, PlayerPosition position, int slotIndex, bool isPitcher) {
    auto card = cardList.FindCard(uID);
    if (!card) return ReturnCode::NotFoundCard;
    return rosterUnit.SetData(card, position, slotIndex, isPitcher) ? ReturnCode::OK : ReturnCode::Failed;
}

// The member pointer chooses what is traded. Both entries must exist, or neither is changed.
ReturnCode UserRoster::Swap(int uID1, int uID2, bool (RosterUnit::*swap)(int, int)) {
    if (!cardList.FindCard(uID1) || !cardList.FindCard(uID2)) return ReturnCode::NotFoundCard;
    return (rosterUnit.*swap)(uID1, uID2) ? ReturnCode::OK : ReturnCode::Failed;
}
}  // namespace Card
