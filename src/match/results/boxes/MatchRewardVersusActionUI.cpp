/*
 * Lays out what a ladder match paid: points and gold in separate lists of lines, each with a
 * total, and the grade icon. SetReward and SetGrade fill different parts and can be called in
 * either order.
 */
#include "match/results/boxes/MatchRewardVersusActionUI.h"

#include "facts/ladder/Ladders.h"
#include "match/results/boxes/MatchRewardItemUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/pictures/VersusImages.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(MatchRewardVersusActionUI)

// What paid nothing leaves no gap.
static void FillLines(const std::vector<Ref<MatchRewardItemUI>>& lines, const Match::GameReward& reward,
                      std::initializer_list<Match::GameReward::Type> types) {
    // All lines are hidden first, because the loop below may not reach the last ones.
    for (auto& line : lines) line->SetActive(false);
    size_t next = 0;
    // A line moves on only if it showed something. With a result of 100, records of 0 and mastery
    // of 50, the second line is tried for records and then takes mastery. Types left over when the
    // lines run out are dropped.
    for (auto type : types)
        if (next < lines.size() && lines[next]->SetRewardItem(reward, type)) ++next;
}

void MatchRewardVersusActionUI::SetReward(const Match::GameReward& reward) {
    using enum Match::GameReward::Type;
    FillLines(pointUIs, reward, {MyClubRankPoint_Result, MyClubRankPoint_WinStreak});
    FillLines(goldUIs, reward, {MyClubReward_Result, MyClubReward_Record, MyClubReward_Mastery, MyClubReward_HotTime});
    pointTotalUI->SetRewardItem(reward, MyClubRankPoint_Remain);
    goldTotalUI->SetRewardItem(reward, MyClubReward_Add);
    unit_Item->ApplyMoney(MoneyType::Gold, reward.GetReward(MyClubReward_Add));
}

void MatchRewardVersusActionUI::SetGrade(MyClub::LadderType type, int points, int rank) {
    MyClub::LadderInfo ladder{type};
    // Takes the rank before the points, the reverse of this method's own order.
    ladder.SetCurrRank(rank, points);
    MyClub::Utility::SetLadderGradeIcon(ladder, image_Grade);
}
