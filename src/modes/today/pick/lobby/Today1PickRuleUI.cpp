#include "modes/today/pick/lobby/Today1PickRuleUI.h"

#include "facts/today/OnePickTables.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(Today1PickRuleItemUI)
COMPONENT(Today1PickRuleUI)
POPUP(Today1PickRule, 56, Popup::Page, 950, UIResc(14008))

void Today1PickRuleItemUI::Apply(std::string_view title, int points, bool isStriped) {
    UIUtil::SetText(txt_Title, title);
    UIUtil::SetText(txt_Desc, points > 0 ? "+{0}" : "{0}", points);
    UIUtil::SetActive(go_Stripe, isStriped);
}

void Today1PickRuleUI::Open() {
    auto rules = MainUI::Open<Today1PickRuleUI>(UI::Today1PickRule);
    Apply(*rules->batterRule, true);
    Apply(*rules->pitcherRule, false);
}

void Today1PickRuleUI::Apply(UnitScrollRectUI& list, bool isBatter) {
    list.RemoveAll();
    for (auto& rule : TodayModePickPointTBL::GetDataByType(isBatter))
        list.AddItem<Today1PickRuleItemUI>()->Apply(rule.record, rule.point, list.count() % 2 == 1);
    list.ResetPosition();
}

void Today1PickRuleUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
