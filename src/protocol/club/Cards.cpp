#include "protocol/club/Cards.h"

#include "account/UserInfo.h"
#include "cards/club/Development.h"
#include "cards/club/MyClubInfo.h"
#include "cards/items/ItemManager.h"
#include "facts/club/BuffManager.h"
#include "facts/club/ClientNotifications.h"
#include "facts/club/MyClubManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/diagnostics/Attribution.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/CardPackets.h"

using MyClub::PlayerStatus;

namespace Net::GProtocol {
Result OnSend_R_MYCLUB_CARD_EXPUP(int cardUID) { return Request(R_MYCLUB_CARD_EXPUP{cardUID}); }
Result OnSend_R_MYCLUB_CARD_LOCK(bool isLock, const std::vector<int>& cardUIDs) {
    return Request(R_MYCLUB_CARD_LOCK{isLock, cardUIDs});
}

namespace {
// What an answer changes on a card, with its club data made. Cards that are gone change nothing.
template <class Change>
void ChangeCard(int cardUID, Change change) {
    auto card = DataCenter::Inst::myClubMgr->roster->FindCard(cardUID);
    if (!card) return;
    MyClubManager::cardsGrown.Raise();
    if (!card->IsValidMyClubInfo()) card->MyClubInfoInit();
    change(*card, *card->myClubInfo);
}

void SetWallet(const std::vector<GAMEMONEY>& wallet) { OnRead_GAMEMONEY(wallet, UserInfo::Inst().accountMoney); }

void RecountBadges() {
    using enum Notification::Type;
    DataCenter::Utility::CheckClientNotifications({C_MyClubExpMax_Lineup, C_MyClubTrainingMax_Inven});
}

// The service knows best how many there are.
void SetItemCount(int invenUID, int left) {
    auto item = ItemManager::Inst().GetItemByUID(invenUID);
    if (!item) return;
    if (left < 1)
        ItemManager::Inst().DelItem(invenUID);
    else
        item->itemUnit.itemCount = left;
}

void Train(PlayerBase& card, PlayerDetailStat stat) {
    StatUnit training;
    if (auto* now = card.myClubTrainingStatus()) training = *now;
    training.Add(stat, 1);
    card.MyClubAddStat(PlayerStatus::Training, training);
}

void SetSkill(PlayerBase& card, int slotIdx, int skillTID) {
    card.myClubInfo->attribute.Build(slotIdx, skillTID);
    card.MyClubAddStat(PlayerStatus::Attribute, card.myClubInfo->attribute.GetStat());
}

void Upgrade(PlayerBase& card, const A_MYCLUB_CARD_UPGRADE& to) {
    card.SetPlayerData(to.cardTID);
    card.cardTradeable = false;
    card.myClubInfo->OnUpgrade(card.cardTID(), card.cardKindTID());
    for (auto status : {PlayerStatus::Training, PlayerStatus::Attribute, PlayerStatus::Enhance})
        card.MyClubClearAddStat(status);
    for (size_t slot = 0; slot < to.skillTIDs.size(); ++slot) SetSkill(card, int(slot), to.skillTIDs[slot]);
    card.ApplyCondition(to.conditionTID, 0, DataCenter::GlobalData::dayOfWeek);
    if (auto team = MyClub::Utility::scheduleMgr().userTeam())
        for (TeamRecord* season : {&team->recordInfo, &team->recordInfoPS})
            season->OnUpgrade(card.cardUID, card.cardTID());
}

void GiveUp(const std::vector<int>& cardUIDs) {
    using enum Notification::Type;
    MyClubManager::cardsChanged.Raise();
    for (int cardUID : cardUIDs) DataCenter::Inst::myClubMgr->roster->RemoveCard(cardUID);
    DataCenter::Utility::CheckClientNotifications({C_MyClubTrainingMax_Lineup, C_MyClubExpMax_Lineup, C_NewCard});
}
}  // namespace
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;

RECEIVE(A_MYCLUB_CARD_EXPUP) {
    Net::A_MYCLUB_CARD_EXPUP answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    ChangeCard(answer.cardUID, [&](auto&, MyClubInfo& club) { club.training.exp = answer.exp; });
    SetWallet(answer.wallet);
    RecountBadges();
    return result;
}

RECEIVE(A_MYCLUB_CARD_TRAINING) {
    Net::A_MYCLUB_CARD_TRAINING answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto stat = PlayerDetailStat(std::min<int>(answer.detailStat, +PlayerDetailStat::Max));
    ChangeCard(answer.cardUID, [&](PlayerBase& card, MyClubInfo& club) {
        club.training.Build(0, answer.trainingCount);
        if (stat != PlayerDetailStat::Max) Train(card, stat);
    });
    SetWallet(answer.wallet);
    RecountBadges();
    return result;
}

RECEIVE(A_MYCLUB_CARD_TRAINING_RESET) {
    Net::A_MYCLUB_CARD_TRAINING_RESET answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    SetItemCount(answer.invenUID, answer.itemsLeft);
    ChangeCard(answer.cardUID, [](PlayerBase& card, MyClubInfo& club) {
        club.training.Reset();
        card.MyClubClearAddStat(PlayerStatus::Training);
    });
    SetWallet(answer.wallet);
    RecountBadges();
    return result;
}

RECEIVE(A_MYCLUB_CARD_CHANGE_TRAINING) {
    Net::A_MYCLUB_CARD_CHANGE_TRAINING answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    SetWallet(answer.wallet);
    GiveUp(answer.cardUIDs);
    return result;
}

RECEIVE(A_MYCLUB_CARD_CHANGE_SKILLPOINT) {
    Net::A_MYCLUB_CARD_CHANGE_SKILLPOINT answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    SetWallet(answer.wallet);
    GiveUp(answer.cardUIDs);
    return result;
}

RECEIVE(A_MYCLUB_CARD_SKILL_LEVELUP) {
    Net::A_MYCLUB_CARD_SKILL_LEVELUP answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    if (answer.isSuccess)
        ChangeCard(answer.cardUID,
                   [&](PlayerBase& card, auto&) { SetSkill(card, answer.slotIdx, answer.nextSkillTID); });
    SetWallet(answer.wallet);
    return result;
}

RECEIVE(A_MYCLUB_CARD_UPGRADE) {
    Net::A_MYCLUB_CARD_UPGRADE answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    ChangeCard(answer.cardUID, [&](PlayerBase& card, auto&) { Upgrade(card, answer); });
    BuffManager::Decks().Update();  // they ask for kinds and levels
    SetWallet(answer.wallet);
    RecountBadges();
    GameGlobal::AttributionEvent("card_upgrade");
    return result;
}

RECEIVE(A_MYCLUB_CARD_LOCK) {
    Net::A_MYCLUB_CARD_LOCK answer;
    auto result = Net::Answer(packet, answer);
    for (int cardUID : answer.cardUIDs)
        ChangeCard(cardUID, [&](PlayerBase& card, auto&) { card.isLock = answer.isLock == 1; });
    return OrShowFailure(result);
}

RECEIVE(A_MYCLUB_CARD_CONDITION_RECOVERY) {
    Net::A_MYCLUB_CARD_CONDITION_RECOVERY answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    ItemManager::Inst().UseItem(answer.invenUID, answer.usedCount);
    for (auto& helped : answer.cards)
        ChangeCard(helped.cardUID,
                   [&](PlayerBase& card, auto&) { card.condition.Refresh(helped.steps, card.condition.dayOfWeek); });
    return result;
}

RECEIVE(A_MYCLUB_CARD_ENHANCE) {
    Net::A_MYCLUB_CARD_ENHANCE answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    if (answer.usedCount > 0) ItemManager::Inst().UseItem(answer.invenUID, answer.usedCount);
    DataCenter::Inst::myClubMgr->roster->RemoveCard(answer.materialUID);
    MyClubManager::cardsChanged.Raise();
    ChangeCard(answer.cardUID, [&](PlayerBase& card, auto&) {
        MyClub::SetEnhancement(card, answer.enhanceCount, answer.enhancePoint);
    });
    BuffManager::Decks().Update();  // they ask for levels
    SetWallet(answer.wallet);
    RecountBadges();
    return result;
}
