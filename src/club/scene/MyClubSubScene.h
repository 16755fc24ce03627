#pragma once
#include "ui/scenes/ModeSubScene.h"

class MyClubManager;
class MyClubScene;
class MyClubSceneUI;

ENUM(MyClubSubSceneType, None, Load, Create, MainMenu, TeamManageLineup, TeamManageStorageManage, TeamManageOption,
     TeamManageStaff, TeamManageCollection, RecruitFAPlayer, AuctionRecruit, AuctionInterest, AuctionBid,
     AuctionHotIssue, AuctionRegist, RecruitTrade, PromoteEnhance, PromoteTraining, PromoteSkill, PromoteChange,
     PromoteReset, VersusHighlight, VersusAction, VersusMatchStart, VersusMatchResult, SeasonStart, SeasonLoad,
     SeasonMatchMain, SeasonMatchFinish, SeasonMatchResult, SeasonMatchQuick, SeasonMatchSimul, SeasonSeriesResult,
     SeasonFinish, SeasonResult, SeasonInfo, SeasonRecord, Max)

// One place within the club. The scene shows the tabs that some of them share.
class MyClubSubScene : public ModeSubScene<MyClubScene, MyClubSubSceneType> {
public:
    using ModeSubScene::ModeSubScene;

    static int SceneNoOf(Type type);  // the number that AppMove and the locks have for it; 0 when it has none
    static void MarkNewCardsSeen();   // on leaving a place that lists the club's cards

    bool isBackScene() const override;
    int sceneNo() const { return SceneNoOf(sceneType); }

    void Enter() override;
    virtual void Refresh() {}  // the service has changed what it shows

protected:
    MyClubSceneUI& sceneUI() const;
    static MyClubManager& myClubMgr();
};
