#include "club/ladder/weeks/SeasonBoxes.h"

#include "club/ladder/LadderRewards.h"
#include "facts/ladder/MyClubVersusGradePointTBL.h"
#include "facts/ladder/WeeklyResultTables.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Ladders.h"
#include "texts/LobbyPanels.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(MyClubVersusSeasonRewardSlotUI)
COMPONENT(MyClubVersusSeasonRewardBoxUI)
COMPONENT(LadderGradeBoxUI)
COMPONENT(MyClubVersusSeasonStartBoxUI)
COMPONENT(MyClubVersusSeasonGradeChangeBoxUI)
POPUP(MyClubVersusSeasonRewardBoxUI, 61, Popup::Page, 950, UIResc("MyClubVersus", "MyClubVersusSeasonRewardBoxUI"))
POPUP(MyClubVersusSeasonStartBoxUI, 62, Popup::Page, 950, UIResc("MyClubVersus", "MyClubVersusSeasonStartBoxUI"))
POPUP(MyClubVersusSeasonGradeChangeBoxUI, 98, Popup::Page, 920,
      UIResc("MyClubVersus", "MyClubVersusSeasonGradeChangeBoxUI"))

using MyClub::LadderRankType;

void MyClubVersusSeasonRewardSlotUI::ShowPrize(const ItemUnit* prize) {
    MyClub::Utility::ShowLadderReward(prize, uiItem, toolTipRc);
    UIUtil::SetActive(text_Fail, !prize);
}

void MyClubVersusSeasonRewardSlotUI::ApplyGrade(const MyClub::LadderSeasonReward& season) {
    auto row = MyClubVersusGradePointTBL::GetDataByPoint(+season.type, season.gradePoint);
    const int grade = row ? row->Grade(season.rank) : 0;
    MyClub::Utility::SetLadderGradeIcon(grade, image_Grade);
    if (row)
        UIUtil::SetText(text_Rank, "-");
    else
        UIUtil::SetText(text_Rank, Texts::noRank);
    UIUtil::SetText(text_Point, MyClub::Utility::GetLadderGradeName(grade));
    auto prize = MyClubVersusWeeklyResultGradeTBL::GetData(+season.type, grade);
    ShowPrize(prize ? &prize->item : nullptr);
}

void MyClubVersusSeasonRewardSlotUI::ApplyRank(MyClub::LadderType type, LadderRankType rankType, int rank, int value) {
    const int text = rankType == LadderRankType::Point        ? Texts::weeksPoints
                     : rankType == LadderRankType::Successive ? Texts::weeksWinsInARow
                                                              : Texts::weeksCount;
    if (rank < 1)
        UIUtil::SetText(text_Rank, Texts::noRank);
    else
        UIUtil::SetText(text_Rank, Texts::placeWithCommas, rank);
    if (value < 1)
        UIUtil::SetText(text_Point, "-");
    else
        UIUtil::SetText(text_Point, text, value);
    auto prize = MyClubVersusWeeklyResultRankTBL::GetData(+type, rankType, rank);
    ShowPrize(prize ? &prize->item : nullptr);
}

void MyClubVersusSeasonRewardBoxUI::Open(const MyClub::LadderSeasonReward& season, Action<> onClickClose) {
    auto box = MainUI::Open<MyClubVersusSeasonRewardBoxUI>(UI::MyClubVersusSeasonRewardBoxUI);
    box->onClickClose = std::move(onClickClose);
    box->Apply(season);
}

void MyClubVersusSeasonRewardBoxUI::Apply(const MyClub::LadderSeasonReward& season) {
    const bool isAction = season.type == MyClub::LadderType::Action;
    UIUtil::SetText(text_SeasonDesc, Texts::ladderAndSeason,
                    AppString::GetString(isAction ? Texts::ladderAction : Texts::ladderHighlight), season.seasonIdx);
    uiSlots[0]->ApplyGrade(season);
    uiSlots[+LadderRankType::Point]->ApplyRank(season.type, LadderRankType::Point, season.rank, season.gradePoint);
    uiSlots[+LadderRankType::Successive]->ApplyRank(season.type, LadderRankType::Successive, season.successiveRank,
                                                    season.successiveCount);
    uiSlots[+LadderRankType::Homerun]->ApplyRank(season.type, LadderRankType::Homerun, season.homerunRank,
                                                 season.homerunCount);
    uiSlots[+LadderRankType::StrikeOut]->ApplyRank(season.type, LadderRankType::StrikeOut, season.strikeOutRank,
                                                   season.strikeOutCount);
}

void MyClubVersusSeasonRewardBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
    onClickClose();
}

void LadderGradeBoxUI::ShowGrade(const MyClub::LadderInfo& ladder, int gradeText) {
    MyClub::Utility::SetLadderGradeIcon(ladder.curRank.grade, image_Grade);
    UIUtil::SetText(text_Grade, gradeText, MyClub::Utility::GetLadderGradeName(ladder));
    AppSound::PlayUISound(UIEffectSound::SceneOpen);
}

void LadderGradeBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}

void MyClubVersusSeasonStartBoxUI::Open(const MyClub::LadderInfo& ladder) {
    auto box = MainUI::Open<MyClubVersusSeasonStartBoxUI>(UI::MyClubVersusSeasonStartBoxUI);
    box->ShowGrade(ladder, Texts::divisionOfWeek);
    UIUtil::SetText(box->text_GradeDesc, Texts::weekBeginsAs, MyClub::Utility::GetLadderGradeName(ladder),
                    ladder.curRank.winPoint);
}

void MyClubVersusSeasonGradeChangeBoxUI::Open(const MyClub::LadderInfo& ladder, int gradeDifference) {
    auto box = MainUI::Open<MyClubVersusSeasonGradeChangeBoxUI>(UI::MyClubVersusSeasonGradeChangeBoxUI);
    box->ShowGrade(ladder, gradeDifference < 0 ? Texts::downTo : Texts::risenTo);
    UIUtil::SetActive(box->go_Promoted, gradeDifference >= 0);
    UIUtil::SetActive(box->go_Demoted, gradeDifference < 0);
}
