#include "club/season/choice/PlayChoiceUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(PlayChoiceUI)

void PlayChoiceUI::SetName(int stringID) { UIUtil::SetText(uiName, stringID); }
void PlayChoiceUI::SetChosen(bool isChosen) { UIUtil::SetActive(obj_Check, isChosen); }
void PlayChoiceUI::SetUsable(bool isUsable) { UIUtil::SetActive(uiBlock, !isUsable); }
