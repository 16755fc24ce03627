#pragma once
#include "facts/championship/ChampionshipManager.h"

namespace Championship {
// Official championships that are made up, for the gallery and tests.
Shared<RoomInfo> MakeUpOfficial(int officialID, ChampState state, int entryTID, int remainSec);
// The player is in number 12: in its tryouts, or in its tournament after so many rounds. He is the third of the
// ranking.
ChampionshipManager& TakePartInOfficial(ChampState state, int entryTID, int playedRounds);
}  // namespace Championship
