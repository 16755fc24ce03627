#pragma once
#include "facts/ladder/Ladders.h"
#include "ui/UIBase.h"

class MyClubVersusRecordPlayerUI;
class MyClubVersusRecordTeamUI;
class MyClubVersusRecordTopRankUI;
class MyClubVersusRecordUserRankUI;
class Toggle;

// All records of a ladder: the weekly rankings, the club, its pitchers and batters, and the best players of all clubs.
class MyClubVersusRecordBoxUI : public UIBase {
public:
    NESTED_ENUM(Type, UserRank, Team, Pitcher, Batter, Top5)

    static void Open(const MyClub::LadderInfo& ladder);
    static Ref<MyClubVersusRecordBoxUI> Shown();  // none while it is closed

    void Init() override;
    void OnBackKey() override { OnClickClose(); }

private:
    void ShowTeam();
    void OnChangeTab(Type type);
    void OnClickTab(bool on);
    void OnClickClose();

    std::vector<Ref<Toggle>> toggles;     // by Type
    std::vector<Ref<SceneObject>> pages;  // by Type
    Ref<MyClubVersusRecordTeamUI> uiTeam;
    Ref<MyClubVersusRecordPlayerUI> uiPitcher, uiBatter;
    Ref<MyClubVersusRecordUserRankUI> uiUserRank;
    Ref<MyClubVersusRecordTopRankUI> uiTop5;
    const MyClub::LadderInfo* vsInfo = nullptr;  // the club's, so it outlives the box
    Type tab = Type::UserRank;

    FIELDS(UIBase, toggles, pages, uiTeam, uiPitcher, uiBatter, uiUserRank, uiTop5)
    METHODS(OnClickTab, OnClickClose)
};
