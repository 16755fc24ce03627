// The two places where a season is only read.
#include "club/scene/MyClubSceneUI.h"
#include "club/scene/MyClubSubScene.h"
#include "club/season/boards/MyClubSeasonInfoSceneUI.h"
#include "club/season/boards/MyClubSeasonRecordSceneUI.h"
#include "texts/SeasonBoards.h"
#include "ui/topbar/MainTopUI.h"

class MyClubSeasonInfoScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override {
        MyClubSubScene::Enter();
        MainTopUI::Active(Texts::titleLeague);
        sceneUI().ActiveSubSceneUI<MyClubSeasonInfoSceneUI>(MyClubSceneUI::UIType::SeasonInfo)->Apply();
    }
};

class MyClubSeasonRecordScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override {
        MyClubSubScene::Enter();
        MainTopUI::Active(Texts::titleRecords);
        sceneUI().ActiveSubSceneUI<MyClubSeasonRecordSceneUI>(MyClubSceneUI::UIType::SeasonRecord)->Apply();
    }
};

SUB_SCENE(SeasonInfo, MyClubSeasonInfoScene)
SUB_SCENE(SeasonRecord, MyClubSeasonRecordScene)
