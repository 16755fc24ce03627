#include "club/staff/screens/TeamManageStaffScene.h"

#include "club/scene/MyClubScene.h"
#include "club/scene/MyClubSceneProtocol.h"
#include "club/staff/screens/TeamManageStaffSceneUI.h"
#include "facts/club/MyClubManager.h"
#include "presentation/sound/AppSound.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Staff.h"
#include "protocol/missions/Missions.h"
#include "protocol/packets/StaffPackets.h"
#include "texts/Staff.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(TeamManageStaff, TeamManageStaffScene)

using MyClub::StaffKind;

void TeamManageStaffScene::OnMade() {
    Follow(
        this, [this] { subSceneUI->Refresh(); }, MyClubManager::changed);
}

void TeamManageStaffScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(Texts::titleStaff);
    subSceneUI = sceneUI().ActiveSubSceneUI<TeamManageStaffSceneUI>(MyClubSceneUI::UIType::TeamManageStaff);
    subSceneUI->onClickRecruit = Bind(this, &TeamManageStaffScene::OnClickRecruit);
    subSceneUI->onExpire = Bind(this, &TeamManageStaffScene::OnExpire);
    subSceneUI->Apply();
    Net::GProtocol::OnSend_N_MISSION_CONTENTS_ENTER<Net::N_MYCLUB_MANAGEMENT_STAFF_ENTER>();
}

void TeamManageStaffScene::OnHired() {
    Signal::TellAll();
    subSceneUI->Welcome();
    AppSound::PlayUISound(UIEffectSound::CoachOpen);
}

void TeamManageStaffScene::OnClickRecruit(const MyClubStaffConstData& person) {
    int grade = int(person.grade);
    if (person.type == StaffKind::Farm) Net::GProtocol::OnSend_R_MYCLUB_FARM_COACH_RECRUIT(grade);
    if (person.type == StaffKind::Scouter) Net::GProtocol::OnSend_R_MYCLUB_SCOUTER_RECRUIT(grade);
    if (person.type == StaffKind::Trainer) Net::GProtocol::OnSend_R_MYCLUB_TRAINER_COACH_RECRUIT(grade);
}

void TeamManageStaffScene::OnExpire(const MyClubStaffConstData& person) {
    if (person.type == StaffKind::Farm) myClubMgr().ClearFarmCoach();
    if (person.type == StaffKind::Scouter) myClubMgr().ClearScouter();
    if (person.type == StaffKind::Trainer) myClubMgr().ClearTrainer();
}

static Net::Result ReceiveHiring(PacketRead& packet) {
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_STAFF_RECRUIT(packet);
    if (auto staff = MyClubScene::Current<TeamManageStaffScene>(); staff && result.isOK()) staff->OnHired();
    return MyClubSceneProtocol::OrTellFailure(result);
}

RECEIVE(A_MYCLUB_FARM_COACH_RECRUIT) { return ReceiveHiring(packet); }
RECEIVE(A_MYCLUB_SCOUTER_RECRUIT) { return ReceiveHiring(packet); }
RECEIVE(A_MYCLUB_TRAINER_RECRUIT) { return ReceiveHiring(packet); }
