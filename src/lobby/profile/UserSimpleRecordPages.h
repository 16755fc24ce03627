#pragma once
#include "club/versus/Versus.h"
#include "ui/controls/PageTrigger.h"

class DiamondGaugeUI;
class Text;
class UserInfoSimpleRecordListItemUI;

// The short record of an account with its club: the team, and where it stands on both ladders.
class UserSimpleRecordMyClubPageUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Apply() override;

private:
    void ApplyClub();

    Ref<UserInfoSimpleRecordListItemUI> myClubUI, actionUI, highlight;

    FIELDS(PageUnit, myClubUI, actionUI, highlight)
};

// In the last official championship.
class UserSimpleRecordChampionshipPageUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Apply() override;

private:
    Ref<UserInfoSimpleRecordListItemUI> recordUI;
    Ref<SceneObject> emptyUI;

    FIELDS(PageUnit, recordUI, emptyUI)
};

// Of its achievements.
class UserSimpleRecordAchievementPageUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Apply() override;

private:
    Ref<Text> text_CurrValue;
    Ref<DiamondGaugeUI> gauge;  // of all there are

    FIELDS(PageUnit, text_CurrValue, gauge)
};
