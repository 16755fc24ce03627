#pragma once

namespace Match {
class GameLoader;
}

// A newcomer's first game is there to be liked, and his to win: it is the last half, he bats, and one run wins it. Its
// pitches come gently. The next game is gentle as long as he isn't ahead, but its pitches fly as ever: it stays close,
// for whoever runs away learns nothing.
namespace Match::FirstGame {
void SetStage(GameLoader& standing);
bool isOn();
bool isGentle();   // at bat, and in the next game only until his side leads
bool isEarnest();  // at bat in the next game, once it does
}  // namespace Match::FirstGame
