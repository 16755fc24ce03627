#pragma once
#include "engine/core/EngineTypes.h"

namespace Tavo::Mechanism {
class DefenseManager;
class DPlayer;

// The scorer: losing the ball is an error only if it cost the defense its best play, or a base. Where that play was the
// batter, or a man whom he forced on, he has no hit either.
class DErrorJudgeManager {
public:
    explicit DErrorJudgeManager(DefenseManager& manager) : dManager(manager) {}

    void Reset() { targetPlayer = lateThrower = nullptr; }
    void RecordBeforeError(DPlayer* player);
    void Judge(DPlayer* recovering);
    void ThrowErrorJudge(DPlayer* player, MBaseType base);
    void OnRunnerGoesOn();
    void Charge(DPlayer& player);  // once it is settled what is left of the hit
    void EndHit();                 // the batter owes what he takes from now on to a misplay

private:
    struct Chances {
        MBaseType targetBase = MBaseType::None;
        bool b21DoublePossible = false, b41DoublePossible = false;
    };
    Chances ChancesNow() const;
    static bool IsForcedTo(MBaseType base);
    static void TakeHitAway();

    DefenseManager& dManager;
    DPlayer* targetPlayer = nullptr;
    DPlayer* lateThrower = nullptr;  // his throw got away, but the runner was there already
    Chances before;
    bool wasForced = false;  // whom that play was to put out
};
}  // namespace Tavo::Mechanism
