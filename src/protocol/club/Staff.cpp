/*
 * Handles hiring head coaches and other staff, and putting the uniform and patch on and off.
 * Requests carry the chosen IDs; the readers stop at a failed result and otherwise write into the
 * club's manager, the items and the wallet. A recruited head coach is first held as a candidate,
 * and a second request decides whether he takes over. Renewal has no such step and applies the
 * coach at once.
 */
#include "protocol/club/Staff.h"

#include "account/UserInfo.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/SharedBlocks.h"
#include "protocol/club/ClubRecords.h"
#include "protocol/packets/StaffPackets.h"

namespace Net::GProtocol {
namespace {
// A template because recruiting and renewal answer with different types that share the fields
// wallet and paid.
template <class Body>
void TakeCoachPayment(const Body& answer) {
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    DataCenter::Inst::myClubMgr->ApplyTeamHeadCoachRecruitOption(answer.paid.costTID);
    auto& items = ItemManager::Inst();
    // The answer tells how many tickets are left, while UseItem is given the number used: with 5
    // held and 3 left, that is 2. If no item has this UID, nothing is used up.
    if (auto tickets = items.GetItemByUID(answer.paid.ticketUID))
        items.UseItem(tickets->itemUID, tickets->itemCount() - answer.paid.ticketsLeft);
}

// The candidate is held beside the present head coach, with no time limit, until the answer to the
// decision resets keptHeadCoach. The row of his cost is remembered too.
void KeepCandidate(int coachTID, int costTID) {
    auto& option = *ChangedClub().teamOption;
    option.keptHeadCoach.ApplyCoach(coachTID, MyClub::TeamHeadCoach::forever);
    option.headCoach.recentlyPurchased = MyClubHeadCoachCostTBL::GetDataByTID(costTID);
}

void DeleteTakenOff(const TAKEN_OFF& before) {
    // What was worn before is deleted only if the service says so with exactly 1; otherwise the
    // item stays among the items.
    if (before.isDeleted == 1) ItemManager::Inst().DelItem(before.invenUID);
}
}  // namespace

Result OnSend_R_MYCLUB_HEADCOACH_RECRUIT(int costTID, int ticketUID) {
    return Request(R_MYCLUB_HEADCOACH_RECRUIT{costTID, ticketUID});
}
Result OnSend_R_MYCLUB_HEADCOACH_RECRUIT_DECIDE(bool decide, int costTID, int staffTID) {
    return Request(R_MYCLUB_HEADCOACH_RECRUIT_DECIDE{decide, costTID, staffTID});
}
Result OnSend_R_MYCLUB_HEADCOACH_RENEWAL(int costTID, int ticketUID) {
    return Request(R_MYCLUB_HEADCOACH_RENEWAL{costTID, ticketUID});
}

Result OnRecv_A_MYCLUB_HEADCOACH_RECRUIT(PacketRead& packet) {
    A_MYCLUB_HEADCOACH_RECRUIT answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    TakeCoachPayment(answer);
    KeepCandidate(answer.candidate.uniqueID, answer.paid.costTID);
    return result;
}

// Sets up the same candidate as the answer above but takes no payment. It has no result to check,
// so it returns OK.
Result OnRecv_E_MYCLUB_HEADCOACH_RECRUIT(PacketRead& packet) {
    auto waiting = ReadFields<E_MYCLUB_HEADCOACH_RECRUIT>(packet);
    KeepCandidate(waiting.candidate.uniqueID, waiting.costTID);
    return Result::OK();
}

Result OnRecv_A_MYCLUB_HEADCOACH_RECRUIT_DECIDE(PacketRead& packet, bool& isSigned) {
    A_MYCLUB_HEADCOACH_RECRUIT_DECIDE answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& club = ChangedClub();
    isSigned = answer.decide;
    if (isSigned) club.ApplyTeamHeadCoach(answer.coach.uniqueID, answer.coach.expireTime);
    // Reset after a refusal as well as a signing, so that no candidate is left to decide on. On a
    // failed result he stays and isSigned isn't written.
    club.teamOption->keptHeadCoach.Reset();
    return result;
}

Result OnRecv_A_MYCLUB_HEADCOACH_RENEWAL(PacketRead& packet) {
    A_MYCLUB_HEADCOACH_RERECRUIT answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    DataCenter::Inst::myClubMgr->ApplyTeamHeadCoach(answer.headCoachTID, answer.expireSeconds);
    TakeCoachPayment(answer);
    return result;
}

Result OnSend_R_MYCLUB_FARM_COACH_RECRUIT(int grade) { return Request(R_MYCLUB_FARM_COACH_RECRUIT{uint8_t(grade)}); }
Result OnSend_R_MYCLUB_SCOUTER_RECRUIT(int grade) { return Request(R_MYCLUB_SCOUTER_RECRUIT{uint8_t(grade)}); }
Result OnSend_R_MYCLUB_TRAINER_COACH_RECRUIT(int grade) { return Request(R_MYCLUB_TRAINER_RECRUIT{uint8_t(grade)}); }

// The three requests share the trainer's answer type; the kind in it tells the manager which post
// was filled.
Result OnRecv_A_MYCLUB_STAFF_RECRUIT(PacketRead& packet) {
    A_MYCLUB_TRAINER_RECRUIT answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& hired = answer.hired;
    DataCenter::Inst::myClubMgr->ApplyStaff(MyClub::StaffKind(hired.kind), hired.uniqueID, hired.expireTime);
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    return result;
}

Result OnSend_R_MYCLUB_PATCH_EQUIP(int invenUID) { return Request(R_MYCLUB_PATCH_EQUIP{invenUID}); }
Result OnSend_R_MYCLUB_UNIFORM_EQUIP(int invenUID) { return Request(R_MYCLUB_UNIFORM_EQUIP{invenUID}); }
Result OnSend_R_MYCLUB_PATCH_UNEQUIP() { return Request(R_MYCLUB_PATCH_UNEQUIP{}); }
Result OnSend_R_MYCLUB_UNIFORM_UNEQUIP() { return Request(R_MYCLUB_UNIFORM_UNEQUIP{}); }

// The patch's answer type serves the uniform too, so the caller's type alone says which of the two
// is put on.
Result OnRecv_A_MYCLUB_EQUIP(PacketRead& packet, MyClub::EquipType type) {
    A_MYCLUB_PATCH_EQUIP answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    if (auto item = ItemManager::Inst().GetItemByUID(answer.invenUID)) {
        // An item that doesn't expire keeps the expiry it had; the seconds are read only for this
        // expireType.
        if (answer.expireType == ItemUnitEx::expires) item->itemUnit.SetExpire(answer.expireType, answer.expireSeconds);
        DataCenter::Inst::myClubMgr->TeamOnEquip(type, answer.invenUID);
    }
    // Runs even when the new item wasn't found, because the old one is gone on the service either
    // way.
    DeleteTakenOff(answer.before);
    return result;
}

Result OnRecv_A_MYCLUB_UNEQUIP(PacketRead& packet, MyClub::EquipType type) {
    A_MYCLUB_PATCH_UNEQUIP answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    DeleteTakenOff(answer.before);
    DataCenter::Inst::myClubMgr->TeamUnEquip(type);
    return result;
}
}  // namespace Net::GProtocol
