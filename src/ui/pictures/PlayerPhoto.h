#pragma once
#include "runtime/object/Shared.h"

class PlayerBase;
class Texture;

namespace Card::Utility {
// Who has no portrait of his own gets one of his kind.
Shared<Texture> GetPlayerPhoto(const PlayerBase& card);
}  // namespace Card::Utility
