#include "club/market/scout/MyClubRecruitFAPlayerScene.h"

#include "cards/PlayerBase.h"
#include "cards/utility/TextUtility.h"
#include "club/market/scout/MyClubRecruitFAPlayerSceneUI.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/MyClubManager.h"
#include "facts/lobby/AdvertisingType.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "platform/ads/AdManager.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Recruit.h"
#include "protocol/missions/Missions.h"
#include "protocol/packets/RecruitPackets.h"
#include "texts/AppStringTBL.h"
#include "texts/Recruit.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(RecruitFAPlayer, MyClubRecruitFAPlayerScene)

using DataGlobalProtocol::OrShowFailure;
using Manage::Utility::GetNumberString;
using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

void MyClubRecruitFAPlayerScene::OnMade() {
    Follow(
        this, [this] { subSceneUI->Refresh(); }, MyClubManager::changed);
}

// It shows once the service has told who is there.
void MyClubRecruitFAPlayerScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(Texts::scouting);
    subSceneUI =
        sceneUI().ActiveSubSceneUI<MyClubRecruitFAPlayerSceneUI>(MyClubSceneUI::UIType::RecruitFAPlayer, false);
    subSceneUI->onRecruit = Bind(this, &MyClubRecruitFAPlayerScene::OnClickRecruit);
    subSceneUI->onOpen = Bind(this, &MyClubRecruitFAPlayerScene::OnClickOpen);
    subSceneUI->onStaff = Bind(this, &MyClubRecruitFAPlayerScene::OnClickStaff);
    subSceneUI->onAd = Bind(this, &MyClubRecruitFAPlayerScene::OnClickAd);
    subSceneUI->onExpirePlayer = [] { Net::GProtocol::OnSend_R_MYCLUB_SCOUT_INFO(); };
    Net::GProtocol::OnSend_R_MYCLUB_SCOUT_INFO();
    Net::GProtocol::OnSend_N_MISSION_CONTENTS_ENTER<Net::N_MYCLUB_SCOUTER_ENTER>();
}

void MyClubRecruitFAPlayerScene::Show() { subSceneUI->SetActive(true); }

void MyClubRecruitFAPlayerScene::OnClickRecruit(const MyClub::RecruitFASlot& slot) {
    MessageBoxUI::Ask(
        GetStringFormat(Texts::askToSign, Manage::Utility::GetMoneyValue(slot.recruitMoneyType, slot.recruitMoney),
                        slot.slotPlayer->ToYearString(), slot.slotPlayer->name()),
        [slotNo = slot.slotNo(), cardTID = slot.slotPlayer->cardTID()] { Recruit(slotNo, cardTID); });
}

// While the player thought about him, the day may have ended: then somebody else stands there, for another price.
void MyClubRecruitFAPlayerScene::Recruit(int slotNo, int cardTID) {
    auto& offered = myClubMgr().faData.slots().at(size_t(slotNo - 1)).slotPlayer;
    if (offered && offered->cardTID() == cardTID)
        Net::GProtocol::OnSend_R_MYCLUB_SCOUT_RECRUIT(slotNo);
    else
        OrShowFailure({+Net::ReturnCode::E_MYCLUB_SCOUT_NEED_UPDATE, 0});
}

void MyClubRecruitFAPlayerScene::OnClickOpen(const MyClub::RecruitFASlot& slot) {
    MessageBoxUI::Ask(GetStringFormat(Texts::askToOpenScoutPlace,
                                      Manage::Utility::GetMoneyValue(slot.openMoneyType(), slot.openMoney())),
                      [slotNo = slot.slotNo()] { Net::GProtocol::OnSend_R_MYCLUB_SCOUT_SLOTEXTEND(slotNo); });
}

void MyClubRecruitFAPlayerScene::OnClickStaff() {
    MessageBoxUI::Ask(Texts::askToSeeScouts, Bind(this, [this] { scene.ChangeSubScene(Type::TeamManageStaff); }),
                      Texts::yourScout);
}

void MyClubRecruitFAPlayerScene::OnClickAd() {
    MessageBoxUI::Ask(
        Texts::askToWatchForNames, [] { AdManager::Show(+Advertising::AdvertisingType::Scout); }, Texts::notice);
}

// The club's menu asks for them too, and waits for the answer.
RECEIVE(A_MYCLUB_SCOUT_INFO) {
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_SCOUT_INFO(packet);
    if (!result.isOK()) return OrShowFailure(result);
    if (auto scouting = MyClubScene::Current<MyClubRecruitFAPlayerScene>()) scouting->Show();
    BehaviorFlagManager::Inst().AddConditionCount(BehaviorFlagManager::BehaviorFlag::ENTER_SCENE_MYCLUB_MAINMENU);
    return result;
}

RECEIVE(A_MYCLUB_SCOUT_SLOTEXTEND) { return OrShowFailure(Net::GProtocol::OnRecv_A_MYCLUB_SCOUT_SLOTEXTEND(packet)); }

// Who was offered before has left: the others are shown then.
RECEIVE(A_MYCLUB_SCOUT_RECRUIT) {
    Shared<PlayerBase> card;
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_SCOUT_RECRUIT(packet, card);
    if (result.returnCode() == Net::ReturnCode::E_MYCLUB_SCOUT_NEED_UPDATE)
        Net::GProtocol::OnSend_R_MYCLUB_SCOUT_INFO();
    if (!result.isOK()) return OrShowFailure(result);
    MessageBoxUI::Open(MsgType::Ok,
                       result.returnCode() == Net::ReturnCode::S_PLAYER_IS_MAILSEND
                           ? GetString(Texts::clubFullHeWaits)
                           : GetStringFormat(Texts::hasJoinedYourClub, card->ToYearString(), card->name()));
    return result;
}
