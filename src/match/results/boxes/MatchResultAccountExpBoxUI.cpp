/*
 * Shows how much account experience the result of a match paid, writing the amount into the label
 * each time the box opens.
 */
#include "match/results/boxes/MatchResultAccountExpBoxUI.h"

#include "foundation/resources/UIResc.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MatchResultAccountExpBoxUI)
POPUP(MatchResultAccountExpBoxUI, 100, Popup::Page, 920, UIResc(9012))

void MatchResultAccountExpBoxUI::Open(const Match::GameReward& reward) {
    // When the box cannot be opened the reward is simply not shown; nothing else depends on it.
    auto box = MainUI::Open<MatchResultAccountExpBoxUI>(UI::MatchResultAccountExpBoxUI);
    if (box)
        UIUtil::SetText(box->label_AddValue, Texts::accountExperienceGained,
                        reward.GetReward(Match::GameReward::Type::EXP_Result));
}

void MatchResultAccountExpBoxUI::Close() { MainUI::InactiveUI(UI::MatchResultAccountExpBoxUI); }
