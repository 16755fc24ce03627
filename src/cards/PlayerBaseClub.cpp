/*
 * Keeps what the club adds to a card: stats by PlayerStatus category, and team decks in numbered
 * slots. MyClubInfoInit() comes first, since the stat setters do nothing without myClubInfo and
 * InitTeamDeck() makes the slots. Each change to the slots ends in Recalculate(), which rebuilds
 * the one StatUnit that stands for all decks together.
 */
#include "cards/PlayerBase.h"
#include "cards/club/MyClubInfo.h"
#include "cards/teamdeck/TeamDeckListTBL.h"
#include "cards/teamdeck/TeamDeckSlotTBL.h"

using MyClub::PlayerStatus;

void PlayerBase::MyClubInfoInit() {
    if (!myClubInfo) myClubInfo = MakeShared<MyClubInfo>(cardTID(), cardKindTID());
    // A second call starts over: the info object is reused but reset, and the deck slots are
    // emptied.
    myClubInfo->Reset();
    for (int category = 0; category < +PlayerStatus::Max; ++category) playerStatus.Add(category, true, false);
    InitTeamDeck();
}

void PlayerBase::MyClubInfoCopyTo(PlayerBase& toPB) {
    if (!myClubInfo) return;
    // Must come before the stats are copied: MyClubAddStat() drops them on a card that has no
    // myClubInfo.
    toPB.MyClubInfoInit();
    myClubInfo->CopyTo(*toPB.myClubInfo);
    for (int category = 0; category < +PlayerStatus::Max; ++category)
        if (auto status = playerStatus[category]) toPB.MyClubAddStat(PlayerStatus(category), *status);
}

Shared<PlayerBase> PlayerBase::MyClubPlayerClone() const {
    auto clone = Clone();
    // Gives the clone an info object of its own, so that a later change to one card's info doesn't
    // show on the other.
    if (myClubInfo) clone->myClubInfo = MakeShared<MyClubInfo>(*myClubInfo);
    return clone;
}

// Replaces the stat of the category and doesn't sum: after 5 and then 3 the category holds 3, not
// 8.
void PlayerBase::MyClubAddStat(PlayerStatus category, const StatUnit& addStat) {
    StatUnit* status = myClubInfo && category < PlayerStatus::Max ? MyClubStatus(category) : nullptr;
    if (!status) return;
    *status = addStat;
    if (category == PlayerStatus::HeadCoach) myClubInfo->isEffHeadCoach = true;
}

void PlayerBase::MyClubClearAddStat(PlayerStatus category) {
    StatUnit* status = myClubInfo && category < PlayerStatus::Max ? MyClubStatus(category) : nullptr;
    if (!status) return;
    status->Reset();
    if (category == PlayerStatus::HeadCoach) myClubInfo->isEffHeadCoach = false;
}

void PlayerBase::MyClubSetHeadCoach(const StatUnit& addStat, bool isPrefer) {
    if (!myClubInfo) return;
    myClubInfo->isPreferEffect = isPrefer;
    MyClubAddStat(PlayerStatus::HeadCoach, addStat);
}

void PlayerBase::MyClubSetStaffExpUp(double rate) {
    if (myClubInfo) myClubInfo->SetStaffExpUp(rate);
}

void PlayerBase::InitTeamDeck() {
    const auto slots = TeamDeckSlotTBL::GetDatas();
    teamDecks.clear();
    teamDecks.reserve(slots.size());
    for (auto& slot : slots) teamDecks.push_back({slot.slotNum, {}});
    playerStatus.Add(+PlayerStatus::TeamDeck, true, false);
    Recalculate();
}

// The pointer goes into teamDecks, so don't keep it across InitTeamDeck(), which rebuilds the
// vector.
PlayerBase::TeamDeck* PlayerBase::FindSlot(int slotNum) {
    auto slot = std::ranges::find(teamDecks, slotNum, &TeamDeck::slotNum);
    return slot == teamDecks.end() ? nullptr : &*slot;
}

// Slot numbers start at 1, so decks[0] goes to slot 1. With three decks and four slots, slot 4
// keeps what it had; a deck without a slot is skipped.
void PlayerBase::SetTeamDecks(const std::vector<Row<TeamDeckListTBLData>>& decks) {
    for (size_t i = 0; i < decks.size(); ++i)
        if (auto slot = FindSlot(int(i) + 1)) slot->data = decks[i];
    Recalculate();
}

void PlayerBase::SetTeamDeck(int slotNum, Row<TeamDeckListTBLData> deck) {
    auto slot = FindSlot(slotNum);
    // A filled slot is not overwritten. To change its deck, call RemoveTeamDeck() first.
    if (!slot || slot->data) return;
    slot->data = deck;
    Recalculate();
}

void PlayerBase::SetTeamDeck(int slotNum, int teamDeckTID) {
    SetTeamDeck(slotNum, TeamDeckListTBL::GetData(teamDeckTID));
}

void PlayerBase::RemoveTeamDeck(int slotNum) {
    auto slot = FindSlot(slotNum);
    if (!slot || !slot->data) return;
    slot->data = {};
    Recalculate();
}

void PlayerBase::RemoveTeamColors() {
    for (auto& slot : teamDecks) slot.data = {};
    Recalculate();
}

Row<TeamDeckListTBLData> PlayerBase::GetTeamDeck(int slotNum) const {
    auto slot = std::ranges::find(teamDecks, slotNum, &TeamDeck::slotNum);
    return slot == teamDecks.end() ? Row<TeamDeckListTBLData>() : slot->data;
}

bool PlayerBase::hasTeamColor() const {
    return std::ranges::any_of(teamDecks, [](auto& slot) { return bool(slot.data); });
}

void PlayerBase::Recalculate() {
    StatUnit* sum = myClubTeamDeck();
    if (!sum) return;
    // The sum is built anew each time, so repeated calls don't count a deck twice.
    sum->Reset();
    for (auto& slot : teamDecks)
        if (auto bonus = slot.data ? slot.data->statUnit() : nullptr) sum->AddTo(*bonus);
}
