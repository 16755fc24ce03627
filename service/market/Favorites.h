#pragma once
#include "service/server/Session.h"

namespace Service::Market {
std::vector<int32_t> Favorites(Session& player);  // the cards that he looks for, as he added them
}  // namespace Service::Market
