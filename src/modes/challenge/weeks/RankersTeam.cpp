#include "modes/challenge/weeks/RankersTeam.h"

#include "club/lineup/LineupView.h"
#include "facts/ladder/UserLineupInfo.h"
#include "net/Request.h"
#include "protocol/challenge/Challenge.h"
#include "protocol/packets/ChallengePackets.h"

void Challenge::ViewTeam(int rankerUID, int rosterUID) {
    Net::Ask<Net::A_RANKBREAKER_ROSTERINFO>(
        Net::R_RANKBREAKER_ROSTERINFO{rankerUID, rosterUID},
        [](auto& told) { MyClub::ShowLineup(Net::GProtocol::ToLineup(told), false); });
}
