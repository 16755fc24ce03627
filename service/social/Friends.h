#pragma once
#include "protocol/packets/FriendPackets.h"
#include "service/server/Session.h"

// Who is whose friend. A friendship has two sides, each with its own gifts.
namespace Service::Friends {
int mostGifts();  // of each side, before there is a reward

void Ask(Session& player, int64_t sender, int64_t receiver);
void Join(Session& player, int64_t one, int64_t other);
bool AreFriends(Session& player, int64_t other);
bool isHere(Server& server, int64_t account);  // he is connected, or a neighbour who is online
Net::FRIEND_BASE Describe(Session& player, int account);
void CatchUpWithNeighbours(Session& player);  // what they have done for him since he looked last
void NoteVisit(Session& player);              // his friends see when he was here last
}  // namespace Service::Friends
