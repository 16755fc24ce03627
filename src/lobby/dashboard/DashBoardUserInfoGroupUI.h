#pragma once
#include "lobby/dashboard/DashBoardContentUI.h"

class DashBoardUserBaseInfoUI;
class UserSimpleRecordAchievementPageUI;
class UserSimpleRecordChallengePageUI;
class UserSimpleRecordChampionshipPageUI;
class UserSimpleRecordMyClubPageUI;

// Who an account is, and its short records.
class DashBoardUserInfoGroupUI : public DashBoardContentUI {
public:
    void Apply() override;

private:
    Ref<DashBoardUserBaseInfoUI> userBaseUI;
    Ref<UserSimpleRecordMyClubPageUI> myClubUI;
    Ref<UserSimpleRecordChallengePageUI> challengeUI;
    Ref<UserSimpleRecordChampionshipPageUI> champUI;
    Ref<UserSimpleRecordAchievementPageUI> achivementUI;

    FIELDS(DashBoardContentUI, userBaseUI, myClubUI, challengeUI, champUI, achivementUI)
};
