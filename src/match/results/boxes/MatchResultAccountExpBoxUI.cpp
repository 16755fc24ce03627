#include "match/results/boxes/MatchResultAccountExpBoxUI.h"

#include "foundation/resources/UIResc.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MatchResultAccountExpBoxUI)

void MatchResultAccountExpBoxUI::Open(const Match::GameReward& reward) {
    auto box = MainUI::ActiveUI<MatchResultAccountExpBoxUI>(UI::MatchResultAccountExpBoxUI, UIResc(9012), depth);
    if (box)
        UIUtil::SetText(box->label_AddValue, Texts::accountExperienceGained,
                        reward.GetReward(Match::GameReward::Type::EXP_Result));
}

void MatchResultAccountExpBoxUI::Close() { MainUI::InactiveUI(UI::MatchResultAccountExpBoxUI); }
