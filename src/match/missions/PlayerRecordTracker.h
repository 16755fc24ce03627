#pragma once
#include "facts/missions/play/MissionDefineType.h"

namespace Match {
class Team;

// Follows one counter of one player through a match. Each goal has its own, so none takes what another should get.
class PlayerRecordTracker {
public:
    PlayerRecordTracker(int cardUID, Mission::Play::MissionDefineType counter) : cardUID(cardUID), counter(counter) {}

    int GetGap(const Team& team);  // what has come since it last looked; 0 for a card that isn't of that team

private:
    int cardUID;
    Mission::Play::MissionDefineType counter;
    int seen = 0;
};
}  // namespace Match
