#include "lobby/mastery/MasteryEffectItemUI.h"

#include "account/mastery/MasteryBase.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/UISprite.h"

COMPONENT(MasteryEffectItemUI)

void MasteryEffectItemUI::Apply(int order, const Mastery::MasteryBase& mastery) {
    UIUtil::SetText(text_Level, mastery.levelString());
    UIUtil::SetText(text_Title, mastery.title());
    UIUtil::SetText(text_Desc, mastery.effectText());
    image_Bg->SetColorOption(order % 2 ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0);
}
