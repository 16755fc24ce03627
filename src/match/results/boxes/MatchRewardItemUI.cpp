/*
 * Shows one amount of a match reward with its label, and hides itself when the amount is zero.
 * SetRewardItem reports which of the two happened, so that a caller filling a list can give the
 * same line to the next kind of reward.
 */
#include "match/results/boxes/MatchRewardItemUI.h"

#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "ui/UIUtil.h"

COMPONENT(MatchRewardItemUI)

// 0 for the totals, whose lines keep the words of their template.
static int GetRewardNameID(Match::GameReward::Type type) {
    using enum Match::GameReward::Type;
    switch (type) {
        case MyClubRankPoint_Result:
        case MyClubReward_Result: return Texts::resultOfMatch;
        case MyClubRankPoint_WinStreak: return Texts::winningStreak;
        case MyClubReward_Record: return Texts::recordsOfMatch;
        case MyClubReward_Mastery: return Texts::mastery;
        case MyClubReward_HotTime: return Texts::hotTime;
        case MyClubRankPoint_Add: return Texts::earned;
        case MyClubRankPoint_Pre: return Texts::pointsBefore;
        // A new reward type ends up here and shows the template's words until it gets a case.
        default: return 0;
    }
}

bool MatchRewardItemUI::SetRewardItem(const Match::GameReward& reward, Match::GameReward::Type type) {
    int64_t value = reward.GetReward(type);
    SetActive(value != 0);
    UIUtil::SetText(txtCount, Manage::Utility::GetMoneyText(value));
    // With no name the label is left alone, so a line once given a name keeps it.
    if (int name = GetRewardNameID(type)) UIUtil::SetText(txtDesc, name);
    return value != 0;
}
