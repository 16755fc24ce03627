#pragma once
#include "cards/PlayerStat.h"
#include "runtime/object/Shared.h"

class PlayerBase;

// Work on a card that its detail box offers as well as a place of the club. What came of it is shown.
namespace CardWork {
void Train(const Shared<PlayerBase>& card, int type, PlayerStat stat, PlayerDetailStat detailStat);
void Upgrade(const Shared<PlayerBase>& card, int type);
void Teach(const Shared<PlayerBase>& card, int slotIdx);
}  // namespace CardWork
