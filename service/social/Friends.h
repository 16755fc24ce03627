#pragma once
#include "protocol/packets/FriendPackets.h"
#include "service/server/Session.h"

// Who is whose friend. A friendship has two sides, each with its own gifts.
namespace Service::Friends {
int mostGifts();  // of each side, before there is a reward

void Ask(Session& player, int64_t sender, int64_t receiver);
Net::ReturnCode TryToAsk(Session& player, int64_t other);          // refused where it makes no sense; else he sees it
void HaveMet(Server& server, int64_t account, int64_t neighbour);  // in a match, to its end: the neighbour may ask
void Join(Session& player, int64_t asker, int64_t other);          // who has asked hears of it
void TellList(Session& player);                                    // his friends have changed
bool AreFriends(Session& player, int64_t other);
bool isHere(Server& server, int64_t account);
Net::FRIEND_BASE Describe(Session& player, int account);
void CatchUpWithNeighbours(Session& player);  // what they have done for him since he looked last
void HearNeighbours(Server& server);          // from now on they answer requests by themselves
void Welcome(Session& player);                // he has come: his friends see it, and he hears who said yes meanwhile
}  // namespace Service::Friends
