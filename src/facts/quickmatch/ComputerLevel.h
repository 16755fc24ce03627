#pragma once
#include <array>

#include "engine/core/GameLevel.h"

// How strong the computer is in a quick match. The player chooses, and his choice stays on this machine.
namespace QuickMatch::ComputerLevel {
using Match::GameLevel;

inline constexpr std::array choices{GameLevel::VeryEasy, GameLevel::Easy, GameLevel::Normal, GameLevel::Hard,
                                    GameLevel::VeryHard_3};
GameLevel Get();  // at first the usual one
void Set(GameLevel level);
}  // namespace QuickMatch::ComputerLevel
