#pragma once
#include "cards/rules/RuleTables.h"

struct PlayerData;

// One thing that the cards of a pack have to be: of these years, tiers, clubs or overall ratings.
struct CardChoice {
    FilterKind kind{};
    int min = 0, max = 0;

    bool Holds(const PlayerData& card) const;
};
