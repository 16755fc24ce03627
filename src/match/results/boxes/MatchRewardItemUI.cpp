#include "match/results/boxes/MatchRewardItemUI.h"

#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(MatchRewardItemUI)

// 0 for the totals, whose lines keep the words of their template.
static int GetRewardNameID(Match::GameReward::Type type) {
    using enum Match::GameReward::Type;
    switch (type) {
        case MyClubRankPoint_Result:
        case MyClubReward_Result: return 920117;
        case MyClubRankPoint_WinStreak: return 920123;
        case MyClubReward_Record: return 930316;
        case MyClubReward_Mastery: return 929319;
        case MyClubReward_HotTime: return 991248;
        case MyClubRankPoint_Add: return 920119;
        case MyClubRankPoint_Pre: return 920124;
        default: return 0;
    }
}

bool MatchRewardItemUI::SetRewardItem(const Match::GameReward& reward, Match::GameReward::Type type) {
    int64_t value = reward.GetReward(type);
    SetActive(value != 0);
    UIUtil::SetText(txtCount, Manage::Utility::GetMoneyText(value));
    if (int name = GetRewardNameID(type)) UIUtil::SetText(txtDesc, name);
    return value != 0;
}
