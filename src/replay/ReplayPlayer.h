#pragma once
#include "replay/Clip.h"
#include "runtime/object/Shared.h"

// Plays a clip again.
struct ReplayPlayer {
    Shared<Replay::Clip> playClip;  // none between replays
};
