#include "club/ladder/lobby/MyClubVersusMatchMakingUI.h"

#include "facts/ladder/Ladders.h"
#include "facts/ladder/MyClubVersusGradePointTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Ladders.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(MyClubVersusMatchMakingUI)
COMPONENT(MyClubVersusMatchMakingItemUI)
POPUP(MyClubVersusMatchMakingUI, 95, Popup::Page, 920, UIResc("MyClubVersus", "MyClubVersusMatchMakingUI"))

void MyClubVersusMatchMakingUI::Open(Action<> onClickCancel, const MyClub::LadderInfo& ladder) {
    auto box = MainUI::Open<MyClubVersusMatchMakingUI>(UI::MyClubVersusMatchMakingUI);
    if (!box) return;
    box->onClickCancel = std::move(onClickCancel);
    box->Apply(ladder);
}

void MyClubVersusMatchMakingUI::Close() {
    if (auto box = MainUI::GetUI<MyClubVersusMatchMakingUI>(UI::MyClubVersusMatchMakingUI)) box->Closed();
}

// Only another player can be met on the action ladder, so that search may take long.
void MyClubVersusMatchMakingUI::Apply(const MyClub::LadderInfo& ladder) {
    MyClub::Utility::SetLadderGradeIcon(ladder.curRank.grade, img_MyGrade);
    UIUtil::SetText(txt_MyGrade, Texts::youPlayAs, MyClub::Utility::GetLadderGradeName(ladder));
    UIUtil::SetText(txt_Note, ladder.isAction() ? Texts::ladderNeedsPlayers : Texts::ladderLooksForClub);
    AddDot();
    AppSound::PlayUISound(UIEffectSound::MatchingSearch);
}

void MyClubVersusMatchMakingUI::AddDot() {
    constexpr int dots = 3;
    constexpr float seconds = 0.5f;
    std::string text = AppString::GetString(Texts::searching);
    animationTime = (animationTime + 1) % dots;
    for (int i = 0; i < animationTime; ++i) text += AppString::GetString(Texts::searchDot);
    UIUtil::SetText(txt_Matching, text);
    CancelCall(&MyClubVersusMatchMakingUI::AddDot);
    CallLater(&MyClubVersusMatchMakingUI::AddDot, seconds);
}

void MyClubVersusMatchMakingUI::OnClickCancel() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    onClickCancel();
    Closed();
}

void MyClubVersusMatchMakingUI::Closed() {
    CancelCall(&MyClubVersusMatchMakingUI::AddDot);
    AppSound::StopUISound(UIEffectSound::MatchingSearch);
    SetActive(false);
}

void MyClubVersusMatchMakingItemUI::Apply(const MyClub::LadderInfo& ladder, int gradePointTID) {
    auto row = MyClubVersusGradePointTBL::GetData(gradePointTID);
    if (!row) return;
    const int grade = row->Grade(ladder.curRank.rank);
    UIUtil::SetText(txt_Grade, MyClub::Utility::GetLadderGradeName(grade));
    MyClub::Utility::SetLadderGradeIcon(grade, img_Grade);
    Refresh(false, grade == ladder.curRank.grade);
}

void MyClubVersusMatchMakingItemUI::Refresh(bool isActive, bool isMyGrade) {
    UIUtil::SetActive(go_ActiveGroup, isActive);
    UIUtil::SetActive(go_MyGrade, isMyGrade);
}
