#pragma once
#include "foundation/scenes/TSceneManager.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Bind.h"

class MyClubManager;
class MyClubScene;
class MyClubSceneUI;

ENUM(MyClubSubSceneType, None, Load, Create, MainMenu, TeamManageLineup, TeamManageStorageManage, TeamManageOption,
     TeamManageStaff, TeamManageCollection, RecruitFAPlayer, AuctionRecruit, AuctionInterest, AuctionBid,
     AuctionHotIssue, AuctionRegist, RecruitTrade, PromoteEnhance, PromoteTraining, PromoteSkill, PromoteChange,
     PromoteReset, VersusHighlight, VersusAction, VersusMatchStart, VersusMatchResult, SeasonStart, SeasonLoad,
     SeasonMatchMain, SeasonMatchFinish, SeasonMatchResult, SeasonMatchQuick, SeasonMatchSimul, SeasonSeriesResult,
     SeasonFinish, SeasonResult, SeasonInfo, SeasonRecord, Max)

// One place within the club. It lives as long as the club's scene, and its own file makes it known:
//
//     SUB_SCENE(TeamManageStaff, TeamManageStaffScene)
//
//     void TeamManageStaffScene::Enter() {
//         MyClubSubScene::Enter();
//         MainTopUI::Active(title);
//         subSceneUI = sceneUI().ActiveSubSceneUI<TeamManageStaffSceneUI>(MyClubSceneUI::UIType::TeamManageStaff);
//     }
//
// The scene hides the screens when the player goes on, and shows the tabs of team management and training.
class MyClubSubScene : public TSceneManager<MyClubSubSceneType>::IScene, public Lives {
public:
    using Type = MyClubSubSceneType;
    using Maker = std::shared_ptr<MyClubSubScene> (*)(MyClubScene& scene, Type type);

    MyClubSubScene(MyClubScene& scene, Type sceneType) : sceneType(sceneType), scene(scene) {}

    static bool Register(Type type, Maker make);
    static std::shared_ptr<MyClubSubScene> Make(MyClubScene& scene, Type type);  // none when it isn't known
    static int SceneNoOf(Type type);  // the number that AppMove and the locks have for it; 0 when it has none
    static void MarkNewCardsSeen();   // on leaving a place that lists the club's cards

    bool isRootScene() const override { return false; }
    bool isBackScene() const override;
    int sceneNo() const { return SceneNoOf(sceneType); }

    void Enter() override;
    virtual bool Back() { return false; }  // the back key: true when it was for this one
    virtual void Refresh() {}              // the service has changed what it shows

    const Type sceneType;

protected:
    MyClubSceneUI& sceneUI() const;
    static MyClubManager& myClubMgr();

    MyClubScene& scene;
};

#define SUB_SCENE(Name, Class)                                                                                   \
    static const bool knownSubScene##Name =                                                                      \
        MyClubSubScene::Register(MyClubSubScene::Type::Name, [](MyClubScene& scene, MyClubSubScene::Type type) { \
            return std::shared_ptr<MyClubSubScene>(std::make_shared<Class>(scene, type));                        \
        });
