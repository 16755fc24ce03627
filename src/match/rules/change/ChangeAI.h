#pragma once

namespace Match {
class GameManager;
class Player;

// The computer's manager, in played and in statistical games. For each kind of substitution: how likely he is to want
// one now, in percent, and whom he would bring in.
namespace ChangeAI {
struct Substitution {
    explicit operator bool() const { return in; }

    Player* in = nullptr;  // none when nobody fits
    Player* out = nullptr;
};
struct DefenderChance {
    float percentage = 0;
    int count = 0;  // of fielders, at most
};

float GetPitcherChangePercentage(const GameManager& gameMgr);
float GetBatterChangePercentage(const GameManager& gameMgr);
float GetRunnerChangePercentage(const GameManager& gameMgr);
DefenderChance GetDefenderChangePercentage(const GameManager& gameMgr);

Substitution GetPitcherChange(const GameManager& gameMgr);  // in an all-star game everybody gets an inning
Substitution GetBatterChange(const GameManager& gameMgr);
Substitution GetRunnerChange(const GameManager& gameMgr);
Substitution GetDefenderChange(const GameManager& gameMgr);

// The chance is drawn, and then somebody looked for.
Substitution DecidePitcher(const GameManager& gameMgr);
Substitution DecideBatter(const GameManager& gameMgr);
Substitution DecideRunner(const GameManager& gameMgr);
int DecideDefenderCount(const GameManager& gameMgr);
}  // namespace ChangeAI
}  // namespace Match
