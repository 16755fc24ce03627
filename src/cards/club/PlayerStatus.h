#pragma once
#include "runtime/base/Enum.h"

namespace MyClub {
// What a club adds to the ratings of a card: the keys of its layers in the card's status.
ENUM(PlayerStatus, HeadCoach, Skill, Training, Attribute, Uniform, Patch, TeamDeck, Enhance, Max)
}  // namespace MyClub
