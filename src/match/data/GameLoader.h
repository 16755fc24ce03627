#pragma once
#include "runtime/base/Enum.h"

namespace Match {
ENUM(PlayType, None = -1, Play, View, Highlight, Quick, Observer, Replay, Simulation)

// How a match stands when it begins. As it is made, nothing has happened yet.
struct GameLoader {
    struct TeamLoadInfo {
        int pitchCount = 0;  // of the pitcher on the mound
    };

    TeamLoadInfo awayTeamInfo, homeTeamInfo;
    bool isNetMode = false;
    PlayType playTypeBegin = PlayType::Play, playType = PlayType::Play;
};
}  // namespace Match
