#pragma once
#include "replay/Clip.h"

// How the match stood before a replay took the field.
struct ReplayKeepData {
    Replay::Common common;
};
