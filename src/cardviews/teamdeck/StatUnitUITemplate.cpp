#include "cardviews/teamdeck/StatUnitUITemplate.h"

#include "cards/utility/PlayerUtility.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/style/UISprite.h"

COMPONENT(StatUnitUITemplate)

void StatUnitUITemplate::Apply(int value, StatKind kind, PlayerStat stat) {
    UIUtil::SetText(text_Title, stat < PlayerStat::Max ? Manage::Utility::GetStatName(stat) : "");
    UIUtil::SetText(text_Value, value < 1 ? "-" : Format("+{0}", value));

    const auto plain = ColorUnit::State::Custom0, ofKind = ColorUnit::State(+plain + +kind);
    if (text_Title) text_Title->SetColorOption(ofKind);
    if (image_Title_Bg) image_Title_Bg->SetColorOption(ofKind);
    if (text_Value) text_Value->SetColorOption(value > 0 ? ofKind : plain);
    if (image_Value_Bg) image_Value_Bg->SetColorOption(value > 0 ? ofKind : plain);
}
