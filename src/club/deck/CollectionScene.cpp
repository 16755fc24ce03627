#include "club/deck/CollectionScene.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "club/deck/TeamManageTeamDeckUI.h"
#include "club/scene/MyClubSceneUI.h"
#include "facts/club/BuffManager.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "protocol/club/TeamDecks.h"
#include "protocol/missions/Missions.h"
#include "texts/TeamDecks.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(TeamManageCollection, CollectionScene)

// A new level may open a slot.
void CollectionScene::OnMade() {
    Follow(this, &CollectionScene::Show, TeamDeckManager::changed, MyClubManager::cardsChanged,
           MyClubManager::cardsGrown, UserInfo::changed);
}

void CollectionScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(Texts::titleTeamDecks);
    subSceneUI = sceneUI().ActiveSubSceneUI<TeamManageTeamDeckUI>(MyClubSceneUI::UIType::TeamDeck);
    if (!subSceneUI) return;
    subSceneUI->actions = {
        .onEquip = [](int slotNum, int deckTID) { Net::GProtocol::OnSend_R_MYCLUB_TEAMDECK_EQUIP(slotNum, deckTID); },
        .onUnequip = [](int slotNum) { Net::GProtocol::OnSend_R_MYCLUB_TEAMDECK_UNEQUIP(slotNum); },
        .onExtend = &OnExtend};
    Show();
}

void CollectionScene::Exit() {
    if (DataCenter::Inst::buffMgr) BuffManager::Decks().ClearNewItems();
    MyClubSubScene::Exit();
}

void CollectionScene::Show() {
    if (!subSceneUI) return;
    BuffManager::Decks().Update();
    subSceneUI->Apply();
    Net::GProtocol::OnSend_N_MISSION_CONTENTS_ENTER<Net::N_MYCLUB_TEAMDECK_ENTER>();
}

void CollectionScene::OnExtend(int slotNum) {
    auto slot = TeamDeckSlotTBL::GetData(slotNum);
    if (!slot) return;
    const std::string price = Manage::Utility::GetMoneyValue(MoneyType(slot->costType), slot->costValue);
    MessageBoxUI::Ask(Manage::Utility::GetStringFormat(Texts::askToOpenSlot, price),
                      [slotNum] { Net::GProtocol::OnSend_R_MYCLUB_TEAMDECK_SLOT_EXTEND(slotNum); });
}
