/*
 * Logs the plays of a match and answers questions about them by inning, card or kind. The list
 * queries go through SituationsOf, which returns sorted copies and leaves the log as it is.
 * FindFromDesc and Story instead read lstInfo in its stored order, so entries that were added out
 * of order need Sort first. The pointer from FindFromDesc points into lstInfo and doesn't outlive
 * a change to it.
 */
#include "facts/match/GameSituation.h"

#include <ranges>

#include "runtime/base/Format.h"

namespace Match {
namespace {
template <class Test>
GameSituation::List SituationsOf(const GameSituation::List& all, InningType half, Test test) {
    GameSituation::List found;
    for (auto& info : all)
        if (info.inningType == half && test(info)) found.push_back(info);
    // Stable, so entries with the same sequence stay in the order they were logged.
    std::ranges::stable_sort(found, {}, &GameSituationInfo::sequence);
    return found;
}
}  // namespace

void GameSituation::Happened(GameSituationInfo info) {
    // With index at 7, an entry without a number becomes 8. One that brings 12 keeps it and lifts
    // index to 12, so the next gets 13.
    if (info.sequence < 1) info.sequence = index + 1;
    index = std::max(index, info.sequence);
    lstInfo.push_back(info);
}

void GameSituation::Sort() { std::ranges::stable_sort(lstInfo, {}, &GameSituationInfo::sequence); }

const GameSituationInfo* GameSituation::FindFromDesc(int cardTID, InningType half) const {
    for (auto& info : lstInfo | std::views::reverse)
        if (info.cardTID == cardTID && info.inningType == half) return &info;
    return nullptr;
}

GameSituation::List GameSituation::GetListByInning(int inning, InningType half) const {
    return SituationsOf(lstInfo, half, [&](auto& info) { return info.inning == inning; });
}

GameSituation::List GameSituation::GetListByCardTID(int cardTID, InningType half) const {
    return SituationsOf(lstInfo, half, [&](auto& info) { return info.cardTID == cardTID; });
}

GameSituation::List GameSituation::GetListByType(GameSituationType type, InningType half) const {
    return SituationsOf(lstInfo, half, [&](auto& info) { return info.situation == type; });
}

GameSituation::List GameSituation::GetBatterListByInningType(int inning, InningType half, int maxCount) const {
    List found = SituationsOf(lstInfo, half,
                              [&](auto& info) { return info.inning == inning && IsBatterSituation(info.situation); });
    std::ranges::reverse(found);
    // With maxCount 3, five entries are cut to four and two stay two; the min keeps resize from
    // adding blank ones. A negative maxCount counts as 0 and leaves one at most.
    found.resize(std::min(found.size(), size_t(std::max(maxCount, 0)) + 1));
    return found;
}

bool GameSituation::IsBatterSituation(GameSituationType type) {
    using enum GameSituationType;
    // Relies on the order of the enumerators: moving one across these bounds changes the answer.
    return type <= SAC || (type >= SO && type <= TP) || type == ROE;
}

std::string GameSituation::Story() const {
    std::string story;
    for (auto& each : lstInfo) story += Format("{0} {1} {2}\n", each.inning, each.cardTID, NameOf(each.situation));
    return story;
}
}  // namespace Match
