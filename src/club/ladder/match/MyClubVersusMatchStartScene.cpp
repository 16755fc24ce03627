#include "club/ladder/match/LadderMatchFlow.h"
#include "club/ladder/match/MyClubVersusMatchStartSceneUI.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/MyClubManager.h"
#include "match/scene/LeavingMatch.h"
#include "protocol/club/LadderMatches.h"
#include "texts/QuickMatch.h"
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
        ui->Apply(*myClubMgr().ladders.matchDataMgr, match(), Bind(this, &MyClubVersusMatchStartScene::OnMatchStart));
        MainTopUI::Hide();
    }

    void Exit() override { sceneUI().InactiveSubSceneUI(MyClubSceneUI::UIType::VersusMatchStart); }

    bool Back() override {
        MessageBoxUI::Open(MsgType::Ok, Texts::matchBeginsNoWayBack);
        return true;
    }

    // Of a placement match the service doesn't know yet.
    bool MayClose() override {
        return match().isPlacementMatch || LeavingMatch::MayClose(*myClubMgr().ladders.matchDataMgr);
    }

private:
    static const MyClub::LadderMatchInfo& match() { return MyClub::LadderOfMatch().matchInfo; }

    void OnMatchStart() {
        if (match().isPlacementMatch)
            Net::GProtocol::OnSend_R_VERSUS_PLACEMENT_MATCH_START(match().ladderType);
        else
            MyClub::PlayLadderMatch();
    }
};

SUB_SCENE(VersusMatchStart, MyClubVersusMatchStartScene)
}  // namespace
