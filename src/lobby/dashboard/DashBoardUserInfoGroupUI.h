#pragma once
#include "lobby/dashboard/DashBoardContentUI.h"
#include "lobby/panels/MainMenuPanelUI.h"

class DashBoardGoalsUI;
class DashBoardUserBaseInfoUI;
class UserSimpleRecordAchievementPageUI;
class UserSimpleRecordChallengePageUI;
class UserSimpleRecordChampionshipPageUI;
class UserSimpleRecordMyClubPageUI;

// Who the account is, and its short record in each mode.
class DashBoardUserInfoGroupUI : public DashBoardContentUI {
public:
    void Init() override;
    void Apply() override;

private:
    Ref<DashBoardUserBaseInfoUI> userBaseUI;
    Ref<UserSimpleRecordMyClubPageUI> overviewClubUI, myClubUI;  // on the first page too
    Ref<UserSimpleRecordChallengePageUI> challengeUI;
    Ref<UserSimpleRecordChampionshipPageUI> champUI;
    Ref<UserSimpleRecordAchievementPageUI> achivementUI;
    Ref<MainMenuPanelUI::ChallengePanel> todayRankerUI;
    std::vector<Ref<DashBoardGoalsUI>> goalsUI;

    FIELDS(DashBoardContentUI, userBaseUI, overviewClubUI, myClubUI, challengeUI, champUI, achivementUI, todayRankerUI,
           goalsUI)
};
