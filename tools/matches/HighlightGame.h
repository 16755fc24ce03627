#pragma once
#include "tools/matches/HeadlessGame.h"

namespace Match {
// A match of highlights: what is worth seeing is played, the rest simulated. After every play the sums of both clubs
// must hold, and a forced ending must have come.
class HighlightGame : public PlayedGame {
public:
    // Or it begins in another way of playing, and comes to highlights later.
    explicit HighlightGame(Exhibition exhibition, PlayModuleType module = PlayModuleType::SingleHighlight);
    const Turn& PlayTurn();
    void PlayToEnd();
    std::string Json() const;

    int halves = 0, atBats = 0, forced = 0;  // of those that were seen

private:
    bool ComesToPitch();
    void CheckEnding(GameSituationType told);
    void CheckSums(InningType half);

    int lastHalf = -1;
};
}  // namespace Match
