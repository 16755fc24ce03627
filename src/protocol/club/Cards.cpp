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
Result OnSend_R_MYCLUB_CARD_TRAINING(int cardUID, int trainingType, PlayerStat stat, PlayerDetailStat detailStat) {
    return Request(R_MYCLUB_CARD_TRAINING{cardUID, uint8_t(trainingType), uint8_t(stat), uint8_t(detailStat)});
}
Result OnSend_R_MYCLUB_CARD_TRAINING_RESET(int cardUID, int invenUID) {
    return Request(R_MYCLUB_CARD_TRAINING_RESET{cardUID, invenUID});
}
Result OnSend_R_MYCLUB_CARD_CHANGE_TRAINING(const std::vector<int>& cardUIDs) {
    return Request(R_MYCLUB_CARD_CHANGE_TRAINING{{cardUIDs.begin(), cardUIDs.end()}});
}
Result OnSend_R_MYCLUB_CARD_CHANGE_SKILLPOINT(const std::vector<int>& cardUIDs) {
    return Request(R_MYCLUB_CARD_CHANGE_SKILLPOINT{{cardUIDs.begin(), cardUIDs.end()}});
}
Result OnSend_R_MYCLUB_CARD_SKILL_LEVELUP(int cardUID, int slotIdx) {
    return Request(R_MYCLUB_CARD_SKILL_LEVELUP{cardUID, uint8_t(slotIdx)});
}
Result OnSend_R_MYCLUB_CARD_UPGRADE(int cardUID, int upgradeType) {
    return Request(R_MYCLUB_CARD_UPGRADE{cardUID, uint8_t(upgradeType)});
}
Result OnSend_R_MYCLUB_CARD_LOCK(bool isLock, const std::vector<int>& cardUIDs) {
    return Request(R_MYCLUB_CARD_LOCK{isLock, cardUIDs});
}
Result OnSend_R_MYCLUB_CARD_CONDITION_RECOVERY(int invenUID, int itemCount, int condition,
                                               const std::vector<int>& cardUIDs) {
    return Request(R_MYCLUB_CARD_CONDITION_RECOVERY{invenUID, itemCount, uint8_t(condition), cardUIDs});
}
Result OnSend_R_MYCLUB_CARD_ENHANCE(int cardUID, int materialUID, int protectionType, int invenUID) {
    return Request(R_MYCLUB_CARD_ENHANCE{cardUID, materialUID, uint8_t(protectionType), invenUID});
}

namespace {
using enum Notification::Type;

MyClub::CardResults& Results() { return DataCenter::Inst::myClubMgr->cardResults; }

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

int64_t AmountOf(MoneyType type, const std::vector<GAMEMONEY>& block) {
    GameMoney money;
    OnRead_GAMEMONEY(block, money);
    return money.GetValue(type);
}

void RecountBadges() {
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

void GiveUp(const std::vector<int>& cardUIDs, MoneyType points, const std::vector<GAMEMONEY>& gained) {
    MyClubManager::cardsChanged.Raise();
    auto& roster = *DataCenter::Inst::myClubMgr->roster;
    MyClub::GivenUp& told = Results().givenUp;
    told = {.count = cardUIDs.size(),
            .gained = AmountOf(points, gained),
            .now = UserInfo::Inst().accountMoney.GetValue(points)};
    for (int cardUID : cardUIDs)
        if (auto card = roster.RemoveCard(cardUID); card && !told.first) told.first = card;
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
    auto& trained = Results().training = {answer.cardUID, answer.trainingType, stat};
    ChangeCard(answer.cardUID, [&](PlayerBase& card, MyClubInfo& club) {
        club.training.Build(0, answer.trainingCount);
        if (stat == PlayerDetailStat::Max) return;
        trained.prevStat = card.GetStat(stat);
        trained.prevOverall = card.overall();
        Train(card, stat);
        trained.currStat = card.GetStat(stat);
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
    Results().beforeReset = {};
    ChangeCard(answer.cardUID, [](PlayerBase& card, MyClubInfo& club) {
        Results().beforeReset = card.MyClubPlayerClone();
        club.training.Reset();
        card.MyClubClearAddStat(PlayerStatus::Training);
    });
    DataCenter::Inst::myClubMgr->SetPromotePlayer({});
    SetWallet(answer.wallet);
    RecountBadges();
    return result;
}

RECEIVE(A_MYCLUB_CARD_CHANGE_TRAINING) {
    Net::A_MYCLUB_CARD_CHANGE_TRAINING answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    SetWallet(answer.wallet);
    GiveUp(answer.cardUIDs, MoneyType::MyClubTP, answer.gained);
    return result;
}

RECEIVE(A_MYCLUB_CARD_CHANGE_SKILLPOINT) {
    Net::A_MYCLUB_CARD_CHANGE_SKILLPOINT answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    SetWallet(answer.wallet);
    GiveUp(answer.cardUIDs, MoneyType::MyClubSP, answer.gained);
    return result;
}

RECEIVE(A_MYCLUB_CARD_SKILL_LEVELUP) {
    Net::A_MYCLUB_CARD_SKILL_LEVELUP answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    Results().skillLevelUp = {answer.cardUID, answer.isSuccess, answer.slotIdx, answer.nextSkillTID,
                              AmountOf(MoneyType::MyClubSP, answer.spent)};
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
    Results().beforeUpgrade = {};
    ChangeCard(answer.cardUID, [&](PlayerBase& card, auto&) {
        Results().beforeUpgrade = card.MyClubPlayerClone();
        Upgrade(card, answer);
    });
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
    Results().recoveredUIDs.clear();
    for (auto& helped : answer.cards) {
        Results().recoveredUIDs.push_back(helped.cardUID);
        ChangeCard(helped.cardUID,
                   [&](PlayerBase& card, auto&) { card.condition.Refresh(helped.steps, card.condition.dayOfWeek); });
    }
    return result;
}

RECEIVE(A_MYCLUB_CARD_ENHANCE) {
    Net::A_MYCLUB_CARD_ENHANCE answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    if (answer.usedCount > 0) ItemManager::Inst().UseItem(answer.invenUID, answer.usedCount);
    DataCenter::Inst::myClubMgr->roster->RemoveCard(answer.materialUID);
    MyClubManager::cardsChanged.Raise();
    Results().enhance = {.cardUID = answer.cardUID, .isSuccess = answer.isSuccess, .isRecovery = answer.isRecovery};
    ChangeCard(answer.cardUID, [&](PlayerBase& card, MyClubInfo& club) {
        Results().enhance.prevCount = club.enhance.count;
        MyClub::SetEnhancement(card, answer.enhanceCount, answer.enhancePoint);
    });
    BuffManager::Decks().Update();  // they ask for levels
    SetWallet(answer.wallet);
    RecountBadges();
    return result;
}
