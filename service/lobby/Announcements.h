#pragma once
#include "service/server/Session.h"

namespace Service {
// What can happen to a card, as CommonBroadCastTBL tells it.
enum class CardNews { Sold = 2003, Won, OutOfAPack = 2101, Signed, TradedFor, Enhanced };

// Everybody hears of the greatest cards. `figure` is the gold that one was sold for, or the level that it has reached.
void AnnounceCard(Session& player, CardNews news, int cardTID, int64_t figure = 0);
void AnnounceCard(Server& server, int64_t account, CardNews news, int cardTID, int64_t figure = 0);

// Neighbours have luck too. He hears of the last one, and from now on of each.
void HearOfNeighbours(Session& player);
}  // namespace Service
