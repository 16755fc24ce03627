#pragma once
#include "net/Result.h"

// How the player invites somebody to a match, and is invited.
namespace QuickMatch {
// Refused, with a word about it, while the player is asked himself or is about to play.
Net::Result Invite(int matchQType, int playTypeSettingTID, int accountID, int modeType);
void InviteToFriendlyMatch(int accountID);  // of four innings
void DeclineInvitation();                   // the one that is on the screen
}  // namespace QuickMatch
