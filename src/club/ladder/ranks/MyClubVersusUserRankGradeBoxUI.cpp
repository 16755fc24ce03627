#include "club/ladder/ranks/MyClubVersusUserRankGradeBoxUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "club/ladder/LadderRewards.h"
#include "club/ladder/ranks/RankRows.h"
#include "facts/club/MyClubManager.h"
#include "facts/ladder/WeeklyResultTables.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "protocol/club/LadderRecords.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Layout.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Text.h"
#include "texts/Ladders.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(MyClubVersusUserRankGradeBoxUI)
POPUP(MyClubVersusUserRankGradeBoxUI, 96, Popup::Page, 920, UIResc(10056))

using namespace Net::GProtocol;
using Manage::Utility::GetMoneyText;
using MyClub::LadderRankType;

void MyClubVersusUserRankGradeBoxUI::Open(MyClub::LadderInfo& ladder, Page page, const MyClub::LadderUserRank& best) {
    auto box = MainUI::Open<MyClubVersusUserRankGradeBoxUI>(UI::MyClubVersusUserRankGradeBoxUI);
    box->ladderInfo = &ladder;
    box->best = best;
    box->TurnTo(page);
    box->Refresh();
}

void MyClubVersusUserRankGradeBoxUI::OpenMyRank(MyClub::LadderInfo& ladder, const MyClub::LadderUserRank& best) {
    Open(ladder, Page::Near, best);
}
void MyClubVersusUserRankGradeBoxUI::OpenGrade(MyClub::LadderInfo& ladder) { Open(ladder, Page::Grades, {}); }

void MyClubVersusUserRankGradeBoxUI::Init() {
    Follow(this, &MyClubVersusUserRankGradeBoxUI::Refresh, MyClubManager::changed);
}

void MyClubVersusUserRankGradeBoxUI::TurnTo(Page next) {
    page = next;
    hasTurned = true;
}

void MyClubVersusUserRankGradeBoxUI::Refresh() {
    tab_Grade->SetOn(page == Page::Grades);
    tab_Rank->SetOn(page != Page::Grades);
    button_Top->SetOn(page == Page::Top);
    button_My->SetOn(page == Page::Near);
    UIUtil::SetActive(uiGrade, page == Page::Grades);
    UIUtil::SetActive(uiRank, page != Page::Grades);
    UIUtil::SetActive(go_Pages, page == Page::Top);
    ShowOwn();
    switch (page) {
        case Page::Top: ShowTop(); break;
        case Page::Near: ShowNear(); break;
        case Page::Grades: ShowGrades(); break;
    }
    hasTurned = false;
}

void MyClubVersusUserRankGradeBoxUI::ShowOwn() {
    const auto& own = ladderInfo->curRank;
    const int type = +ladderInfo->type;
    const bool isGrade = page == Page::Grades;
    const bool isPlacement = DataCenter::Inst::myClubMgr->placementMatchRec.IsPlacement(ladderInfo->type);
    UIUtil::SetActive(go_Placement, isPlacement);
    UIUtil::SetActive(go_Info, !isPlacement);
    if (isPlacement) return;
    UIUtil::SetText(label_Title, isGrade ? Texts::yourDivision : Texts::yourRank);
    UIUtil::SetText(label_Title_Value, isGrade ? Texts::pointsOfDivision : Texts::rankAndDivision);
    if (isGrade)
        UIUtil::SetText(label_Value, Texts::countOfPoints, GetMoneyText(own.winPoint));
    else if (own.rank > 0)
        UIUtil::SetText(label_Value, Texts::placeOnLadder, GetMoneyText(own.rank));
    else
        UIUtil::SetText(label_Value, Texts::noRank);
    UIUtil::SetText(label_Grade, MyClub::Utility::GetLadderGradeName(*ladderInfo));
    MyClub::Utility::SetLadderGradeIcon(own.grade, sprite_Grade);

    const ItemUnit* prize = nullptr;
    if (auto row = MyClubVersusWeeklyResultGradeTBL::GetData(type, own.grade); row && isGrade) prize = &row->item;
    if (auto row = MyClubVersusWeeklyResultRankTBL::GetData(type, LadderRankType::Point, own.rank); row && !isGrade)
        prize = &row->item;
    MyClub::Utility::ShowLadderReward(prize, uiReward, toolTipRc);
    UIUtil::SetActive(go_RewardEmtpy, !prize);
}

void MyClubVersusUserRankGradeBoxUI::ShowTop() {
    ShowRanks(best.users);
    UIUtil::SetText(label_Page, "{0} / {1}", std::max(best.page, 1), std::max(best.lastPage, 1));
    UIUtil::SetButtonEnabled(button_Prev, best.page > 1);
    UIUtil::SetButtonEnabled(button_Next, best.page < best.lastPage);
}

void MyClubVersusUserRankGradeBoxUI::ShowNear() {
    std::vector<MyClub::LadderUserRank::User> users;
    for (auto& unit : DataCenter::Inst::myClubMgr->ladderNearRecord.lstRecordUnits)
        users.push_back({unit.gameIndex, unit.ladderRank, unit.accountName, unit.emblemTID, unit.ladderPoint});
    ShowRanks(users);
}

void MyClubVersusUserRankGradeBoxUI::ShowRanks(const std::vector<MyClub::LadderUserRank::User>& users) {
    UIUtil::SetActive(case_Empty, users.empty() && page == Page::Top);
    UIUtil::SetActive(case_NoRank, users.empty() && page == Page::Near);
    UIUtil::SetText(label_Note, Texts::paidRanks,
                    MyClubVersusWeeklyResultRankTBL::GetMaxRank(+ladderInfo->type, LadderRankType::Point));
    Ref<SceneObject> ownRow;
    scroll_Rank->RemoveAll();
    for (int index = 0; auto& user : users) {
        auto row = scroll_Rank->AddItem<MyClubVersusUserRankListItemUI>();
        row->Apply(index++, ladderInfo->type, LadderRankType::Point, user);
        if (user.userKey == UserInfo::Inst().accountID()) ownRow = &row->object();
    }
    if (!hasTurned) return;
    Layout::UpdateNow(*scroll_Rank->content());
    scroll_Rank->ResetPosition();
    if (page == Page::Near && ownRow) scroll_Rank->scrollRect()->ShowChild(*ownRow->rect());
}

// The best grade stands at the top.
void MyClubVersusUserRankGradeBoxUI::ShowGrades() {
    auto prizes = MyClubVersusWeeklyResultGradeTBL::GetDatas(+ladderInfo->type);
    scroll_Grade->RemoveAll();
    int index = 0;
    for (size_t i = prizes.size(); i-- > 0; ++index)
        scroll_Grade->AddItem<MyClubVersusGradeListItemUI>()->Apply_Grade(
            index, prizes[i].grade == ladderInfo->curRank.grade, prizes[i]);
    if (hasTurned) scroll_Grade->ResetPosition();
}

// A tab that the box turned on itself asks for nothing. What he asks for is seen once it has come.
void MyClubVersusUserRankGradeBoxUI::OnTabRank(bool on) {
    if (on && page == Page::Grades) AskForPage(1);
}
void MyClubVersusUserRankGradeBoxUI::OnTabGrade(bool on) {
    if (!on || page == Page::Grades) return;
    TurnTo(Page::Grades);
    Refresh();
}
// The page that he has turned to is still there.
void MyClubVersusUserRankGradeBoxUI::OnTabTop(bool on) {
    if (!on || page != Page::Near) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    TurnTo(Page::Top);
    Refresh();
}
void MyClubVersusUserRankGradeBoxUI::OnTabMy(bool on) {
    if (!on || page != Page::Top) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    TurnTo(Page::Near);
    OnSend_R_VERSUS_USER_MY_RANK(LadderRankType::Point, ladderInfo->type);
}

void MyClubVersusUserRankGradeBoxUI::OnClickStep(int step) { AskForPage(best.page + step); }

void MyClubVersusUserRankGradeBoxUI::AskForPage(int number) {
    AppSound::PlayUISound(UIEffectSound::Select);
    TurnTo(Page::Top);
    AskForBest(this, LadderRankType::Point, ladderInfo->type, number, [this](auto& told) {
        best = told;
        Refresh();
    });
}

void MyClubVersusUserRankGradeBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
