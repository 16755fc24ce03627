#include "lobby/mastery/MasteryEffectItemUI.h"

#include "lobby/mastery/MasteryBase.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(MasteryEffectItemUI)

void MasteryEffectItemUI::Apply(const Mastery::MasteryBase& mastery) {
    auto skill = mastery.skillData();
    UIUtil::SetText(text_Level, mastery.levelString());
    UIUtil::SetText(text_Title, mastery.title());
    if (skill) UIUtil::SetText(text_Desc, skill->effectDescStringID, skill->effectValuePercentage());
}
