#pragma once
#include <string>

#include "runtime/object/Shared.h"

struct Sprite;

// The badges beside the names of accounts.
namespace Manage::Emblem::Utility {
std::string_view GetUserEmblemRescName(int ID);
Shared<Sprite> GetUserEmblem(int ID);  // none for one that this game doesn't know
std::string GetTxt_GetMethod(int ID);  // how a player comes by it
}  // namespace Manage::Emblem::Utility
