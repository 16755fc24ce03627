#pragma once
#include <optional>
#include <vector>

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "facts/missions/play/PlayMissionTables.h"

// The goals that a box score proves. The game counts them as it goes, the service from the report.
namespace Mission::Play {
// One side of a match: those who took part.
struct BoxScore {
    std::vector<BatterRecord> batters;
    std::vector<PitcherRecord> pitchers;
    int ownScore = 0, otherScore = 0;
    bool isOver = false;
};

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
        case GAMEPLAY_DEFENSE_STRIKEOUT: return pitching.GetRecord(Pitching::PStrikeOut);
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
