#pragma once

class Random;

namespace Match {
class HRDerby;
struct HRDerbyPlayerEx;
struct HRDerbyRound;

// One side's time at bat in a duel of the derby. The side keeps its clock, its focus and its home runs.
class DerbyTurn {
public:
    static constexpr float secondsAPitch = 2.5f;  // as at the plate; the computer's turns are reckoned by it

    // The first, or one of the shorter ones that follow while the duel is level.
    DerbyTurn(HRDerbyPlayerEx& side, bool isReplay);

    bool isOver() const;
    void Pass(float seconds);
    float Power() const;           // the share of it that a swing has now
    void Swing();                  // costs focus
    void LetGo();                  // restores it, and more of it to a strong man
    bool HomeRun(float distance);  // whether it earns him more time
    void Reckon(Random& chance);   // all of his time, as the computer spends it

private:
    HRDerbyPlayerEx* side;
    bool isReplay;
};

// What the computer's man hits in his turn, or in that replay of it, from 1. The derby's seed decides.
void ReckonTurn(const HRDerby& derby, const HRDerbyRound& duel, HRDerbyPlayerEx& side, int replay = 0);
// A duel in which nobody bats by hand, until somebody has won. RoundFinish then counts it.
void ReckonDuel(const HRDerby& derby, HRDerbyRound& duel);
}  // namespace Match
