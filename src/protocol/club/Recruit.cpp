/*
 * Sends the requests for scouting and trading cards and takes in their answers. A reader unpacks
 * its answer, returns at once when the result isn't OK, and otherwise changes the free agents, the
 * roster or the account's money. Both readers that bring a new card go through Recruit, which can
 * still turn a good result into a failed one. What was changed before that point stays changed.
 */
#include "protocol/club/Recruit.h"

#include "account/UserInfo.h"
#include "net/Request.h"
#include "protocol/SharedBlocks.h"
#include "protocol/club/ClubRecords.h"
#include "protocol/packets/RecruitPackets.h"
#include "protocol/shop/NewCards.h"

namespace Net::GProtocol {
namespace {
MyClub::RecruitFAData& FreeAgents() { return ChangedClub().faData; }

// A design that this game doesn't have is an answer that it can't follow.
Result Recruit(Result result, const NEW_CARD& from, Shared<PlayerBase>& card) {
    constexpr uint16_t noCard = 1;
    // The return code picks the way the card is brought in. If neither way yields a card, no new
    // card is counted and the caller gets noCard instead of the service's result.
    card = result.returnCode() == ReturnCode::S_PLAYER_IS_MAILSEND ? ShowMailedCard(from) : TakeCard(from);
    if (card)
        CountNewCards(1);
    else
        result.SetClientResult(noCard);
    return result;
}
}  // namespace

Result OnSend_R_MYCLUB_SCOUT_INFO() { return Request(R_MYCLUB_SCOUT_INFO{}); }
Result OnSend_R_MYCLUB_SCOUT_SLOTEXTEND(int slotNo) { return Request(R_MYCLUB_SCOUT_SLOTEXTEND{uint8_t(slotNo)}); }
Result OnSend_R_MYCLUB_SCOUT_RECRUIT(int slotNo) { return Request(R_MYCLUB_SCOUT_RECRUIT{uint8_t(slotNo)}); }
Result OnSend_R_MYCLUB_COMBINATE_RECRUIT() { return Request(R_MYCLUB_COMBINATE_RECRUIT{}); }

Result OnRecv_A_MYCLUB_SCOUT_INFO(PacketRead& packet) {
    A_MYCLUB_SCOUT_INFO answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& agents = FreeAgents();
    // Slots that the answer doesn't name would otherwise stay from the list before.
    agents.Clear();
    agents.SetExpireTimer(answer.remainSec);
    for (auto& slot : answer.slots)
        agents.OnOpen(slot.slotNo, slot.cardTID, MoneyType(slot.moneyType), slot.price, slot.isBuyToday != 0);
    return result;
}

Result OnRecv_A_MYCLUB_SCOUT_SLOTEXTEND(PacketRead& packet) {
    A_MYCLUB_SCOUT_SLOTEXTEND answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    // The last argument is isBuyToday in the full list; a slot opened just now starts as not
    // bought.
    FreeAgents().OnOpen(answer.slotNo, answer.cardTID, MoneyType(answer.moneyType), answer.price, false);
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    return result;
}

Result OnRecv_A_MYCLUB_SCOUT_RECRUIT(PacketRead& packet, Shared<PlayerBase>& card) {
    A_MYCLUB_SCOUT_RECRUIT answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    // Marked before the card is made, so the slot counts as bought even if Recruit then fails.
    FreeAgents().SetBuy(answer.slotNo);
    result = Recruit(result, answer.card, card);
    if (result.isOK()) OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    return result;
}

Result OnRecv_A_MYCLUB_COMBINATE(PacketRead& packet) {
    A_MYCLUB_COMBINATE answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    for (int cardUID : answer.cardUIDs) DataCenter::Inst::myClubMgr->roster->RemoveCard(cardUID);
    // Raised after the loop, when the traded cards have left the roster.
    MyClubManager::cardsChanged.Raise();
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    return result;
}

Result OnRecv_A_MYCLUB_COMBINATE_RETRY(PacketRead& packet, int& cardTID) {
    A_MYCLUB_COMBINATE_RETRY answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    cardTID = answer.cardTID;
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    return result;
}

Result OnRecv_A_MYCLUB_COMBINATE_RECRUIT(PacketRead& packet, Shared<PlayerBase>& card) {
    A_MYCLUB_COMBINATE_RECRUIT answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    // This answer brings no wallet, unlike the one for a scouted player.
    return Recruit(result, answer.card, card);
}
}  // namespace Net::GProtocol
