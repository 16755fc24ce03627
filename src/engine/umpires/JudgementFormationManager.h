#pragma once
#include <array>
#include <optional>

#include "engine/umpires/JudgementFormationBehaviour.h"

namespace Tavo::Mechanism {
class JudgeManager;

// Gives each umpire his behaviour for an event, and keeps the clock by which they act.
class JudgementFormationManager {
public:
    explicit JudgementFormationManager(JudgeManager& manager) : judgeMgr(manager) {}

    float CurTime = 0;
    JUDGEMENT_FORMATION_EVENT CurEvent = JUDGEMENT_FORMATION_EVENT::None;  // the last one

    void OnEvent(JUDGEMENT_FORMATION_EVENT event);  // for all four
    void OnEvent(JUDGEMENT_FORMATION_EVENT event, E_PLAYER_POSITION judgementPosition, bool isFlyOut = false);
    void PlayAct_Judgement();
    void Reset();  // the clock runs on

    // What that umpire is about, if anything.
    const JudgementFormationBehaviour* GetBehaviour(E_PLAYER_POSITION playerPosition) const;
    // Not in the middle of a call, and no runner on the way to his base.
    bool Is_Additional_Rotate_Possible(E_PLAYER_POSITION playerPosition) const;

private:
    void AddFormationBehaviour(E_PLAYER_POSITION playerPosition, JUDGEMENT_FORMATION_BEHAVIOUR_TYPE actionType,
                               float delay, bool isFly);

    JudgeManager& judgeMgr;
    std::array<std::optional<JudgementFormationBehaviour>, std::size(judgeRoles)> JudgementBehaviour;
};
}  // namespace Tavo::Mechanism
