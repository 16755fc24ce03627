#include "match/presentation/players/AnimatorMotionTBL.h"

#include "engine/actors/Animator.h"
#include "foundation/tables/TableRegister.h"

TABLE(AnimatorMotionTBL)

void AnimatorMotionTBL::AddData(const AnimatorMotionData& row) {
    try {
        if (!row.conditions.empty()) Cells("conditions", 1, row.conditions).Read(row.ranges);
    } catch (const Error& error) {
        Refuse(error.what());
    }
}

Row<AnimatorMotionData> AnimatorMotionTBL::Find(const Tavo::Mechanism::Animator& animator, std::string_view style) {
    return Find(animator, *animator.state(), style);
}

Row<AnimatorMotionData> AnimatorMotionTBL::Find(const Tavo::Mechanism::Animator& animator,
                                                const AnimatorStateData& state, std::string_view style) {
    for (const AnimatorMotionData& row : GetDatas()) {
        bool hasStyle = row.style.empty() || (!style.empty() && row.style.find(style) != std::string::npos);
        if (hasStyle && state.path.starts_with(row.state) && animator.Meets(row.ranges)) return &row;
    }
    return {};
}
