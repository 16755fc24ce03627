#include "club/scene/MyClubLoadScene.h"

#include "club/scene/MyClubScene.h"
#include "facts/club/MyClubManager.h"
#include "facts/locks/ContentsLock.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Club.h"
#include "protocol/missions/Missions.h"
#include "protocol/packets/LineupPackets.h"
#include "protocol/season/SeasonInfo.h"

SUB_SCENE(Load, MyClubLoadScene)

void MyClubLoadScene::Enter() {
    MyClubSubScene::Enter();
    if (myClubMgr().isCreate())
        NextLoad();
    else
        scene.ChangeSubScene(Type::Create, true);
}

void MyClubLoadScene::NextLoad() {
    if (myClubMgr().loadState == MyClub::LoadState::MyClubInfo) {
        Net::GProtocol::OnSend_R_MYCLUB_INFO();
        return;
    }
    if (myClubMgr().loadState == MyClub::LoadState::SeasonInfo && !ContentsLock::IsLock(SceneNoOf(Type::SeasonLoad)) &&
        MyClub::Utility::seasonMgr().loadState == SeasonLoadState::PlayInfo) {
        Net::GProtocol::OnSend_R_SEASON_PLAY_INFO();
        return;
    }
    myClubMgr().loadState = MyClub::LoadState::Complete;
    ChangeScene();
}

// Who asks for a place that the club doesn't have comes to its menu, and hears so there.
void MyClubLoadScene::ChangeScene() {
    auto asked = Type(AppScene::subSceneType());
    Net::GProtocol::OnSend_N_MISSION_CONTENTS_ENTER<Net::N_MYCLUB_ENTER>();
    if (asked <= Type::Create || !scene.Has(asked)) scene.ChangeSubScene(Type::MainMenu);
    if (asked > Type::Create) scene.ChangeSubScene(+asked);
}

RECEIVE(A_MYCLUB_INFO) {
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_INFO(packet);
    auto scene = AppScene::scene<MyClubScene>();
    if (scene && result.returnCode() == Net::ReturnCode::E_MYCLUB_NEED_CREATE) {
        scene->ChangeSubScene(MyClubSubScene::Type::Create);
        return result;
    }
    if (!result.isOK()) return DataGlobalProtocol::OrShowFailure(result);
    if (auto loading = MyClubScene::Current<MyClubLoadScene>()) loading->NextLoad();
    return result;
}
