#pragma once
#include "ui/controls/PageTrigger.h"

class Text;
class UserInfoPlayBoardRecordUI;

// The results of an account in each mode of the game. They are asked for when the page is seen for the first time.
class UserInfoPlayBoardUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Init() override { modes->Init(); }
    void Clear() override { isValid = false; }
    void Apply() override;

private:
    Ref<PageTrigger> modes;
    bool isValid = false;

    FIELDS(PageUnit, modes)
};

// Its quick matches: against the computer, anybody, friends.
class UserInfoPlayBoardQuickMatchUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Apply() override;

private:
    std::vector<Ref<UserInfoPlayBoardRecordUI>> records;

    FIELDS(PageUnit, records)
};

// Its club: the season, and both ladders.
class UserInfoPlayBoardMyClubUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Apply() override;

private:
    void ApplySeason();

    Ref<SceneObject> goMyClubInfo;
    Ref<Text> txtTeamOverall, txtEmptyClub;
    Ref<UserInfoPlayBoardRecordUI> actionUI, highlightUI, seasonUI;

    FIELDS(PageUnit, goMyClubInfo, txtTeamOverall, txtEmptyClub, actionUI, highlightUI, seasonUI)
};
