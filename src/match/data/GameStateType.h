#pragma once
#include "runtime/base/Enum.h"

namespace Match {
// Where a match stands. Its screens show and hide by this.
ENUM(GameStateType, None, StartWait, Wait, MatchInfo, StadiumInfo, CasterInfo, WeatherInfo, PreviousInfo, TeamDeck,
     DefenseLineupInfo, PitcherAdmission, AttackLineupInfo, MissionGamePlayInfo, AirView, RankerInfo, NetPlayWait,
     HighlightAwayLineup, HighlightAwayPitcher, HighlightHomeLineup, HighlightHomePitcher, BatterAdmission, Ready2Hit,
     ThrowRelease, ThrowWait, ThrowStart, Throw, Hit, ThrowEnd, ThrowWildPitch, Hold, Control, ControlEnd, TurnEnd,
     HomeRun, HomeRunDugout, Score, ChangeInning, ChangeInningEnd, ChangePlayer, Pause, WinningDefense, GoodBye_Hit,
     GoodBye_HomeRun, GoodBye_BaseRunning, Draw, GameEnd, GameExit, ChangeModule, SimulatingIntro, SimulatingEnd,
     ChangeReplay, ReplayIntro, ReplayInning, ReplayStart, ReplaySkipEnd, NotOut, Max)

template <class... States>
constexpr bool IsAnyOf(GameStateType state, States... states) {
    return ((state == states) || ...);
}

// The last out is made: what comes is the celebration and the score, and the announcement of the best plays.
inline bool IsDecided(GameStateType state) {
    return (state >= GameStateType::WinningDefense && state <= GameStateType::GameEnd) ||
           state == GameStateType::SimulatingEnd;
}
}  // namespace Match
