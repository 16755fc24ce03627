#pragma once
#include "match/rules/atbat/Act.h"

namespace Match {
// A throw to a base in place of the pitch.
class Hold : public Act {
public:
    using Act::Act;

    void CheckHoldBaseByAI();
    BaseType FindRunnerHoldTarget() const;
    void OnHoldBase();  // the choice becomes that of the turn
    bool IsRunnerSteppingOff() const;
    bool OnActive();    // the pitcher makes his move, if there is one

    BaseType holdBase = BaseType::Max;  // Max: he pitches

private:
    void LookOverAgain();
    bool CalcExecuteAIRunnerHold(BaseType base) const;
};
}  // namespace Match
