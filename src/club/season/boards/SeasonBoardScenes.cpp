// The two places where a season is only read.
#include "club/scene/MyClubSceneUI.h"
#include "club/scene/MyClubSubScene.h"
#include "club/season/boards/MyClubSeasonInfoSceneUI.h"
#include "club/season/boards/MyClubSeasonRecordSceneUI.h"
#include "ui/topbar/MainTopUI.h"

class MyClubSeasonInfoScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override {
        constexpr int titleLeague = 932031;
        MyClubSubScene::Enter();
        MainTopUI::Active(titleLeague);
        sceneUI().ActiveSubSceneUI<MyClubSeasonInfoSceneUI>(MyClubSceneUI::UIType::SeasonInfo)->Apply();
    }
};

class MyClubSeasonRecordScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override {
        constexpr int titleRecords = 939038;
        MyClubSubScene::Enter();
        MainTopUI::Active(titleRecords);
        sceneUI().ActiveSubSceneUI<MyClubSeasonRecordSceneUI>(MyClubSceneUI::UIType::SeasonRecord)->Apply();
    }
};

SUB_SCENE(SeasonInfo, MyClubSeasonInfoScene)
SUB_SCENE(SeasonRecord, MyClubSeasonRecordScene)
