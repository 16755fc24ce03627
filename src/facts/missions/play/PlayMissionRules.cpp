#include "facts/missions/play/PlayMissionRules.h"

namespace Mission::Play {
namespace {
using Batting = BatterRecordType;
using Pitching = PitcherRecordType;

// What the players of a side did together
struct SideTotals {
    explicit SideTotals(const BoxScore& box) {
        for (auto& batter : box.batters) batting.Add(batter);
        for (auto& pitcher : box.pitchers) pitching.Add(pitcher);
    }

    BatterRecord batting;
    PitcherRecord pitching;
};

template <class Deed>
int WhoDid(const BoxScore& box, Deed deed) {
    return int(std::ranges::count_if(box.batters, deed));
}

int WhoBattedIn(int runs, const BoxScore& box) {
    return WhoDid(box, [=](auto& batter) { return batter.GetRecord(Batting::RBI) >= runs; });
}

bool HitForTheCycle(const BatterRecord& batter) {
    return batter.GetRecord(Batting::Hit1) && batter.GetRecord(Batting::Hit2) && batter.GetRecord(Batting::Hit3) &&
           batter.GetRecord(Batting::Homerun);
}
}  // namespace

bool IsLimit(MissionDefineType goal) {
    using enum MissionDefineType;
    return goal == GAMEPLAY_DEFENSE_GAMEFINISH_BASEONBALLS || goal == GAMEPLAY_DEFENSE_GAMEFINISH_POINT;
}

bool IsReached(const MissionPlayTBLData& mission, int count) {
    return IsLimit(mission.goal()) ? count <= mission.goalCount : count >= mission.goalCount;
}

std::optional<int> CountOf(MissionDefineType goal, const BatterRecord& batter) {
    using enum MissionDefineType;
    switch (goal) {
        case GAMEPLAY_ATTACK_HIT: return batter.HIT();
        case GAMEPLAY_ATTACK_HIT_1: return batter.GetRecord(Batting::Hit1);
        case GAMEPLAY_ATTACK_HIT_2: return batter.GetRecord(Batting::Hit2);
        case GAMEPLAY_ATTACK_HIT_3: return batter.GetRecord(Batting::Hit3);
        case GAMEPLAY_ATTACK_HOMERUN: return batter.GetRecord(Batting::Homerun);
        case GAMEPLAY_TEAM_ATTACK_STEAL: return batter.GetRecord(Batting::StealSuccess);
        case GAMEPLAY_ATTACK_RBI: return batter.GetRecord(Batting::RBI);
        case GAMEPLAY_TEAM_ATTACK_RUN: return batter.GetRecord(Batting::Runs);
        default: return {};
    }
}

std::optional<int> CountOf(MissionDefineType goal, const BatterRecord& batter, const PitcherRecord& pitcher) {
    using enum MissionDefineType;
    switch (goal) {
        case GAMEPLAY_DEFENSE_STRIKEOUT: return pitcher.GetRecord(Pitching::PStrikeOut);
        case GAMEPLAY_DEFENSE_HOLD: return pitcher.GetRecord(Pitching::Hold);
        case GAMEPLAY_DEFENSE_SAVE: return pitcher.GetRecord(Pitching::Save);
        default: return CountOf(goal, batter);
    }
}

std::optional<int> CountOf(const MissionPlayTBLData& mission, const BoxScore& box) {
    using enum MissionDefineType;
    const auto [batting, pitching] = SideTotals(box);
    auto atTheEnd = [&](int count) { return box.isOver ? std::optional(count) : std::nullopt; };
    const bool isWon = mission.goalMissionValue == 0 && box.ownScore > box.otherScore;
    const bool isAlone = box.pitchers.size() == 1, isSeason = mission.contentsType == ContentsType::MyClubSeason;

    switch (mission.goal()) {
        case GAMEPLAY_ATTACK_BASEONBALLS: return batting.GetRecord(Batting::Balls);
        case GAMEPLAY_ATTACK_FLY: return batting.GetRecord(Batting::SacrificeHit);
        case GAMEPLAY_TEAM_ATTACK_RUN: return box.isOver ? box.ownScore : batting.GetRecord(Batting::Runs);
        case GAMEPLAY_ATTACK_PLAYER_CYCLINGHIT: return WhoDid(box, HitForTheCycle);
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

std::optional<int> MostOf(MissionDefineType goal, const BoxScore& box) {
    using enum MissionDefineType;
    constexpr int battingOrder = 9, hasNoRecord = INT32_MAX, inningOuts = 3;
    const auto [batting, pitching] = SideTotals(box);
    auto didNine = [&](auto did) { return WhoDid(box, did) >= battingOrder; };
    switch (goal) {
        case GAMEPLAY_ATTACK_HOMERUN_1:
        case GAMEPLAY_ATTACK_HOMERUN_2:
        case GAMEPLAY_ATTACK_HOMERUN_3:
        case GAMEPLAY_ATTACK_HOMERUN_4: return batting.GetRecord(Batting::Homerun);
        case GAMEPLAY_ATTACK_RUN_INNING:
        case GAMEPLAY_ATTACK_RUN_FLY:
        case GAMEPLAY_ATTACK_RUN_SCORINGPOSITION:
        case GAMEPLAY_ATTACK_RUN_FULLBASE: return box.ownScore;
        case GAMEPLAY_ATTACK_STEAL_HOME: return batting.GetRecord(Batting::StealSuccess);
        case GAMEPLAY_ATTACK_TEAM_ALL_HIT: return didNine([](auto& batter) { return batter.HIT() > 0; });
        case GAMEPLAY_ATTACK_TEAM_ALL_GETONBASE:
            return didNine([](auto& batter) { return batter.HIT() + batter.BSD() > 0; });
        case GAMEPLAY_ATTACK_TEAM_ALL_RBI:
            return didNine([](auto& batter) { return batter.GetRecord(Batting::RBI) > 0; });
        case GAMEPLAY_ATTACK_TEAM_ALL_RUN:
            return didNine([](auto& batter) { return batter.GetRecord(Batting::Runs) > 0; });
        case GAMEPLAY_ATTACK_BUNT: return hasNoRecord;
        case GAMEPLAY_DEFENSE_STRIKEOUT_LOOKING:
        case GAMEPLAY_DEFENSE_STRIKEOUT_SWINGANDMISS:
        case GAMEPLAY_DEFENSE_STRIKEOUT_FULLCOUNT: return pitching.GetRecord(Pitching::PStrikeOut);
        case GAMEPLAY_DEFENSE_FLY:
        case GAMEPLAY_DEFENSE_FLY_INFIELD:
        case GAMEPLAY_DEFENSE_FLY_OUTFIELD:
        case GAMEPLAY_DEFENSE_GROUNDBALL:
        case GAMEPLAY_DEFENSE_STEAL_RUNNING: return pitching.GetRecord(Pitching::Outs);
        case GAMEPLAY_DEFENSE_CRISIS_FULLBASE:
        case GAMEPLAY_DEFENSE_CRISIS_FULLBASE_NOOUT:
        case GAMEPLAY_DEFENSE_CRISIS_FULLBASE_2OUT: return pitching.GetRecord(Pitching::Outs) / inningOuts;
        default: return {};
    }
}
}  // namespace Mission::Play
