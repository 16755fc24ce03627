#include "club/growth/training/PlayerDetailTrainingStatUI.h"

#include "cards/growth/TrainingTables.h"
#include "cards/utility/PlayerUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(PlayerDetailTrainingStatUI)

void PlayerDetailTrainingStatUI::Apply(PlayerStat stat, int value) {
    UIUtil::SetText(text_Name, Manage::Utility::GetStatName(stat));
    UIUtil::SetText(text_Value, "{0}", value);
}

void PlayerDetailTrainingStatUI::Apply(PlayerDetailStat stat, int value) {
    UIUtil::SetText(text_Name, Manage::Utility::GetStatName(stat));
    UIUtil::SetText(text_Value, "{0}", value);
    UIUtil::SetText(text_Desc, MyClubTrainingStatTBL::GetString(stat));
}

void PlayerDetailTrainingStatUI::SetOn(bool value) { UIUtil::SetActive(go_Chosen, value); }

void PlayerDetailTrainingStatUI::SetEnabledToggle(bool value) { UIUtil::SetButtonEnabled(button, value); }
