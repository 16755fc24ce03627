#pragma once
#include "net/Result.h"

// Where the player goes once a box has told him how it ended.
namespace Championship::Flow {
void Disconnect();                            // he is out of the room: its server has nothing more to say
void TakeReward();                            // of his place; a box tells what it is
void OnTournamentSeen();                      // the championship is over for him
bool LeaveIfGone(const Net::Result& result);  // a room that he isn't in any more: he may join another
void OnTryoutSeen();                          // who goes on stays
void OnQuitSeen();
void LeaveOfficialRoom();  // back to its lobby, which shows itself again
}  // namespace Championship::Flow
