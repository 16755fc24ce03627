#include "cardviews/lineup/LineupBoxUI.h"
#include "club/creation/MyClubCreateSceneUI.h"
#include "club/scene/MyClubScene.h"
#include "facts/match/RosterFactory.h"
#include "foundation/AppString.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Club.h"
#include "protocol/packets/LineupPackets.h"
#include "texts/AppStringTBL.h"
#include "texts/Club.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

// A player without a club founds one.
class MyClubCreateScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    void Exit() override { MainTopUI::Hide(); }
    void OnFounded() { scene.ChangeSubScene(Type::Load); }

private:
    static void OnSelectTeam(int teamGroupTID) { Net::GProtocol::OnSend_R_MYCLUB_CREATE(teamGroupTID); }
    static void OnLineupView(int teamTID);

    Ref<MyClubCreateSceneUI> screen;
};

SUB_SCENE(Create, MyClubCreateScene)

void MyClubCreateScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(Texts::foundAClub, [] { AppScene::Load(SceneType::MainMenuScene); });
    screen = sceneUI().ActiveSubSceneUI<MyClubCreateSceneUI>(MyClubSceneUI::UIType::Create);
    screen->onClickConfirm = OnSelectTeam;
    screen->onViewLineup = OnLineupView;
    screen->Apply();
}

void MyClubCreateScene::OnLineupView(int teamTID) {
    auto info = MakeShared<LineupBoxUI::SetInfo>();
    info->teamTID = teamTID;
    info->teamRoster = RosterFactory::BuildRoster_MyClubSelectTeam(teamTID);
    info->isSeconds = false;
    auto& lineup = *info->manageInfo;
    lineup.isViewMode = lineup.isDetailBoxTab = info->formationInfo->isDetailBoxTab = true;
    lineup.isStorageTab = lineup.isInventoryTab = lineup.isTeamDeckTab = false;
    lineup.top = LineupUI::Top::OVR;
    if (info->teamRoster) LineupBoxUI::Open(info);
}

RECEIVE(A_MYCLUB_CREATE) {
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_CREATE(packet);
    if (!result.isOK() || result.server() != 0)
        MessageBoxUI::Open({.msg = result.GetMessage(), .title = AppString::GetString(Texts::sorry)});
    else if (auto founding = MyClubScene::Current<MyClubCreateScene>())
        founding->OnFounded();
    return result;
}
