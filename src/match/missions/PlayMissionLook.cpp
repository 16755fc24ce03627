/*
 * Draws the reward and the cleared mark of a goal, the same way for the screens that list goals.
 */
#include "match/missions/PlayMissionLook.h"

#include "facts/missions/play/PlayMissionItem.h"
#include "runtime/ui/ClipAnimation.h"
#include "ui/UIUtil.h"

namespace PlayMissionLook {
void ShowReward(const Ref<UnitItemUI>& unit, const PlayMissionItem& item, UnitItemUI::NameType nameType,
                bool useDescription) {
    const auto reward = item.reward();
    UIUtil::SetActive(unit, bool(reward));
    if (reward) unit->Apply(reward->itemTID, reward->itemCount, nameType, useDescription);
}

// The mark must exist and carry a ClipAnimation. It plays again on each call with isNew, so the
// caller has to know what is new.
void ShowClear(const Ref<SceneObject>& mark, const PlayMissionItem& item, bool isNew) {
    mark->SetActive(item.isDone());
    if (item.isDone() && isNew) mark->Get<ClipAnimation>()->Play();
}
}  // namespace PlayMissionLook
