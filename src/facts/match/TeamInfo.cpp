/*
 * Finds a match team's cards by the slot or number they carry, and keeps the list of teams in a
 * match. Nothing is indexed: a lookup walks players afresh and skips empty places, so a card's
 * changed pitcherIndex or batterIndex counts from the next call. The overall of a lineup is worked
 * out from the same slot arrays that callers get.
 */
#include "facts/match/TeamInfo.h"

#include "cards/PlayerBase.h"

namespace Match {
namespace {
using TeamCards = std::vector<Shared<PlayerBase>>;

template <class Key>
Shared<PlayerBase> FirstCardWith(const TeamCards& cards, Key key, int value) {
    auto found = std::ranges::find_if(cards, [&](auto& card) { return card && std::invoke(key, *card) == value; });
    return found == cards.end() ? nullptr : *found;
}

template <size_t count>
std::array<Shared<PlayerBase>, count> CardsBySlot(const TeamCards& cards, int PlayerBase::*slot) {
    std::array<Shared<PlayerBase>, count> slots;
    // The cast makes a negative slot huge, so -1 fails the bound just as a slot past the end does.
    // Of two cards with one slot the later stays, while FirstCardWith gives the earlier.
    for (auto& card : cards)
        if (card && size_t((*card).*slot) < count) slots[size_t((*card).*slot)] = card;
    return slots;
}

int MeanOverall(std::span<const Shared<PlayerBase>> cards) {
    int sum = 0, count = 0;
    for (auto& card : cards)
        if (card) {
            sum += card->overall();
            ++count;
        }
    // Empty slots don't lower the mean, and the fraction is dropped: 70, 71 and 71 give 212 / 3 =
    // 70.
    return count ? sum / count : 0;
}
}  // namespace

int TeamInfo::startPitcherUID() const { return startPitcher() ? startPitcher()->cardUID : 0; }

Shared<PlayerBase> TeamInfo::GetLineupPitcher(int slot) const {
    return FirstCardWith(players, &PlayerBase::pitcherIndex, slot);
}

Shared<PlayerBase> TeamInfo::GetLineupBatter(int slot) const {
    return FirstCardWith(players, &PlayerBase::batterIndex, slot);
}

Shared<PlayerBase> TeamInfo::FindPlayer(int cardTID) const {
    return FirstCardWith(players, &PlayerBase::cardTID, cardTID);
}

std::array<Shared<PlayerBase>, pitcherCount> TeamInfo::GetLineupPitchers() const {
    return CardsBySlot<pitcherCount>(players, &PlayerBase::pitcherIndex);
}

std::array<Shared<PlayerBase>, batterCount> TeamInfo::GetLineupBatters() const {
    return CardsBySlot<batterCount>(players, &PlayerBase::batterIndex);
}

// The pointer leads into teamDeckDatas and holds only until that vector changes.
const TeamDeckData* TeamInfo::FindTeamDeck(int slotNum) const {
    auto found = std::ranges::find(teamDeckDatas, slotNum, &TeamDeckData::slotNum);
    return found == teamDeckDatas.end() ? nullptr : &*found;
}

int TeamInfo::GetLineupTotalOverall(bool isPitcher) const {
    return isPitcher ? MeanOverall(GetLineupPitchers()) : MeanOverall(GetLineupBatters());
}

void TeamManager::AddTeam(Shared<TeamInfo> team) {
    if (!team) return;
    // Removing first keeps userCode unique; the newcomer goes to the end of the list.
    RemoveTeam(team->userCode);
    gameTeams.push_back(std::move(team));
}

void TeamManager::RemoveTeam(int userCode) {
    std::erase_if(gameTeams, [&](auto& team) { return team->userCode == userCode; });
}
}  // namespace Match
