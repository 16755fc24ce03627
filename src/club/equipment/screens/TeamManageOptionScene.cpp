#include "club/equipment/screens/TeamManageOptionScene.h"

#include "cards/items/ItemManager.h"
#include "club/coach/screens/TeamManageHeadCoachUI.h"
#include "club/equipment/screens/TeamManageEquipUI.h"
#include "club/equipment/screens/TeamManageOptionSceneUI.h"
#include "club/scene/MyClubScene.h"
#include "club/scene/MyClubSceneProtocol.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/RefreshUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Staff.h"
#include "protocol/packets/InventoryPackets.h"
#include "protocol/packets/StaffPackets.h"
#include "protocol/shop/Inventory.h"
#include "texts/Staff.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(TeamManageOption, TeamManageOptionScene)

using MyClub::EquipType;

void TeamManageOptionScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(Texts::titleCoachAndKit);
    if (!subSceneUI)
        DataGlobalProtocol::Received(Net::A_INVENTORY_ITEM_DELETE::id).Add(Bind(this, [this](const Net::Result&) {
            Refresh();
        }));
    subSceneUI = sceneUI().ActiveSubSceneUI<TeamManageOptionSceneUI>(MyClubSceneUI::UIType::TeamManageOption);
    auto& equip = *subSceneUI->uiEquip;
    equip.onClickEquip = Bind(this, &TeamManageOptionScene::OnClickEquip);
    equip.onClickDelete = Bind(this, &TeamManageOptionScene::OnClickDelete);
    equip.onExpireEquipped = Bind(this, &TeamManageOptionScene::OnExpireEquipped);
    subSceneUI->Apply();
    // The shop and the mail bring tickets.
    RefreshUI::Remove(RefreshKey::GetMyClubPoint, sceneNo());
    RefreshUI::Add(Bind(this, &TeamManageOptionScene::Refresh), RefreshKey::GetMyClubPoint, sceneNo());
}

void TeamManageOptionScene::Exit() {
    RefreshUI::Remove(RefreshKey::GetMyClubPoint, sceneNo());
    MyClubSubScene::Exit();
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
    Refresh();
}

static Net::Result ShowWear(const Net::Result& result) {
    if (result.isOK()) MyClubScene::RefreshSubScene(MyClubSubScene::Type::TeamManageOption);
    return MyClubSceneProtocol::OrTellFailure(result);
}

RECEIVE(A_MYCLUB_PATCH_EQUIP) { return ShowWear(Net::GProtocol::OnRecv_A_MYCLUB_EQUIP(packet, EquipType::Patch)); }
RECEIVE(A_MYCLUB_UNIFORM_EQUIP) { return ShowWear(Net::GProtocol::OnRecv_A_MYCLUB_EQUIP(packet, EquipType::Uniform)); }
RECEIVE(A_MYCLUB_PATCH_UNEQUIP) { return ShowWear(Net::GProtocol::OnRecv_A_MYCLUB_UNEQUIP(packet, EquipType::Patch)); }
RECEIVE(A_MYCLUB_UNIFORM_UNEQUIP) {
    return ShowWear(Net::GProtocol::OnRecv_A_MYCLUB_UNEQUIP(packet, EquipType::Uniform));
}
