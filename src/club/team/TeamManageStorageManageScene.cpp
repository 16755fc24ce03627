#include "club/team/TeamManageStorageManageScene.h"

#include "cards/utility/TextUtility.h"
#include "club/scene/MyClubSceneUI.h"
#include "club/team/TeamManageStorageManageSceneUI.h"
#include "facts/club/MyClubInventoryTBL.h"
#include "facts/club/MyClubManager.h"
#include "protocol/club/Lineup.h"
#include "protocol/lobby/ContentsLocks.h"
#include "texts/Club.h"
#include "texts/TeamManage.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(TeamManageStorageManage, TeamManageStorageManageScene)

namespace {
template <class... Values>
void TellOfStorage(int text, const Values&... values) {
    MessageBoxUI::Open(MsgType::Ok, Manage::Utility::GetStringFormat(text, values...));
}

std::vector<int> UIDsOfCards(const PlayerList& cards) {
    std::vector<int> cardUIDs;
    for (auto& card : cards) cardUIDs.push_back(card->cardUID);
    return cardUIDs;
}
}  // namespace

void TeamManageStorageManageScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(Texts::farmAndInventory);
    subSceneUI =
        sceneUI().ActiveSubSceneUI<TeamManageStorageManageSceneUI>(MyClubSceneUI::UIType::TeamManageStorageManage);
    subSceneUI->onClickExtend = OnClickExtend;
    subSceneUI->onClickMoveInven = OnClickMoveInven;
    subSceneUI->onClickMoveSecond = OnClickMoveSecond;
    subSceneUI->Apply();
    Net::GProtocol::OnSend_R_MOVE_CONTENTS(sceneNo());
}

void TeamManageStorageManageScene::Exit() { MarkNewCardsSeen(); }

void TeamManageStorageManageScene::ClearSelection() { subSceneUI->ClearSel(); }

int TeamManageStorageManageScene::selectedInvenCount() const { return subSceneUI->selectedInvenCount(); }

// The request names the size that he saw, so that he can't pay twice for one extension.
void TeamManageStorageManageScene::OnClickExtend(RosterType list) {
    using namespace Net::GProtocol;
    const bool isFarm = list == RosterType::Storage;
    auto rule = MyClubInventoryTBL::GetData(isFarm ? MyClubInventoryData::storage : MyClubInventoryData::inventory);
    if (!rule) return;
    const int size = isFarm ? myClubMgr().roster->storageMaxCount() : myClubMgr().roster->invenMaxCount();
    if (!rule->IsAbleExtension(size)) return TellOfStorage(isFarm ? Texts::farmAtItsLimit : Texts::inventoryAtItsLimit);

    auto price = Manage::Utility::GetMoneyValue(rule->moneyType, rule->moneyValue);
    auto buy = isFarm ? OnSend_R_MYCLUB_FARM_EXTEND : OnSend_R_MYCLUB_INVENTORY_EXTEND;
    MessageBoxUI::Ask(Manage::Utility::GetStringFormat(isFarm ? Texts::askToEnlargeFarm : Texts::askToEnlargeInventory,
                                                       price, size, size + rule->extensionCount),
                      [=] { buy(size); });
}

void TeamManageStorageManageScene::OnClickMoveInven(const InvenLineupUI::SetInfo& farm) {
    const int room = std::max(myClubMgr().roster->remainInvenCount(), 0);
    if (farm.selectedList.empty()) return TellOfStorage(Texts::selectCardsForInventory);
    if (room < int(farm.selectedList.size())) return TellOfStorage(Texts::inventoryHasNoRoom, room);
    Net::GProtocol::OnSend_R_MYCLUB_FARM_REGIST_CANCEL(UIDsOfCards(farm.selectedList));
}

// A person has at most one card in lineup and farm together.
void TeamManageStorageManageScene::OnClickMoveSecond(const InvenLineupUI::SetInfo& inventory) {
    auto& roster = *myClubMgr().roster;
    const int room = std::max(roster.remainStorageCount(), 0);
    if (inventory.selectedList.empty()) return TellOfStorage(Texts::selectCardsForFarm);
    if (room < int(inventory.selectedList.size())) return TellOfStorage(Texts::farmHasNoRoom, room);

    auto cards = inventory.filterSelList();
    const bool someStay = std::erase_if(cards, [&](auto& card) { return roster.IsDuplicate(card->playerTID()); }) > 0;
    MessageBoxUI::Ask(
        someStay ? Texts::askToSendOthersToFarm : Texts::askToSendToFarm,
        [cardUIDs = UIDsOfCards(cards)] { RegistToFarm(cardUIDs); }, Texts::toTheFarm);
}

void TeamManageStorageManageScene::RegistToFarm(const std::vector<int>& cardUIDs) {
    if (cardUIDs.empty()) return TellOfStorage(Texts::noneCanGoToFarm);
    Net::GProtocol::OnSend_R_MYCLUB_FARM_REGIST(cardUIDs);
}
