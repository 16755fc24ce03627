#include "club/scene/MyClubScene.h"
#include "club/versus/match/MyClubVersusMatchStartSceneUI.h"
#include "club/versus/match/VersusMatchFlow.h"
#include "facts/club/MyClubManager.h"
#include "protocol/club/LadderMatches.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

namespace {
// Both clubs, before their match on a ladder is loaded. There is no way back.
class MyClubVersusMatchStartScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override {
        MyClubSubScene::Enter();
        auto ui = sceneUI().ActiveSubSceneUI<MyClubVersusMatchStartSceneUI>(MyClubSceneUI::UIType::VersusMatchStart);
        ui->Apply(*myClubMgr().versus.matchDataMgr, match(), Bind(this, &MyClubVersusMatchStartScene::OnMatchStart));
        MainTopUI::Hide();
    }

    void Exit() override { sceneUI().InactiveSubSceneUI(MyClubSceneUI::UIType::VersusMatchStart); }

    bool Back() override {
        constexpr int noWayBack = 992019;
        MessageBoxUI::Open(MsgType::Ok, noWayBack);
        return true;
    }

private:
    static const MyClub::VersusMatchInfo& match() { return MyClub::LadderOfMatch().matchInfo; }

    void OnMatchStart() {
        if (match().isPlacementMatch)
            Net::GProtocol::OnSend_R_VERSUS_PLACEMENT_MATCH_START(match().versusType);
        else
            MyClub::PlayVersusMatch();
    }
};

SUB_SCENE(VersusMatchStart, MyClubVersusMatchStartScene)
}  // namespace
