#pragma once
#include "cards/PlayerBaseList.h"

namespace Today {
struct MatchDetailInfo;
}

// Makes a whole team of who plays for a club today: the lineup, a bench and everybody who may pitch.
namespace TodayModeSimulationTeamFactory {
PlayerList MakeTeam(const Today::MatchDetailInfo& detail, bool isHome);  // who starts pitches first
}
