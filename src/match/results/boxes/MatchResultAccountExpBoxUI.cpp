#include "match/results/boxes/MatchResultAccountExpBoxUI.h"

#include "foundation/resources/UIResc.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MatchResultAccountExpBoxUI)

void MatchResultAccountExpBoxUI::Open(const Match::GameReward& reward) {
    constexpr int plus = 991246;
    auto box = MainUI::ActiveUI<MatchResultAccountExpBoxUI>(UI::MatchResultAccountExpBoxUI, UIResc(9012), depth);
    if (box) UIUtil::SetText(box->label_AddValue, plus, reward.GetReward(Match::GameReward::Type::EXP_Result));
}

void MatchResultAccountExpBoxUI::Close() { MainUI::InactiveUI(UI::MatchResultAccountExpBoxUI); }
