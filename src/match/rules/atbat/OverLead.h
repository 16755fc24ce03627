#pragma once
#include <array>

#include "match/rules/atbat/Act.h"

namespace Match {
// Who takes a longer lead than is safe.
class OverLead : public Act {
public:
    using Act::Act;

    void CheckOverLeadByAI();
    void SetOverLeadRunner(E_PLAYER_POSITION role, bool isOn);  // he goes at once
    void OnOverLeadRunner();
    void OnResetRunner();
    bool IsFarFrom(BaseType base) const { return isOverLead.at(size_t(+base - +BaseType::Base_1)); }

    std::array<bool, 3> isOverLead{};  // on first, second and third
};
}  // namespace Match
