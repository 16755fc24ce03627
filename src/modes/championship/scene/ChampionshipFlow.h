#pragma once

// Where the player goes once a box has told him how it ended.
namespace Championship::Flow {
void Disconnect();        // he is out of the room: its server has nothing more to say
void OnTournamentSeen();  // the championship is over for him
void OnTryoutSeen();      // who goes on stays
void OnQuitSeen();
void LeaveOfficialRoom();  // back to its lobby, which shows itself again
}  // namespace Championship::Flow
