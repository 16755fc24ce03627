// The head coach: a candidate is drawn and paid in one go, and waits in the store until the player decides.
#include "cards/tables/TeamListTBL.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/club/coach/CoachRules.h"
#include "protocol/packets/StaffPackets.h"
#include "protocol/packets/VisitPackets.h"
#include "runtime/base/Random.h"
#include "service/account/Wallet.h"
#include "service/club/Club.h"
#include "service/club/Staff.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"
#include "service/shop/Items.h"

namespace Service::HeadCoach {
namespace {
using MyClub::RecruitType;
using Cost = MyClubHeadCoachCostData;
constexpr auto post = MyClub::StaffKind::HeadCoach;

// An account has one candidate at most, and one step for each type of price. The candidate keeps
// the seconds of the price that was paid, which become the length of his contract.
const Schema coaches("coaches", {"CREATE TABLE coachCandidate (account INTEGER PRIMARY KEY, tid INTEGER NOT NULL,"
                                 " cost INTEGER NOT NULL, seconds INTEGER NOT NULL);"
                                 "CREATE TABLE coachPrice (account INTEGER, type INTEGER, step INTEGER NOT NULL,"
                                 " PRIMARY KEY (account, type)) WITHOUT ROWID"});

struct Candidate {
    int tid = 0, costTID = 0, seconds = 0;
};

std::optional<Candidate> Waiting(Session& player) {
    for (auto [tid, costTID, seconds] : player.store().Rows<int, int, int>(
             "SELECT tid, cost, seconds FROM coachCandidate WHERE account = ?", player.account))
        return Candidate{tid, costTID, seconds};
    return {};
}

// 0 stands for a coach that the table doesn't have.
int GradeOf(int coachTID) {
    auto coach = MyClubHeadCoachKindTBL::GetData(coachTID);
    return coach ? coach->grade : 0;
}

Net::MYCLUB_STAFF ToPacket(int coachTID, int seconds) {
    return {uint8_t(post), coachTID, uint8_t(GradeOf(coachTID)), seconds};
}

// The price is named by the request, so its type has to be among those that the caller offers in
// this situation.
Row<Cost> FindCost(int costTID, std::initializer_list<RecruitType> offered) {
    auto cost = MyClubHeadCoachCostTBL::GetDataByTID(costTID);
    if (!cost || !std::ranges::count(offered, cost->recrruitType)) throw Refusal{E_MYCLUB_STAFF_INVALID_RECRUIT_COST};
    return cost;
}

int UseTickets(Session& player, const Cost& cost, int ticketUID) {
    auto needed = cost.recrruitType == RecruitType::RecruitTicket ? ItemEffectType::RecruitTicket
                                                                  : ItemEffectType::RecontractTicket;
    auto tickets = Items::Find(player, ticketUID);
    auto item = ItemTBL::GetData(tickets.tid);
    if (!item || item->itemEffectType != needed) throw Refusal{E_ITEM_WRONG_USE};
    // A costValue of 0 uses up nothing, and the answer then shows the stack as it is.
    return cost.costValue > 0 ? Items::Use(player, ticketUID, cost.costValue).count : tickets.count;
}

// Only a price of the next step is taken.
template <class Answer>
void Pay(Session& player, Row<Cost> cost, int grade, int ticketUID, Answer& answer) {
    auto& store = player.store();
    int type = +cost->recrruitType;
    int step = store.Value<int>("SELECT step FROM coachPrice WHERE account = ? AND type = ?", player.account, type)
                   .value_or(0);
    auto next = MyClubHeadCoachCostTBL::GetNextStepDatas(cost->recrruitType, step, grade);
    // The price must be one that may follow the last paid step for this grade, else a player could
    // name whichever step he likes.
    if (std::ranges::none_of(next, [&](auto& row) { return row->TID == cost->TID; }))
        throw Refusal{E_MYCLUB_STAFF_INVALID_RECRUIT_COST};

    if (cost->isTicket()) {
        answer.paid = {cost->TID, ticketUID, UseTickets(player, *cost, ticketUID)};
    } else {
        answer.paid = {cost->TID};
        answer.spent = Staff::PaySalary(player, cost->costType, cost->costValue);
    }
    answer.wallet = Wallet::All(player);
    // What is kept is the price's own recruitStep, not a count of payments: after a price with
    // recruitStep 2 the next search starts from 2.
    store.Run("INSERT OR REPLACE INTO coachPrice (account, type, step) VALUES (?, ?, ?)", player.account, type,
              cost->recruitStep);
}

int HeldGrade(Session& player) {
    // Holding a grade needs somebody who waits, and the define set to 1. It is his grade that goes
    // into the next draw.
    auto candidate = Waiting(player);
    if (!candidate || MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::HEADCOACH_GRADE_FIX_GACHA_ON_OFF) != 1)
        throw Refusal{E_MYCLUB_STAFF_INVALID_RECRUIT_COST};
    return GradeOf(candidate->tid);
}

const Handler recruit([](Session& player, const Net::R_MYCLUB_HEADCOACH_RECRUIT& asked,
                         Net::A_MYCLUB_HEADCOACH_RECRUIT& answer) {
    using enum RecruitType;
    const int ownClub = TeamListTBL::GetData(Club::Require(player).teamTID)->teamGroupTID;
    bool isPostTaken = Staff::Of(player, post).secondsLeft > 0;
    // While a contract runs the plain price is Change, otherwise it is Recruit; ticket and
    // GradeHolding go with both.
    auto cost = FindCost(asked.costTID, {isPostTaken ? Change : Recruit, RecruitTicket, GradeHolding});
    // The held grade is read before the new candidate takes the row of the old one.
    int grade = cost->recrruitType == GradeHolding ? HeldGrade(player) : MyClubHeadCoachCostTBL::anyGrade;
    // Pay refuses before anybody is drawn, so a wrong price or ticket leaves the waiting candidate
    // as he is.
    Pay(player, cost, grade, asked.ticketUID, answer);
    int drawn = MyClub::CoachRules::Draw(grade, ownClub, Random::Stream("coaches"));
    // The account is the key, so a candidate who was still waiting is replaced without being
    // signed.
    player.store().Run("INSERT OR REPLACE INTO coachCandidate (account, tid, cost, seconds) VALUES (?, ?, ?, ?)",
                       player.account, drawn, cost->TID, cost->expireTime);
    answer.candidate = ToPacket(drawn, cost->expireTime);
    return S_SUCCESS;
});

// It is about who waits in the store, whomever the request names.
const Handler decide([](Session& player, const Net::R_MYCLUB_HEADCOACH_RECRUIT_DECIDE& asked,
                        Net::A_MYCLUB_HEADCOACH_RECRUIT_DECIDE& answer) {
    auto candidate = Waiting(player);
    if (!candidate) return E_MYCLUB_STAFF_NOT_MATCHED_TIME;
    // He leaves the store whatever the decision, so a second request finds nobody and can't sign
    // him twice. The local copy still serves for signing and for the answer.
    player.store().Run("DELETE FROM coachCandidate WHERE account = ?", player.account);
    if (asked.decide) {
        Staff::Sign(player, post, candidate->tid, candidate->seconds);
        Missions::Count(player, MissionType::HireStaff);
        // This comes after signing: the coaching watcher reads the contract through Staff::Of, and
        // would otherwise work with the old one.
        Club::LineupChanged(player);
    }
    answer.decide = asked.decide;
    answer.coach = ToPacket(candidate->tid, candidate->seconds);
    return S_SUCCESS;
});

const Handler renew([](Session& player, const Net::R_MYCLUB_HEADCOACH_RENEWAL& asked,
                       Net::A_MYCLUB_HEADCOACH_RERECRUIT& answer) {
    auto contract = Staff::Of(player, post);
    if (!contract.tid) return E_MYCLUB_STAFF_NOT_MATCHED_TIME;
    // Only a contract that has run out is renewed: with 1 second left this refuses, with 0 it goes
    // on.
    if (contract.secondsLeft) return E_MYCLUB_HEAD_COACH_PERIOD_REMAIN_TIME;
    auto cost = FindCost(asked.costTID, {RecruitType::Contract, RecruitType::ContractTicket});
    // The coach's own grade decides which prices count as the next step.
    Pay(player, cost, GradeOf(contract.tid), asked.ticketUID, answer);
    Staff::Sign(player, post, contract.tid, cost->expireTime);
    Club::LineupChanged(player);
    answer.headCoachTID = contract.tid;
    answer.grade = uint8_t(GradeOf(contract.tid));
    answer.expireSeconds = cost->expireTime;
    return S_SUCCESS;
});

const Handler visit([](Session& player, const Net::N_MYCLUB_MANAGEMENT_HEADCOACH_ENTER& visit) {
    Missions::Count(player, MissionType::Visit, 1, visit.id);
    // A candidate who was left undecided is shown again on entering, with the price that was paid
    // for him, so he isn't lost when the game is closed.
    if (auto candidate = Waiting(player))
        player.Send(Net::E_MYCLUB_HEADCOACH_RECRUIT{ToPacket(candidate->tid, candidate->seconds), candidate->costTID});
});

// One whose contract is over is told too: he can be renewed.
const Club::Share coachAndPrices([](Session& player, Net::MYCLUB_INFO& club) {
    if (auto contract = Staff::Of(player, post); contract.tid)
        club.staff.push_back(ToPacket(contract.tid, contract.secondsLeft));
    // Types without a row are left out here; Pay counts them as step 0.
    for (auto [type, step] :
         player.store().Rows<int, int>("SELECT type, step FROM coachPrice WHERE account = ?", player.account))
        club.recruitSteps.push_back({type, step});
});

const Club::LineupWatcher coaching([](Session& player, const PlayerList& lineup) {
    auto contract = Staff::Of(player, post);
    auto coach = MyClubHeadCoachKindTBL::GetData(contract.tid);
    // Staff::Of still gives a coach whose contract is over, so the seconds decide about the buff.
    // It changes the players of the list and takes nothing off, hence the false below.
    if (coach && contract.secondsLeft) MyClub::CoachRules::ApplyBuff(*coach, lineup);
    return false;
});
}  // namespace
}  // namespace Service::HeadCoach
