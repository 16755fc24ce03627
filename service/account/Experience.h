#pragma once
#include "service/server/Session.h"

namespace Service::Experience {
int64_t Of(Session& player);
int64_t Of(Session& player, int64_t account);  // or a neighbour's
int Level(Session& player);
int64_t Add(Session& player, int64_t gained);  // with what new levels bring; gives all he has then
void CatchUp(Session& player);  // with levels that came nearer while he was away: their gifts, and a word to him
}  // namespace Service::Experience
