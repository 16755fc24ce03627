#include "match/results/MatchOutcome.h"

#include "account/UserInfo.h"
#include "cards/records/TeamRecord.h"

namespace Match {
static FieldType SideAhead(int awayLead) {
    if (awayLead == 0) return FieldType::Max;
    return awayLead > 0 ? FieldType::Away : FieldType::Home;
}

MatchResult ResultOf(int lead, bool hasLeft, bool hasOtherLeft) {
    if (hasLeft) return MatchResult::Lose;
    if (hasOtherLeft || lead > 0) return MatchResult::Win;
    return lead < 0 ? MatchResult::Lose : MatchResult::Draw;
}

FieldType Winner(const GameResult& result) {
    const FieldType left = result.forfeitedBy;
    switch (ResultOf(result.awayDeltaScore(), left == FieldType::Away, left == FieldType::Home)) {
        case MatchResult::Win: return FieldType::Away;
        case MatchResult::Lose: return FieldType::Home;
        default: return FieldType::Max;
    }
}

bool isWonByScore(const GameResult& result) {
    const FieldType ahead = SideAhead(result.awayDeltaScore());
    return ahead != FieldType::Max && ahead == Winner(result);
}

MatchResult UserResult(const GameResult& result) {
    const FieldType winner = Winner(result);
    if (winner == FieldType::Max) return MatchResult::Draw;
    const bool hasLost = RecordOf(result, OtherSide(winner)).userID == UserInfo::Inst().accountID();
    return hasLost ? MatchResult::Lose : MatchResult::Win;
}

const TeamRecord& RecordOf(const GameResult& result, FieldType side) {
    return side == FieldType::Away ? *result.awayTeamRecord : *result.homeTeamRecord;
}

int CountPlays(const GameSituation& plays, FieldType side, GameSituationType type) {
    return int(std::ranges::count_if(
        plays.lstInfo, [&](auto& play) { return play.situation == type && play.inningType == BattingHalf(side); }));
}

int CountHits(const GameSituation& plays, FieldType side) {
    using enum GameSituationType;
    int hits = 0;
    for (auto type : {HIT, HIT_2B, HIT_3B, HR}) hits += CountPlays(plays, side, type);
    return hits;
}

LevelMatch::LevelMatch(const GameSituation& plays) {
    using enum FieldType;
    auto more = [](int away, int home) { return Step{away, home, SideAhead(away - home)}; };
    auto fewer = [](int away, int home) { return Step{away, home, SideAhead(home - away)}; };
    steps = {more(CountPlays(plays, Away, GameSituationType::HR), CountPlays(plays, Home, GameSituationType::HR)),
             more(CountHits(plays, Away), CountHits(plays, Home)),
             fewer(CountPlays(plays, Away, GameSituationType::SO), CountPlays(plays, Home, GameSituationType::SO))};
    for (auto& step : steps) {
        ++stepsTaken;
        if (step.better == Max) continue;
        winner = step.better;
        break;
    }
}
}  // namespace Match
