#include "club/equipment/screens/TeamManageOptionSceneUI.h"

#include "club/coach/screens/TeamManageHeadCoachUI.h"
#include "club/equipment/screens/TeamManageEquipUI.h"
#include "club/staff/screens/StaffUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"
#include "protocol/lobby/ContentsLocks.h"
#include "protocol/missions/Missions.h"
#include "runtime/object/Reflect.h"
#include "texts/Staff.h"
#include "ui/app/AppScene.h"
#include "ui/frames/TabFrameUI.h"

COMPONENT(TeamManageOptionSceneUI)

namespace {
constexpr int headCoachContents = 10010301, equipContents = 10010302;
}  // namespace

void TeamManageOptionSceneUI::Init() {
    using enum Notification::Type;
    uiEquip->Init();
    tabFrameUI->Init();
    tabFrameUI->SetTab(0, {.titleStringTID = Texts::titleHeadCoach,
                           .contentsID = headCoachContents,
                           .notiTypes = {MyClubHeadCoach},
                           .onClickAction = Bind(this, &TeamManageOptionSceneUI::OnClickHeadCoach)});
    tabFrameUI->SetTab(1, {.titleStringTID = Texts::uniformPatch,
                           .contentsID = equipContents,
                           .notiTypes = {MyClubUniform, MyClubPatch},
                           .onClickAction = Bind(this, &TeamManageOptionSceneUI::OnClickEquip)});
    tabFrameUI->Apply();
}

void TeamManageOptionSceneUI::Apply() { tabFrameUI->SelectTab(AppScene::SubTab()); }

void TeamManageOptionSceneUI::Refresh() {
    auto& option = *DataCenter::Inst::myClubMgr->teamOption;
    if (uiEquip->isActive())
        uiEquip->Apply(option.equip.patch, option.equip.uniform);
    else
        uiHeadCoach->Refresh();
}

void TeamManageOptionSceneUI::ShowPage(bool isEquip) {
    uiHeadCoach->SetActive(!isEquip);
    uiEquip->SetActive(isEquip);
    tabFrameUI->Refresh();
    Refresh();
}

void TeamManageOptionSceneUI::OnClickHeadCoach() {
    MyClub::Utility::TellEndOfContract(Notification::Type::MyClubHeadCoach,
                                       DataCenter::Inst::myClubMgr->teamOption->headCoach.isUnderContract());
    ShowPage(false);
    Net::GProtocol::OnSend_N_MISSION_CONTENTS_ENTER<Net::N_MYCLUB_MANAGEMENT_HEADCOACH_ENTER>();
}

void TeamManageOptionSceneUI::OnClickEquip() {
    using enum Notification::Type;
    auto& news = *DataCenter::Inst::notificationMgr;
    if (news.IsValid(MyClubUniform) && news.IsValid(MyClubPatch))
        MyClub::Utility::TellExpiry(X_MyClubEquip, {MyClubUniform, MyClubPatch});
    else
        MyClub::Utility::TellExpiry(news.IsValid(MyClubUniform) ? MyClubUniform : MyClubPatch);
    ShowPage(true);
    Net::GProtocol::OnSend_R_MOVE_CONTENTS(equipContents);
}
