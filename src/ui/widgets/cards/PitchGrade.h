#pragma once
#include <string>

#include "runtime/object/Shared.h"

class Atlas;
struct Sprite;

namespace Match::MatchUtility {
// How good a pitch is, as a letter.
struct PitchGrade {
    std::string name;
    Shared<Sprite> sprite;
};
PitchGrade GetPitchGrade(const Atlas& atlas, int average);
}  // namespace Match::MatchUtility
