#pragma once
#include <algorithm>
#include <optional>
#include <vector>

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "facts/missions/play/PlayMissionTables.h"

// The goals that a box score proves, and how much of the others it leaves room for. The game counts as it goes, the
// service from the report.
namespace Mission::Play {
// One side of a match: those who took part.
struct BoxScore {
    std::vector<BatterRecord> batters;
    std::vector<PitcherRecord> pitchers;
    int ownScore = 0, otherScore = 0;
    bool isOver = false;
};

// The most that a match may bring, not the least.
constexpr bool IsLimit(MissionDefineType goal) {
    using enum MissionDefineType;
    return goal == GAMEPLAY_DEFENSE_GAMEFINISH_BASEONBALLS || goal == GAMEPLAY_DEFENSE_GAMEFINISH_POINT;
}

// Of a match that is over.
inline bool IsReached(const MissionPlayTBLData& mission, int count) {
    return IsLimit(mission.goal()) ? count <= mission.goalCount : count >= mission.goalCount;
}

// Of one batter, in a match or a season. None for what isn't counted of him.
inline std::optional<int> CountOf(MissionDefineType type, const BatterRecord& batter) {
    using enum MissionDefineType;
    switch (type) {
        case GAMEPLAY_ATTACK_HIT: return batter.HIT();
        case GAMEPLAY_ATTACK_HIT_1: return batter.GetRecord(BatterRecordType::Hit1);
        case GAMEPLAY_ATTACK_HIT_2: return batter.GetRecord(BatterRecordType::Hit2);
        case GAMEPLAY_ATTACK_HIT_3: return batter.GetRecord(BatterRecordType::Hit3);
        case GAMEPLAY_ATTACK_HOMERUN: return batter.GetRecord(BatterRecordType::Homerun);
        case GAMEPLAY_TEAM_ATTACK_STEAL: return batter.GetRecord(BatterRecordType::StealSuccess);
        case GAMEPLAY_ATTACK_RBI: return batter.GetRecord(BatterRecordType::RBI);
        case GAMEPLAY_TEAM_ATTACK_RUN: return batter.GetRecord(BatterRecordType::Runs);
        default: return {};
    }
}

inline int WhoBattedIn(int runs, const BoxScore& box) {
    return int(std::ranges::count_if(box.batters,
                                     [=](auto& batter) { return batter.GetRecord(BatterRecordType::RBI) >= runs; }));
}

// None for a goal that it doesn't tell, or not before the end.
inline std::optional<int> CountOf(const MissionPlayTBLData& mission, const BoxScore& box) {
    using enum MissionDefineType;
    using Batting = BatterRecordType;
    using Pitching = PitcherRecordType;
    BatterRecord batting;
    PitcherRecord pitching;
    int cycles = 0;
    for (auto& batter : box.batters) {
        batting.Add(batter);
        cycles += batter.GetRecord(Batting::Hit1) && batter.GetRecord(Batting::Hit2) &&
                  batter.GetRecord(Batting::Hit3) && batter.GetRecord(Batting::Homerun);
    }
    for (auto& pitcher : box.pitchers) pitching.Add(pitcher);
    auto atTheEnd = [&](int count) { return box.isOver ? std::optional(count) : std::nullopt; };
    const bool isWon = mission.goalMissionValue == 0 && box.ownScore > box.otherScore;
    const bool isAlone = box.pitchers.size() == 1, isSeason = mission.contentsType == ContentsType::MyClubSeason;

    switch (mission.goal()) {
        case GAMEPLAY_ATTACK_BASEONBALLS: return batting.GetRecord(Batting::Balls);
        case GAMEPLAY_ATTACK_FLY: return batting.GetRecord(Batting::SacrificeHit);
        case GAMEPLAY_TEAM_ATTACK_RUN: return box.isOver ? box.ownScore : batting.GetRecord(Batting::Runs);
        case GAMEPLAY_ATTACK_PLAYER_CYCLINGHIT: return cycles;
        case GAMEPLAY_ATTACK_RBI_1: return WhoBattedIn(1, box);
        case GAMEPLAY_ATTACK_RBI_2: return WhoBattedIn(2, box);
        case GAMEPLAY_ATTACK_RBI_3: return WhoBattedIn(3, box);
        case GAMEPLAY_DEFENSE_STRIKEOUT: return pitching.GetRecord(Pitching::PStrikeOut);
        case GAMEPLAY_DEFENSE_GAMEFINISH_BASEONBALLS: return pitching.GetRecord(Pitching::Balls);
        case GAMEPLAY_DEFENSE_GAMEFINISH_POINT: return box.otherScore;
        case GAMEPLAY_RECORD_ACTION_RESULT: return atTheEnd(isWon);
        case GAMEPLAY_RECORD_GAMEFINISH_NOPOINT: return atTheEnd(isWon && box.otherScore == 0);
        case GAMEPLAY_DEFENSE_QUALITYSTART: return atTheEnd(pitching.GetRecord(Pitching::QS) > 0);
        case GAMEPLAY_TEAM_PITCH_COMPLETE: return atTheEnd(isAlone ? pitching.GetRecord(Pitching::CG) : 0);
        case GAMEPLAY_TEAM_PITCH_SHUTOUT: return atTheEnd(isAlone ? pitching.GetRecord(Pitching::SHO) : 0);
        case GAMEPLAY_DEFENSE_WIN: return atTheEnd(isSeason ? pitching.GetRecord(Pitching::Win) : 0);
        case GAMEPLAY_DEFENSE_HOLD: return atTheEnd(isSeason ? pitching.GetRecord(Pitching::Hold) : 0);
        case GAMEPLAY_DEFENSE_SAVE: return atTheEnd(isSeason ? pitching.GetRecord(Pitching::Save) : 0);
        default: return CountOf(mission.goal(), batting);
    }
}

// The most that the plays can have given, of a goal that only they tell. None for one that nobody counts.
inline std::optional<int> MostOf(MissionDefineType goal, const BoxScore& box) {
    using enum MissionDefineType;
    constexpr int battingOrder = 9, hasNoRecord = INT32_MAX, inningOuts = 3;
    int homeruns = 0, steals = 0, strikeouts = 0, outs = 0;
    for (auto& batter : box.batters) {
        homeruns += batter.GetRecord(BatterRecordType::Homerun);
        steals += batter.GetRecord(BatterRecordType::StealSuccess);
    }
    for (auto& pitcher : box.pitchers) {
        strikeouts += pitcher.GetRecord(PitcherRecordType::PStrikeOut);
        outs += pitcher.GetRecord(PitcherRecordType::Outs);
    }
    auto didNine = [&](auto did) { return std::ranges::count_if(box.batters, did) >= battingOrder; };
    switch (goal) {
        case GAMEPLAY_ATTACK_HOMERUN_1:
        case GAMEPLAY_ATTACK_HOMERUN_2:
        case GAMEPLAY_ATTACK_HOMERUN_3:
        case GAMEPLAY_ATTACK_HOMERUN_4: return homeruns;
        case GAMEPLAY_ATTACK_RUN_INNING:
        case GAMEPLAY_ATTACK_RUN_FLY:
        case GAMEPLAY_ATTACK_RUN_SCORINGPOSITION:
        case GAMEPLAY_ATTACK_RUN_FULLBASE: return box.ownScore;
        case GAMEPLAY_ATTACK_STEAL_HOME: return steals;
        case GAMEPLAY_ATTACK_TEAM_ALL_HIT: return didNine([](auto& batter) { return batter.HIT() > 0; });
        case GAMEPLAY_ATTACK_TEAM_ALL_GETONBASE:
            return didNine([](auto& batter) { return batter.HIT() + batter.BSD() > 0; });
        case GAMEPLAY_ATTACK_TEAM_ALL_RBI:
            return didNine([](auto& batter) { return batter.GetRecord(BatterRecordType::RBI) > 0; });
        case GAMEPLAY_ATTACK_TEAM_ALL_RUN:
            return didNine([](auto& batter) { return batter.GetRecord(BatterRecordType::Runs) > 0; });
        case GAMEPLAY_ATTACK_BUNT: return hasNoRecord;
        case GAMEPLAY_DEFENSE_STRIKEOUT_LOOKING:
        case GAMEPLAY_DEFENSE_STRIKEOUT_SWINGANDMISS:
        case GAMEPLAY_DEFENSE_STRIKEOUT_FULLCOUNT: return strikeouts;
        case GAMEPLAY_DEFENSE_FLY:
        case GAMEPLAY_DEFENSE_FLY_INFIELD:
        case GAMEPLAY_DEFENSE_FLY_OUTFIELD:
        case GAMEPLAY_DEFENSE_GROUNDBALL:
        case GAMEPLAY_DEFENSE_STEAL_RUNNING: return outs;
        case GAMEPLAY_DEFENSE_CRISIS_FULLBASE:
        case GAMEPLAY_DEFENSE_CRISIS_FULLBASE_NOOUT:
        case GAMEPLAY_DEFENSE_CRISIS_FULLBASE_2OUT: return outs / inningOuts;
        default: return {};
    }
}

// Of one player in a match.
inline std::optional<int> CountOf(MissionDefineType type, const BatterRecord& batter, const PitcherRecord& pitcher) {
    using enum MissionDefineType;
    switch (type) {
        case GAMEPLAY_DEFENSE_STRIKEOUT: return pitcher.GetRecord(PitcherRecordType::PStrikeOut);
        case GAMEPLAY_DEFENSE_HOLD: return pitcher.GetRecord(PitcherRecordType::Hold);
        case GAMEPLAY_DEFENSE_SAVE: return pitcher.GetRecord(PitcherRecordType::Save);
        default: return CountOf(type, batter);
    }
}
}  // namespace Mission::Play
