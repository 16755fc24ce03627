#include "match/rules/atbat/OverLead.h"

#include "engine/field/Utility.h"
#include "match/data/GameInfo.h"

namespace Match {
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
