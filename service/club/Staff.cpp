#include "service/club/Staff.h"

#include "facts/club/staff/StaffRules.h"
#include "protocol/packets/StaffPackets.h"
#include "service/account/Mastery.h"
#include "service/account/Wallet.h"
#include "service/club/Club.h"
#include "service/lobby/Badges.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"
#include "service/server/PassedTime.h"

namespace Service::Staff {
using MyClub::StaffKind;

namespace {
// `ahead` is by how many seconds the clock was when it began. Older ones lack both, and end by the clock.
const Schema contracts("staff", {"CREATE TABLE staff (account INTEGER, post INTEGER, tid INTEGER NOT NULL,"
                                 " ends INTEGER NOT NULL, isEndTold INTEGER NOT NULL DEFAULT 0,"
                                 " PRIMARY KEY (account, post)) WITHOUT ROWID",
                                 "ALTER TABLE staff ADD COLUMN begins INTEGER;"
                                 "ALTER TABLE staff ADD COLUMN ahead INTEGER"});

Notification::Type NewsOfEnd(int post) { return Notification::Type(+Notification::Type::MyClubHeadCoach + post); }

// What the clock has been moved by since they began makes them no shorter, and no longer.
void CorrectTimes(Session& player) {
    auto& store = player.store();
    store.Run(
        "UPDATE staff SET begins = begins + ?1 - ahead, ends = ends + ?1 - ahead, ahead = ?1"
        " WHERE account = ?2 AND (begins > unixepoch() OR ahead < ?1) AND ahead IS NOT NULL",
        SecondsAhead(store), player.account);
    if (store.changed()) NotePassedTime(store);
}

void TellEndedContracts(Session& player) {
    CorrectTimes(player);
    auto ended = player.store().Rows<int>(
        "UPDATE staff SET isEndTold = 1 WHERE account = ? AND ends <= unixepoch() AND NOT isEndTold RETURNING post",
        player.account);
    for (auto [post] : ended) Badge::AddNews(player, NewsOfEnd(post));
    if (!ended.empty()) Club::LineupChanged(player);
}

const Club::Share employees([](Session& player, Net::MYCLUB_INFO& club) {
    TellEndedContracts(player);
    for (auto post : {StaffKind::Farm, StaffKind::Scouter, StaffKind::Trainer}) {
        auto contract = Of(player, post);
        auto person = MyClubStaffConstTBL::GetData(contract.tid);
        if (person && contract.secondsLeft)
            club.staff.push_back({uint8_t(post), contract.tid, uint8_t(person->grade), contract.secondsLeft});
    }
});

template <class Request, class Answer>
Handler HireFor(StaffKind post) {
    return Handler([post](Session& player, const Request& asked, Answer& answer) {
        Club::Require(player);
        auto offers = MyClubStaffConstTBL::GetListByType(post);
        auto person = std::ranges::find(offers, MyClubStaffConstData::Grade(asked.grade), &MyClubStaffConstData::grade);
        if (person == offers.end()) return E_MYCLUB_STAFF_INVALID_RECRUIT_COST;
        // A request that comes twice would pay for nothing.
        if (auto now = Of(player, post); now.tid == person->TID && now.secondsLeft) return E_MYCLUB_IS_EXISTS_STAFF;
        answer.spent = PaySalary(player, person->moneyType, person->moneyValue);
        Sign(player, post, person->TID, person->expireTime);
        Missions::Count(player, MissionType::HireStaff);
        answer.hired = {uint8_t(post), person->TID, asked.grade, person->expireTime};
        answer.wallet = Wallet::All(player);
        return S_SUCCESS;
    });
}

const Handler hirings[] = {HireFor<Net::R_MYCLUB_FARM_COACH_RECRUIT, Net::A_MYCLUB_FARM_COACH_RECRUIT>(StaffKind::Farm),
                           HireFor<Net::R_MYCLUB_SCOUTER_RECRUIT, Net::A_MYCLUB_SCOUTER_RECRUIT>(StaffKind::Scouter),
                           HireFor<Net::R_MYCLUB_TRAINER_RECRUIT, Net::A_MYCLUB_TRAINER_RECRUIT>(StaffKind::Trainer)};
}  // namespace

Contract Of(Session& player, StaffKind post) {
    CorrectTimes(player);
    for (auto [tid, secondsLeft] : player.store().Rows<int, int>(
             "SELECT tid, max(0, ends - unixepoch()) FROM staff WHERE account = ? AND post = ?", player.account, +post))
        return {tid, secondsLeft};
    return {};
}

double Rate(Session& player, StaffKind post) {
    auto contract = Of(player, post);
    auto person = MyClubStaffConstTBL::GetData(contract.tid);
    return person && person->type == post && contract.secondsLeft ? person->rate() : 0;
}

void Sign(Session& player, StaffKind post, int tid, int seconds) {
    NotePassedTime(player.store());
    player.store().Run(
        "INSERT OR REPLACE INTO staff (account, post, tid, begins, ends, ahead)"
        " VALUES (?, ?, ?, unixepoch(), unixepoch() + ?, ?)",
        player.account, +post, tid, seconds, SecondsAhead(player.store()));
    Badge::DropNews(player, NewsOfEnd(+post));
}

std::vector<Net::GAMEMONEY> PaySalary(Session& player, MoneyType type, int64_t price) {
    if (price < 1) return {};
    int haggling = Mastery::Increase(player, ::Mastery::EffectType::MasterOfNegotiation);
    return Wallet::Pay(player, type, MyClub::StaffRules::Haggled(price, haggling));
}
}  // namespace Service::Staff
