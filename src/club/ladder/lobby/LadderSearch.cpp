#include "club/ladder/lobby/LadderSearch.h"

#include "facts/club/MyClubCommonDefineTBL.h"
#include "runtime/base/Random.h"

namespace MyClub {
namespace {
float Period() { return float(MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::VERSUS_MATCH_SEARCH_MAX_TIME)); }
int Section() { return MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::VERSUS_MATCH_SEARCH_MAX_SECTION); }
}  // namespace

LadderSearch::LadderSearch(LadderType type) : type(type) { Stop(); }

// Clubs that press Ready together don't all join together.
void LadderSearch::Stop() {
    constexpr int latestFirstJoin = 3;
    isOn = false;
    count = 0;
    timeLeft = Period();
    firstJoin = Random::Stream("versus").Int(1, latestFirstJoin + 1);
}

LadderSearch::Ask LadderSearch::Advance(float seconds) {
    constexpr int lastEarlyJoin = 4;
    if (!isOn || (timeLeft -= seconds) > 0) return Ask::Nothing;
    timeLeft = Period();
    ++count;
    const bool isLate = count >= Section();
    if (type == LadderType::Action) return isLate ? Ask::Nothing : Ask::Extend;
    if (isLate) return Ask::JoinAgain;
    if (count < firstJoin || count > lastEarlyJoin) return Ask::Nothing;
    return count == firstJoin ? Ask::Join : Ask::JoinAgain;
}
}  // namespace MyClub
