#include "club/scene/MyClubScene.h"
#include "club/season/flow/SeasonFlow.h"
#include "club/season/start/MyClubSeasonStartSceneUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "protocol/season/SeasonInfo.h"
#include "ui/topbar/MainTopUI.h"

using MyClub::Utility::seasonMgr;

// For a club without a season. Its screen shows once it is known how he has fared at each level.
class MyClubSeasonStartScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    void Refresh() override;
    bool Back() override {
        scene.ChangeSubScene(Type::MainMenu);
        return true;
    }
};

SUB_SCENE(SeasonStart, MyClubSeasonStartScene)

void MyClubSeasonStartScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(MyClub::Season::SeasonTitle);
    if (seasonMgr().loadState == SeasonLoadState::PlayInfo)
        Net::GProtocol::OnSend_R_SEASON_PLAY_INFO();
    else
        Refresh();
}

void MyClubSeasonStartScene::Refresh() {
    if (seasonMgr().isCreate()) return scene.ChangeSubScene(Type::SeasonLoad);  // the menu hadn't heard of it yet
    auto screen = sceneUI().ActiveSubSceneUI<MyClubSeasonStartSceneUI>(MyClubSceneUI::UIType::SeasonStart);
    screen->onSeasonStart = [](int level) { Net::GProtocol::OnSend_R_SEASON_START(level, myClubMgr().teamTID); };
    screen->Apply();
}
