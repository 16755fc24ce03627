#include "club/versus/weeks/SeasonBoxes.h"

#include "club/versus/VersusPrizes.h"
#include "facts/versus/MyClubVersusGradePointTBL.h"
#include "facts/versus/WeeklyResultTables.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(MyClubVersusSeasonRewardSlotUI)
COMPONENT(MyClubVersusSeasonRewardBoxUI)
COMPONENT(VersusGradeBoxUI)
COMPONENT(MyClubVersusSeasonStartBoxUI)
COMPONENT(MyClubVersusSeasonGradeChangeBoxUI)

using MyClub::VersusRankType;

static constexpr int noRank = 931167;

void MyClubVersusSeasonRewardSlotUI::ShowPrize(const ItemUnit* prize) {
    MyClub::Utility::ShowVersusPrize(prize, uiItem, toolTipRc);
    UIUtil::SetActive(text_Fail, !prize);
}

void MyClubVersusSeasonRewardSlotUI::ApplyGrade(const MyClub::VersusSeasonReward& season) {
    auto row = MyClubVersusGradePointTBL::GetDataByPoint(+season.type, season.gradePoint);
    const int grade = row ? row->Grade(season.rank) : 0;
    MyClub::Utility::SetVersusGradeIcon(grade, image_Grade);
    if (row)
        UIUtil::SetText(text_Rank, "-");
    else
        UIUtil::SetText(text_Rank, noRank);
    UIUtil::SetText(text_Point, MyClub::Utility::GetVersusGradeName(grade));
    auto prize = MyClubVersusWeeklyResultGradeTBL::GetData(+season.type, grade);
    ShowPrize(prize ? &prize->item : nullptr);
}

void MyClubVersusSeasonRewardSlotUI::ApplyRank(MyClub::VersusType type, VersusRankType rankType, int rank, int value) {
    constexpr int place = 931165;
    constexpr int points = 931162, wins = 931163, times = 931164;
    const int text = rankType == VersusRankType::Point ? points : rankType == VersusRankType::Succesive ? wins : times;
    if (rank < 1)
        UIUtil::SetText(text_Rank, noRank);
    else
        UIUtil::SetText(text_Rank, place, rank);
    if (value < 1)
        UIUtil::SetText(text_Point, "-");
    else
        UIUtil::SetText(text_Point, text, value);
    auto prize = MyClubVersusWeeklyResultRankTBL::GetData(+type, rankType, rank);
    ShowPrize(prize ? &prize->item : nullptr);
}

void MyClubVersusSeasonRewardBoxUI::Open(const MyClub::VersusSeasonReward& season, Action<> onClickClose) {
    constexpr int depth = 950;
    auto box = MainUI::ActiveUI<MyClubVersusSeasonRewardBoxUI>(
        UI::MyClubVersusSeasonRewardBoxUI, UIResc("MyClubVersus", "MyClubVersusSeasonRewardBoxUI"), depth);
    box->onClickClose = std::move(onClickClose);
    box->Apply(season);
}

void MyClubVersusSeasonRewardBoxUI::Apply(const MyClub::VersusSeasonReward& season) {
    constexpr int action = 929048, highlight = 929049, seasonOver = 931169;
    const bool isAction = season.type == MyClub::VersusType::Action;
    UIUtil::SetText(text_SeasonDesc, seasonOver, AppString::GetString(isAction ? action : highlight), season.seasonIdx);
    uiSlots[0]->ApplyGrade(season);
    uiSlots[+VersusRankType::Point]->ApplyRank(season.type, VersusRankType::Point, season.rank, season.gradePoint);
    uiSlots[+VersusRankType::Succesive]->ApplyRank(season.type, VersusRankType::Succesive, season.succesiveRank,
                                                   season.succesiveCount);
    uiSlots[+VersusRankType::Homerun]->ApplyRank(season.type, VersusRankType::Homerun, season.homerunRank,
                                                 season.homerunCount);
    uiSlots[+VersusRankType::StrikeOut]->ApplyRank(season.type, VersusRankType::StrikeOut, season.strikeOutRank,
                                                   season.strikeOutCount);
}

void MyClubVersusSeasonRewardBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
    onClickClose();
}

bool MyClubVersusSeasonRewardBoxUI::Shuts() {
    OnClickClose();
    return true;
}

void VersusGradeBoxUI::ShowGrade(const MyClub::VersusInfo& ladder, int gradeText) {
    MyClub::Utility::SetVersusGradeIcon(ladder.curRank.grade, image_Grade);
    UIUtil::SetText(text_Grade, gradeText, MyClub::Utility::GetVersusGradeName(ladder));
    AppSound::PlayUISound(UIEffectSound::SceneOpen);
}

void VersusGradeBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}

bool VersusGradeBoxUI::Shuts() {
    OnClickClose();
    return true;
}

void MyClubVersusSeasonStartBoxUI::Open(const MyClub::VersusInfo& ladder) {
    constexpr int depth = 950, grade = 931175, gradeAndPoints = 931176;
    auto box = MainUI::ActiveUI<MyClubVersusSeasonStartBoxUI>(
        UI::MyClubVersusSeasonStartBoxUI, UIResc("MyClubVersus", "MyClubVersusSeasonStartBoxUI"), depth);
    box->ShowGrade(ladder, grade);
    UIUtil::SetText(box->text_GradeDesc, gradeAndPoints, MyClub::Utility::GetVersusGradeName(ladder),
                    ladder.curRank.winPoint);
}

void MyClubVersusSeasonGradeChangeBoxUI::Open(const MyClub::VersusInfo& ladder, int gradeDifference) {
    constexpr int depth = 920, promoted = 931182, demoted = 931181;
    auto box = MainUI::ActiveUI<MyClubVersusSeasonGradeChangeBoxUI>(
        UI::MyClubVersusSeasonGradeChangeBoxUI, UIResc("MyClubVersus", "MyClubVersusSeasonGradeChangeBoxUI"), depth);
    box->ShowGrade(ladder, gradeDifference < 0 ? demoted : promoted);
    UIUtil::SetActive(box->go_Promoted, gradeDifference >= 0);
    UIUtil::SetActive(box->go_Demoted, gradeDifference < 0);
}
