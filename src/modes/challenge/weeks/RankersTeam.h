#pragma once

namespace Challenge {
void ViewTeam(int rankerUID, int rosterUID);  // whom his challengers play, once the service has told it
}
