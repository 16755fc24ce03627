/*
 * Keeps the scores of the derby's entrants on two levels. HRDerbyPlayer sums up the whole derby,
 * while HRDerbyPlayerEx counts within one pairing and points back at its entrant. SetResult closes
 * a pairing and adds its numbers to the entrant's.
 */
#include "facts/season/events/HRDerbyPlayers.h"

#include <algorithm>

namespace Match {
namespace {
template <class Value, class Field>
HRDerbyPlayer* FindEntrant(std::deque<HRDerbyPlayer>& players, Value value, Field field) {
    const auto found = std::ranges::find(players, value, field);
    // The pointer stays good while entrants are added, because a deque doesn't move its elements
    // when it grows at the end.
    return found == players.end() ? nullptr : &*found;
}
}  // namespace

HRDerbyPlayer::HRDerbyPlayer(Shared<PlayerBase> card, int no, int tID, bool userCtrl)
    : player(std::move(card)), number(no), teamID(tID), isUserCtrl(userCtrl) {
    player->SetCondition(ConditionState::Normal);
}

void HRDerbyPlayer::SetRecord(int count, float distance, int point, int combo) {
    totalCount = count;
    maxDistance = distance;
    totalPoint = point;
    // The best combo is never lowered, though the other three values are replaced.
    maxCombo = std::max(maxCombo, combo);
}

void HRDerbyPlayer::AddRecord(int count, float distance, int point, int combo) {
    SetRecord(totalCount + count, std::max(maxDistance, distance), totalPoint + point, combo);
}

void HRDerbyPlayerEx::Reset() {
    simulCount = totalCount = result = 0;
    maxDistance = curDistance = 0;
    remainTime = secondsAtBat;
    isResult = false;
}

void HRDerbyPlayerEx::SetSimul(int count, float distance) {
    // Leaves totalCount alone but replaces maxDistance, even by a shorter one.
    simulCount = count;
    maxDistance = distance;
}

void HRDerbyPlayerEx::SetHomerun(int count, float distance, int point, int combo) {
    totalCount = count;
    curDistance = distance;
    maxDistance = std::max(maxDistance, distance);
    curCombo = combo;
    maxCombo = std::max(maxCombo, combo);
    curPoint = point;
    maxPoint = std::max(maxPoint, point);
}

void HRDerbyPlayerEx::AddHomerun(int count, float distance, int point, int combo) {
    // SetHomerun takes running totals, so the new amounts are added first. Only the distance is
    // that of the single hit.
    SetHomerun(totalCount + count, distance, curPoint + point, curCombo + combo);
}

void HRDerbyPlayerEx::SetResult(int noRound, int margin) {
    result = margin;
    remainTime = 0;
    isResult = true;
    // Must happen once for each pairing: a second call would add the same home runs again. With
    // isResult set, sumTotalCount stops adding them itself.
    player->AddRecord(totalCount, maxDistance, curPoint, maxCombo);
    // The loser keeps the number of the last round he won, or 0.
    if (margin > 0) player->SetResult(noRound);
}

void HRDerbyPlayerEx::SetPlaying(float second, float concentration) {
    remainTime = second;
    concentrate = concentration;
}

HRDerbyPlayer* HRDerbyPlayers::GetPlayer(int number) { return FindEntrant(players, number, &HRDerbyPlayer::number); }
HRDerbyPlayer* HRDerbyPlayers::FindPlayer(int cardUID) {
    return FindEntrant(players, cardUID, &HRDerbyPlayer::cardUID);
}
HRDerbyPlayer* HRDerbyPlayers::FindUserControlPlayer() {
    return FindEntrant(players, true, &HRDerbyPlayer::isUserCtrl);
}

int HRDerbyPlayers::FindUserControlPlayerID() {
    const HRDerbyPlayer* own = FindUserControlPlayer();
    return own ? own->cardTID() : -1;
}
}  // namespace Match
