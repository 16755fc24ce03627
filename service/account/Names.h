#pragma once
#include <string>

#include "service/server/Session.h"

namespace Service::Names {
std::string Of(Store& store, int64_t account);        // empty for nobody
std::string Free(Session& player, std::string name);  // that name, or one like it if somebody has it
std::string Plain(Session& player);                   // a free one that he didn't choose: "Player7"
// The list of forbidden words grows: whose name has come to hold one gets a plain name, and is told.
void ReplaceForbidden(Session& player);
}  // namespace Service::Names
