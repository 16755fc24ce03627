#include "match/rules/atbat/OverLead.h"

#include "engine/core/Option.h"
#include "engine/field/Utility.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/rules/GameAct.h"
#include "match/rules/MatchUtility.h"

namespace Match {
// Only the man whom the pitcher would hold. One who steals needn't: he is off with the pitch anyway.
void OverLead::CheckOverLeadByAI() {
    constexpr float strays = 3;  // percent
    if (Engine::Instance::OPTION().GetFlag(Engine::Option::Flag::Disable_AI_Additional_Lead)) return;
    const BaseType base = gameMgr.gameAct->hold.FindRunnerHoldTarget();
    if (base == BaseType::Max || gameMgr.gameAct->steal.runners[size_t(+base - +BaseType::Base_1)].isSteal) return;
    if (MatchUtility::CheckRandomPer100(strays)) SetOverLeadRunner(E_PLAYER_POSITION(+ePP_BATTER + +base), true);
}

void OverLead::SetOverLeadRunner(E_PLAYER_POSITION role, bool isOn) {
    if (!Engine::Utility::IsRunner(role)) return;
    isOverLead[size_t(+role - +ePP_RUNNER_1B)] = isOn;
    OnOverLeadRunner();
}

void OverLead::OnOverLeadRunner() {
    for (size_t index = 0; index < isOverLead.size(); ++index)
        gameInfo().SetOverLeadBase(BaseType(+BaseType::Base_1 + index), isOverLead[index]);
}

void OverLead::OnResetRunner() {
    isOverLead = {};
    Engine::Instance::INFO_CONTAINER().ResetRunnerOverLead();
}
}  // namespace Match
