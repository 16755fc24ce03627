#pragma once
#include "ui/widgets/UnitItemUI.h"

struct PlayMissionItem;

// What a goal shows wherever it stands.
namespace PlayMissionLook {
void ShowReward(const Ref<UnitItemUI>& unit, const PlayMissionItem& item, UnitItemUI::NameType nameType,
                bool useDescription = false);
void ShowClear(const Ref<SceneObject>& mark, const PlayMissionItem& item, bool isNew);  // a new one pops up
}  // namespace PlayMissionLook
