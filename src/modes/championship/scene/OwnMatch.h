#pragma once
#include "facts/championship/data/ChampionshipSchedule.h"

// The player's match of the current round, as the room of any championship shows it.
namespace Championship::OwnMatch {
Shared<RoundMatch> Find();  // none when he isn't in that round
bool IsOut();               // he isn't, or has lost there

struct Caption {
    int stringID = 0;  // leaves open what the round is called
    bool isEnabled = false;
};
Caption CaptionNow();  // of the button that begins it
void Play();           // says that he is ready, begins alone or goes back into it, whatever is possible now

void TellNews();  // that a new round has begun, or that nobody was drawn against him; each once
}  // namespace Championship::OwnMatch
