#pragma once
#include <array>

#include "match/rules/atbat/Act.h"

enum class StealChance : int;

namespace Match {
// Who goes with this pitch, and how good a jump he gets. Who is no runner is passed over.
class Steal : public Act {
public:
    struct Runner {
        bool isSteal = false;
        bool isEnable = false;  // the computer would send him
        float delayTime = 0;    // after the pitcher's first move
        float safeShare = 0;    // how likely he is to make it, from 0 to 1
    };
    using Act::Act;

    void OnLeadRunner();  // a new pitch
    void CheckStealBaseByAI();
    bool IsEnableStealAI(E_PLAYER_POSITION role) const;  // drawn anew at every call
    float CalcStealDelayTime(E_PLAYER_POSITION role) const;
    void SetStealRunner(E_PLAYER_POSITION role, bool isSteal);
    void SetStealDelayTime(E_PLAYER_POSITION role, float seconds);
    void OnVerifyStealState();  // nobody runs into a man who stays
    void OnStealRunner();       // the runners get their signs
    void OnResetRunner();

    std::array<Runner, 3> runners;  // on first, second and third

private:
    Runner& At(E_PLAYER_POSITION role) { return runners.at(size_t(+role - +ePP_RUNNER_1B)); }
    float BehindTheBall(E_PLAYER_POSITION role) const;
    StealChance JudgeRace(E_PLAYER_POSITION role) const;
    float UsualDelay(E_PLAYER_POSITION role) const;
    float HeadStart(E_PLAYER_POSITION role) const;
    float SafeShare(E_PLAYER_POSITION role) const;
    float PitchTime() const;
};
}  // namespace Match
