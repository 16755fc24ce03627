#pragma once
#include "protocol/packets/ProfilePackets.h"
#include "service/server/Session.h"

// What a neighbour's profile tells of his past. It agrees with the records: both go by his Deeds.
namespace Service::Neighbours {
int AchievementSteps(Session& player, int account);                                // how many he has reached
void Tell(Session& player, int account, Net::A_ACCOUNT_PLAYBOARD_MYCLUB& answer);  // the season of his club
void Tell(Session& player, int account, Net::A_ACCOUNT_PLAYBOARD_QUICKMATCH& answer);
void Tell(Session& player, int account, Net::A_ACCOUNT_PLAYPATTERN_MYCLUB& answer);
void Tell(Session& player, int account, Net::A_ACCOUNT_PLAYPATTERN_QUICKMATCH& answer);
}  // namespace Service::Neighbours
