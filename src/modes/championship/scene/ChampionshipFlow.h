#pragma once
#include "facts/championship/data/ChampionshipTypes.h"
#include "net/Result.h"

// Where the player goes once a box has told him how it ended.
namespace Championship::Flow {
void Disconnect();                            // he is out of the room: its server has nothing more to say
void TakeReward();                            // of his place; a box tells what it is
void OnTournamentSeen(bool isOfficial);       // the championship is over for him
bool LeaveIfGone(const Net::Result& result);  // a room that he isn't in any more: he may join another
void OnTryoutSeen(bool goesOn);               // then he stays
void OnQuitSeen(ChampMode mode);
void LeaveOfficialRoom();  // back to its lobby, which shows itself again
}  // namespace Championship::Flow
