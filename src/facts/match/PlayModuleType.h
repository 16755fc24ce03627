#pragma once
#include "runtime/base/Enum.h"

namespace Match {
// How a match is played: by hand, watched, in highlights, by itself at speed, against a person, taught, or replayed. A
// duel of the home run derby is a way of its own.
ENUM(PlayModuleType, None, SinglePlay, SingleView, SingleHighlight, SingleSimulation, NetPlay, NetView, NetHighlight,
     SingleTutorial, SingleHighlightReplay, HomerunDerby, Max)
// The same, as the service knows it.
ENUM(PlayType, None = -1, Play, View, Highlight, Quick, Observer, Replay, Simulation)
}  // namespace Match
