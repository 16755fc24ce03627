#include "club/equipment/screens/TeamManageOptionScene.h"

#include "cards/items/ItemManager.h"
#include "club/coach/screens/TeamManageHeadCoachUI.h"
#include "club/equipment/screens/TeamManageEquipUI.h"
#include "club/equipment/screens/TeamManageOptionSceneUI.h"
#include "club/scene/MyClubScene.h"
#include "club/scene/MyClubSceneProtocol.h"
#include "facts/club/MyClubManager.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Staff.h"
#include "protocol/packets/StaffPackets.h"
#include "protocol/shop/Inventory.h"
#include "texts/Staff.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(TeamManageOption, TeamManageOptionScene)

using MyClub::EquipType;

void TeamManageOptionScene::OnMade() {
    Follow(this, &TeamManageOptionScene::Refresh, MyClubManager::changed, ItemManager::changed);
}

void TeamManageOptionScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(Texts::titleCoachAndKit);
    subSceneUI = sceneUI().ActiveSubSceneUI<TeamManageOptionSceneUI>(MyClubSceneUI::UIType::TeamManageOption);
    auto& equip = *subSceneUI->uiEquip;
    equip.onClickEquip = Bind(this, &TeamManageOptionScene::OnClickEquip);
    equip.onClickDelete = Bind(this, &TeamManageOptionScene::OnClickDelete);
    equip.onExpireEquipped = Bind(this, &TeamManageOptionScene::OnExpireEquipped);
    subSceneUI->Apply();
}

void TeamManageOptionScene::Refresh() { subSceneUI->Refresh(); }

void TeamManageOptionScene::PlayEffectContractHeadCoach() { subSceneUI->uiHeadCoach->PlayEffectContractHeadCoach(); }

void TeamManageOptionScene::OnClickEquip(int itemUID, EquipType type) {
    if (type == EquipType::Patch) Net::GProtocol::OnSend_R_MYCLUB_PATCH_EQUIP(itemUID);
    if (type == EquipType::Uniform) Net::GProtocol::OnSend_R_MYCLUB_UNIFORM_EQUIP(itemUID);
}

void TeamManageOptionScene::OnClickDelete(int itemUID, EquipType) {
    Net::GProtocol::OnSend_R_INVENTORY_ITEM_DELETE(itemUID);
}

void TeamManageOptionScene::OnExpireEquipped(int itemUID, EquipType type) {
    ItemManager::Inst().DelItem(itemUID);
    myClubMgr().TeamUnEquip(type);
}

using namespace Net::GProtocol;
using MyClubSceneProtocol::OrTellFailure;

RECEIVE(A_MYCLUB_PATCH_EQUIP) { return OrTellFailure(OnRecv_A_MYCLUB_EQUIP(packet, EquipType::Patch)); }
RECEIVE(A_MYCLUB_UNIFORM_EQUIP) { return OrTellFailure(OnRecv_A_MYCLUB_EQUIP(packet, EquipType::Uniform)); }
RECEIVE(A_MYCLUB_PATCH_UNEQUIP) { return OrTellFailure(OnRecv_A_MYCLUB_UNEQUIP(packet, EquipType::Patch)); }
RECEIVE(A_MYCLUB_UNIFORM_UNEQUIP) { return OrTellFailure(OnRecv_A_MYCLUB_UNEQUIP(packet, EquipType::Uniform)); }
