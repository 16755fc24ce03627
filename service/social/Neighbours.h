#pragma once
#include "service/server/Session.h"

// Invented players, so that nobody has to play without friends. They are never online; what they have done meanwhile is
// found out when the player looks.
namespace Service::Neighbours {
constexpr int firstAccount = 1'000'000;  // players' own accounts stay below

void CatchUp(Session& player);
}  // namespace Service::Neighbours
