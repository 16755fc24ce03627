#pragma once
#include "facts/match/PlayModuleType.h"
#include "facts/match/SetInfo.h"
#include "net/Result.h"
#include "texts/SeasonHub.h"

// What the places of the season share.
namespace MyClub::Season {
constexpr int SeasonTitle = Texts::titleSeason;  // in the top bar

// Asks the service to open the player's next game: the all-star game, or the club's in the pennant race or a series.
Net::Result SendMatchStart(Match::PlayType playType, Match::PlayStyle playStyle, int ticketUID, bool isSkip);

void StepUpInDerby();  // into the player's own duel

// The game is no longer sure that its season is the service's, and forgets it.
void Reload();  // it is loaded again at once
void Leave();   // to the club's menu: for what would fail again, and again
}  // namespace MyClub::Season
