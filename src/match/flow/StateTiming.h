/*
 * Maps a game state to the table row that times it. Some states share a row, and a state without
 * one gives an empty optional, so a caller has to check the result before looking up a time.
 */
#pragma once
#include <optional>

#include "match/data/GameStateType.h"
#include "match/presentation/direction/IngameDirectionInfoTBL.h"

namespace Match {
// The row of IngameDirectionInfoTBL that times a state, where one does.
inline std::optional<IngameDirectionInfo> TimingOf(GameStateType state) {
    using State = GameStateType;
    using enum IngameDirectionInfo;
    switch (state) {
        case State::AirView: return DirectionAirView;
        case State::MatchInfo: return DirectionMatchInfoTime;
        case State::StadiumInfo: return DirectionStadiumInfoTime;
        case State::CasterInfo: return DirectionCasterInfoTime;
        case State::WeatherInfo: return DirectionWeatherInfoTime;
        case State::PreviousInfo: return DirectionPreviousInfoTime;
        case State::TeamDeck: return DirectionTeamDeckTime;
        case State::RankerInfo: return DirectionRankerInfoTime;
        case State::DefenseLineupInfo: return DirectionDefenseLineupInfoTime;
        // Both highlight states borrow the row of the normal admission, so a change to that row
        // retimes all three.
        case State::PitcherAdmission:
        case State::HighlightAwayPitcher:
        case State::HighlightHomePitcher: return DirectionPitcherAdmissionTime;
        // Shared in the same way by the batting lineup and the two highlight lineups.
        // DefenseLineupInfo keeps a row of its own above.
        case State::AttackLineupInfo:
        case State::HighlightAwayLineup:
        case State::HighlightHomeLineup: return DirectionAttackLineupInfoTime;
        case State::BatterAdmission: return DirectionBatterAdmissionTime;
        case State::HomeRun: return DirectionHomerunTime;
        case State::HomeRunDugout: return DirectionHomerunDugoutTime;
        case State::Score: return DirectionScoreTime;
        case State::ChangeInning: return DirectionChangeInningTime;
        case State::ChangePlayer: return DirectionChangePlayerTime;
        case State::Pause: return DirectionPauseTime;
        case State::WinningDefense: return Direction_Winning_Defense;
        case State::GoodBye_Hit: return Direction_GoodBye_Hit;
        case State::GoodBye_HomeRun: return Direction_GoodBye_Homerun;
        case State::GoodBye_BaseRunning: return Direction_GoodBye_BaseRunning;
        case State::Draw: return Direction_Draw;
        case State::GameEnd: return DirectionGameEndTime;
        case State::GameExit: return DirectionGameExitTime;
        // Takes None and states such as ThrowStart or Hold. A state newly added to the enum also
        // ends here without a compile error and stays untimed until it gets a case.
        default: return {};
    }
}
}  // namespace Match
