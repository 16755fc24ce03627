#include "facts/championship/data/ChampionshipSchedule.h"

#include <algorithm>

namespace Championship {
namespace {
template <class T, class Is>
Shared<T> FirstWhere(const std::vector<Shared<T>>& list, Is is) {
    auto found = std::ranges::find_if(list, [&](auto& entry) { return is(*entry); });
    return found != list.end() ? *found : Shared<T>();
}
template <class T>
Shared<T> EntryAt(const std::vector<Shared<T>>& list, int index) {
    return size_t(index) < list.size() ? list[size_t(index)] : Shared<T>();
}
}  // namespace

int RoundMatch::loseSeedNo() const { return winSeedNo < 1 ? 0 : Rival(winSeedNo); }

void RoundMatch::ApplyResult(int winner, int top, int bottom) {
    winSeedNo = winner;
    topScore = top;
    botScore = bottom;
    matchState = MatchState::End;
}

void RoundMatch::ApplyDraw(DrawRecType type, int top, int bottom) {
    drawType = type;
    topRecord = top;
    botRecord = bottom;
}

Shared<RoundMatch> Round::Get(int index) const { return EntryAt(matches, index); }
Shared<RoundMatch> Round::Find(int matchNo) const {
    return FirstWhere(matches, [=](auto& match) { return match.matchNo == matchNo; });
}
Shared<RoundMatch> Round::FindUserMatch(int userSeedNo) const {
    return FirstWhere(matches, [=](auto& match) { return match.Has(userSeedNo); });
}

std::vector<Shared<RoundMatch>> Round::GetDivisionMatches(int divisionNo) const {
    constexpr int winnersOfGroups = 8;
    if (divisionNo == 0) return roundOf <= winnersOfGroups ? matches : std::vector<Shared<RoundMatch>>();
    std::vector<Shared<RoundMatch>> ofGroup;
    std::ranges::copy_if(matches, std::back_inserter(ofGroup),
                         [=](auto& match) { return match->groupNo == divisionNo; });
    return ofGroup;
}

void Round::SortByMatchNo() {
    std::ranges::stable_sort(matches, {}, [](auto& match) { return match->matchNo; });
}
void Round::SortByUserMatch() {
    std::ranges::stable_sort(matches, {}, [](auto& match) { return std::pair(!match->isUserMatch, match->matchNo); });
}

Shared<Round> Schedule::Get(int index) const { return EntryAt(rounds, index); }
Shared<Round> Schedule::Find(int roundNo) const {
    return FirstWhere(rounds, [=](auto& round) { return round.roundNo == roundNo; });
}
Shared<RoundMatch> Schedule::FindMatch(int roundNo, int matchNo) const {
    auto round = Find(roundNo);
    return round ? round->Find(matchNo) : Shared<RoundMatch>();
}
Shared<RoundMatch> Schedule::FindUserMatch(int userSeedNo, int roundNo) const {
    auto round = Find(roundNo);
    return round ? round->FindUserMatch(userSeedNo) : Shared<RoundMatch>();
}

void Schedule::AddMatch(const RoundMatch& match) {
    auto round = Find(match.roundNo);
    if (!round) {
        round = MakeShared<Round>();
        round->roundNo = match.roundNo;
        round->roundOf = match.roundOf;
        rounds.push_back(round);
    }
    if (auto known = round->Find(match.matchNo))
        *known = match;
    else
        round->matches.push_back(MakeShared<RoundMatch>(match));
}

void Schedule::Sort() {
    for (auto& round : rounds) round->SortByMatchNo();
    std::ranges::stable_sort(rounds, {}, [](auto& round) { return round->roundNo; });
}
}  // namespace Championship
