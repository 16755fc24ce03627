#include "club/team/TeamManageStorageManageScene.h"

#include "cards/utility/TextUtility.h"
#include "club/scene/MyClubScene.h"
#include "club/team/TeamManageStorageManageSceneUI.h"
#include "facts/club/MyClubInventoryTBL.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/RefreshUI.h"
#include "protocol/club/Lineup.h"
#include "protocol/lobby/ContentsLocks.h"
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
    constexpr int farmAndInventory = 930003;
    MyClubSubScene::Enter();
    MainTopUI::Active(farmAndInventory);
    subSceneUI =
        sceneUI().ActiveSubSceneUI<TeamManageStorageManageSceneUI>(MyClubSceneUI::UIType::TeamManageStorageManage);
    subSceneUI->onClickExtend = OnClickExtend;
    subSceneUI->onClickMoveInven = OnClickMoveInven;
    subSceneUI->onClickMoveSecond = OnClickMoveSecond;
    subSceneUI->Apply();
    RefreshUI::Add(Bind(subSceneUI.get(), &TeamManageStorageManageSceneUI::Apply), RefreshKey::GetPlayerCard,
                   sceneNo());
    Net::GProtocol::OnSend_R_MOVE_CONTENTS(sceneNo());
}

void TeamManageStorageManageScene::Exit() {
    MarkNewCardsSeen();
    RefreshUI::Remove(RefreshKey::GetPlayerCard, sceneNo());
}

void TeamManageStorageManageScene::Refresh() { subSceneUI->Refresh(); }

void TeamManageStorageManageScene::OnMoved() {
    subSceneUI->ClearSel();
    Refresh();
}

int TeamManageStorageManageScene::selectedInvenCount() const { return subSceneUI->selectedInvenCount(); }

// The request names the size that he saw, so that he can't pay twice for one extension.
void TeamManageStorageManageScene::OnClickExtend(RosterType list) {
    using namespace Net::GProtocol;
    constexpr int farmAtLimit = 930063, inventoryAtLimit = 930064, askFarm = 930019, askInventory = 930018;
    const bool isFarm = list == RosterType::Storage;
    auto rule = MyClubInventoryTBL::GetData(isFarm ? MyClubInventoryData::storage : MyClubInventoryData::inventory);
    if (!rule) return;
    const int size = isFarm ? myClubMgr().roster->storageMaxCount() : myClubMgr().roster->invenMaxCount();
    if (!rule->IsAbleExtension(size)) return TellOfStorage(isFarm ? farmAtLimit : inventoryAtLimit);

    auto price = Manage::Utility::GetMonyValue(rule->moneyType, rule->moneyValue, true);
    auto buy = isFarm ? OnSend_R_MYCLUB_FARM_EXTEND : OnSend_R_MYCLUB_INVENTORY_EXTEND;
    MessageBoxUI::Ask(
        Manage::Utility::GetStringFormat(isFarm ? askFarm : askInventory, price, size, size + rule->extensionCount),
        [=] { buy(size); });
}

void TeamManageStorageManageScene::OnClickMoveInven(const InvenLineupUI::SetInfo& farm) {
    constexpr int selectFirst = 930025, noRoom = 930026;
    const int room = std::max(myClubMgr().roster->remainInvenCount(), 0);
    if (farm.selectedList.empty()) return TellOfStorage(selectFirst);
    if (room < int(farm.selectedList.size())) return TellOfStorage(noRoom, room);
    Net::GProtocol::OnSend_R_MYCLUB_FARM_REGIST_CANCEL(UIDsOfCards(farm.selectedList));
}

// A person has at most one card in lineup and farm together.
void TeamManageStorageManageScene::OnClickMoveSecond(const InvenLineupUI::SetInfo& inventory) {
    constexpr int selectFirst = 930023, noRoom = 930024, ask = 930631, askWithout = 930632, title = 930633;
    auto& roster = *myClubMgr().roster;
    const int room = std::max(roster.remainStorageCount(), 0);
    if (inventory.selectedList.empty()) return TellOfStorage(selectFirst);
    if (room < int(inventory.selectedList.size())) return TellOfStorage(noRoom, room);

    auto cards = inventory.filterSelList();
    const bool someStay = std::erase_if(cards, [&](auto& card) { return roster.IsDuplicate(card->playerTID()); }) > 0;
    MessageBoxUI::Ask(
        someStay ? askWithout : ask, [cardUIDs = UIDsOfCards(cards)] { RegistToFarm(cardUIDs); }, title);
}

void TeamManageStorageManageScene::RegistToFarm(const std::vector<int>& cardUIDs) {
    constexpr int noneLeft = 930634;
    if (!cardUIDs.empty()) {
        Net::GProtocol::OnSend_R_MYCLUB_FARM_REGIST(cardUIDs);
        return;
    }
    TellOfStorage(noneLeft);
    MyClubScene::RefreshSubScene(Type::TeamManageStorageManage);
}
