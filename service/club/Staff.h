#pragma once
#include "cards/MoneyType.h"
#include "facts/club/staff/MyClubStaffConstTBL.h"
#include "protocol/packets/SharedBlocks.h"
#include "service/server/Session.h"

// Who works for a club. Nothing happens when a contract ends: each use asks the clock.
namespace Service::Staff {
struct Contract {
    int tid = 0;          // of the head coaches' table, or of the staff's; 0 when nobody was ever hired
    int secondsLeft = 0;  // 0 when it is over
};
Contract Of(Session& player, MyClub::StaffKind post);
double Rate(Session& player, MyClub::StaffKind post);  // 0.2 is 20 % more; 0 while the post is free

void Sign(Session& player, MyClub::StaffKind post, int tid, int seconds);               // in place of who was there
std::vector<Net::GAMEMONEY> PaySalary(Session& player, MoneyType type, int64_t price);  // less for who haggles
}  // namespace Service::Staff
