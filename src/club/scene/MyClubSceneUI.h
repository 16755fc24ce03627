#pragma once
#include "runtime/base/Enum.h"
#include "ui/UIManager.h"

class MyClubSubTabUI;

// Holds a screen for each place within the club, made when it is first asked for, and the tabs that some of them share.
class MyClubSceneUI : public UIManager {
public:
    NESTED_ENUM(UIType, Create, MainMenu, TeamManageLineup, TeamManageStorageManage, TeamManageOption, TeamManageStaff,
                TeamDeck, RecruitFAPlayer, AuctionRecruit, AuctionInterest, AuctionBid, AuctionHotIssue, AuctionRegist,
                RecruitTrade, PromoteTraining, PromoteSkill, PromoteReset, PromoteChange, PromoteEnhance, VersusLobby,
                VersusMatchStart, VersusMatchResult, SeasonStart, SeasonLoad, SeasonMatchMain, SeasonMatchQuick,
                SeasonMatchFinish, SeasonMatchResult, SeasonSeriesResult, SeasonResult, SeasonInfo, SeasonRecord,
                SeasonLoading, Max)

    static int GetPath(UIType type);  // the number of its template

    void Init() override;

    template <class T>
    Ref<T> ActiveSubSceneUI(UIType type, bool active = true) {
        auto ui = Active<T>(+type, UIResc(GetPath(type)), contentRoot, false);
        if (ui) ui->SetActive(active);
        return ui;
    }
    void InactiveSubSceneUI(UIType type) { Inactive(+type); }

    Ref<MyClubSubTabUI> subTabUI;

private:
    Ref<SceneObject> contentRoot;

    FIELDS(UIManager, subTabUI, contentRoot)
};
