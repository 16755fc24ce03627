/*
 * Gives a player's experience and the level that follows from it.
 */
#pragma once
#include "service/Session.h"

namespace Service::Experience {
int64_t Of(Session& player);
int Level(Session& player);
}  // namespace Service::Experience
