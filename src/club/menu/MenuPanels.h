#pragma once
#include "facts/ladder/LadderType.h"
#include "ui/UIBase.h"

class BusinessEventTagUI;
class Image;
class MyClubManager;
class Roster;
class Slider;
class Text;
class Toggle;
class UnitTeamUI;
struct SeasonSettingDifficult;
namespace Net {
struct MyClubBriefSeasonInfo;
}

// The panels of the club's menu.
namespace MyClub {
class FirstHistory;

class TeamManagePanel : public Component {
public:
    void Set(const MyClubManager& club);

private:
    Ref<UnitTeamUI> unitTeamUI;
    Ref<Text> text_Overall;
    Ref<Image> image_TeamBG;
    Ref<Slider> slider_Overall;

    FIELDS(Component, unitTeamUI, text_Overall, image_TeamBG, slider_Overall)
};

class TrainingPanel : public Component {
public:
    static int CountWaiting(const Roster& roster);  // trainings and upgrades that its cards are ready for
    void Set(const Roster& roster);

private:
    Ref<Image> image_UpArrow;
    Ref<Text> text_Count;

    FIELDS(Component, image_UpArrow, text_Count)
};

class SeasonPanel : public Component {
public:
    static float Progress(const Net::MyClubBriefSeasonInfo& season, int gameCount);  // 0 to 1
    void Set(const Net::MyClubBriefSeasonInfo& season);

private:
    void Describe(const Net::MyClubBriefSeasonInfo& season, const SeasonSettingDifficult& level);

    Ref<SceneObject> case_First, case_Main;
    Ref<Text> text_Title, text_Desc, text_Progress;
    Ref<Image> image_LevelEmblem;
    Ref<Slider> slider_Progress;

    FIELDS(Component, case_First, case_Main, text_Title, text_Desc, text_Progress, image_LevelEmblem, slider_Progress)
};

// A ladder: before the club's first match there, during those that place it, and in the ranked season.
class VersusPanel : public Component {
public:
    void Set(const MyClubManager& club, LadderType type);

private:
    Ref<SceneObject> case_First, case_Main, case_Batch, case_Season;
    Ref<BusinessEventTagUI> ui_EventTag;
    Ref<Text> text_BatchStatus, text_SeasonStatus;
    Ref<Image> image_Grade;

    FIELDS(Component, case_First, case_Main, case_Batch, case_Season, ui_EventTag, text_BatchStatus, text_SeasonStatus,
           image_Grade)
};

// The three ways to new players. It opens on the first that the player may use.
class RecruitPanel : public Component {
public:
    void Set(MyClubManager& club);

private:
    static std::string WhyLocked();
    void OnTab(bool on);

    std::vector<Ref<Toggle>> button_Tabs;  // auction, scouting, trade
    std::vector<Ref<SceneObject>> group_Pages;
    Ref<SceneObject> tab_Lock, go_Open;
    Ref<FirstHistory> regist, bid;
    Ref<Text> text_LockDesc, text_ScoutDesc;

    FIELDS(Component, button_Tabs, group_Pages, tab_Lock, go_Open, regist, bid, text_LockDesc, text_ScoutDesc)
    METHODS(OnTab)
};
}  // namespace MyClub
