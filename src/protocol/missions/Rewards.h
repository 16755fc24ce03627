#pragma once
#include "protocol/packets/MissionPackets.h"

// Tells the player what his missions earned him. It waits in his mail.
void ShowRewards(const std::vector<Net::MISSION_REWARD>& rewards);
