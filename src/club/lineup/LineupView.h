#pragma once

namespace Net {
struct UserLineupInfo;
}

// Another player's team, to look at.
namespace MyClub {
void ViewLineup(int accountID);                                    // once the service has told it
void ShowLineup(const Net::UserLineupInfo& club, bool hasRecord);  // what its owner did on the ladders
}  // namespace MyClub
