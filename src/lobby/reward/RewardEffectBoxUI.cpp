#include "lobby/reward/RewardEffectBoxUI.h"

#include <ranges>

#include "cards/utility/TextUtility.h"
#include "lobby/account/UserInfo.h"
#include "lobby/account/UserLevelTBL.h"
#include "match/data/GameGlobal.h"
#include "ui/boxes/MessageBoxUI.h"

using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

void RewardEffectBoxUI::SetInfo::SetLevelUp() {
    constexpr int reached = 987001, notedEach = 5, notedUpTo = 30;
    auto level = UserLevelTBL::GetDataByLevel(expSetInfo.endLevel);
    if (expSetInfo.startLevel == expSetInfo.endLevel || !level) return;
    if (level->level % notedEach == 0 && level->level <= notedUpTo)
        GameGlobal::AttributionEvent(Format("level_{0}", level->level));
    levelUpSetInfo.desc = GetStringFormat(reached, level->level);
    if (ItemUnitEx gift(level->giftItemID, level->giftItemValue); gift.isValid()) levelUpSetInfo.lst.push_back(gift);
}

void RewardEffectBoxUI::Open(const SetInfo& setInfo) {
    constexpr int opened = 992022;
    std::vector<MessageBoxData> steps;
    auto& exp = setInfo.expSetInfo;
    // Who was at the highest level before has no use for experience.
    if (exp.endExp > 0 && !UserInfo::Inst().account.IsMaxLevel(exp.startLevel == exp.endLevel))
        steps.push_back({.msg = GetStringFormat(exp.descID, exp.endExp, exp.prevExp, exp.prevExp + exp.endExp),
                         .title = GetString(exp.titleID)});
    for (auto* items : {&setInfo.levelUpSetInfo, &setInfo.missionSetInfo})
        if (!items->desc.empty() || !items->lst.empty())
            steps.push_back({.msg = items->desc, .title = GetString(items->titleID), .itemUnits = items->lst});
    // What is closed for everybody doesn't open with a level.
    for (auto& part : setInfo.unlockSetInfo)
        if (!ContentsLock::IsLock(part.contentsID))
            steps.push_back({.msg = GetString(part.unlockDescID), .title = GetString(opened)});
    for (auto& step : std::views::reverse(steps)) MessageBoxUI::Open(std::move(step));  // the newest lies on top
}
