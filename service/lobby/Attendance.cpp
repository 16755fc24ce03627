#include "service/lobby/Attendance.h"

#include "account/UserSettingDefineTBL.h"
#include "protocol/packets/AttendancePackets.h"
#include "service/lobby/AttendanceTBL.h"
#include "service/server/Daily.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/server/PassedTime.h"
#include "service/social/Mail.h"

namespace Service::Attendance {
namespace {
enum Type { Normal, NewUser, ComeBackUser };
constexpr int daysToFinish = 14;  // the schedules of NewUser and ComeBackUser

// One row for each schedule that the player has begun.
const Schema attendances(
    "attendances", {"CREATE TABLE IF NOT EXISTS attendance (account INTEGER, type INTEGER, firstDay INTEGER NOT NULL,"
                    " lastDay INTEGER NOT NULL, count INTEGER NOT NULL, PRIMARY KEY (account, type)) WITHOUT ROWID"});

struct Progress {
    int firstDay = 0, lastDay = 0;  // as DayThatPassed
    int count = 0;                  // of days that he came
};
std::optional<Progress> ProgressOf(Session& player, Type type) {
    auto rows = player.store().Rows<int, int, int>(
        "SELECT firstDay, lastDay, count FROM attendance WHERE account = ? AND type = ?", player.account, int(type));
    if (rows.empty()) return {};
    Progress progress{std::get<0>(rows[0]), std::get<1>(rows[0]), std::get<2>(rows[0])};
    const int today = DayThatPassed(player.store());
    for (int* day : {&progress.firstDay, &progress.lastDay})
        if (*day > today + Day::mostDaysAhead) *day = today - 1;
    return progress;
}
void Keep(Session& player, Type type, const Progress& progress) {
    player.store().Run(
        "INSERT OR REPLACE INTO attendance (account, type, firstDay, lastDay, count) VALUES (?, ?, ?, ?, ?)",
        player.account, int(type), progress.firstDay, progress.lastDay, progress.count);
}

// On the clock that the player sees.
DateTime DateOf(Session& player, int day) {
    return {(Day::Today() + day - DayThatPassed(player.store())) * TimeSpan::perDay};
}

bool isOver(Session& player, Type type, const Progress& progress) {
    return type != Normal && DayThatPassed(player.store()) >= progress.firstDay + daysToFinish;
}
size_t Days(Type type) { return AttendanceTBL::GetDatas(type).size(); }

DateTime LimitOf(Session& player, const Progress& progress) { return DateOf(player, progress.firstDay + daysToFinish); }

::Attendance::ServerInfoData InfoOf(Session& player, Type type, const Progress& progress) {
    ::Attendance::ServerInfoData info{.myDay = progress.count,
                                      .myDate = DateOf(player, progress.lastDay),
                                      .nowDate = Day::Now(),
                                      .LimitDate = LimitOf(player, progress)};
    for (auto& day : AttendanceTBL::GetDatas(type)) info.schedules.push_back({day.day, day.itemTID, day.itemCount});
    return info;
}

const Handler normal([](Session& player, const Net::R_ATTENDANCE_INFO&, Net::A_ATTENDANCE_INFO& answer) {
    answer = {InfoOf(player, Normal, ProgressOf(player, Normal).value_or(Progress()))};
    return S_SUCCESS;
});

// Who isn't in the schedule, or is through with it, hears that there are no more pages.
template <class Info>
Net::ReturnCode Limited(Session& player, Type type, Info& answer) {
    auto progress = ProgressOf(player, type);
    bool isThrough =
        progress && progress->count == int(Days(type)) && progress->lastDay < DayThatPassed(player.store());
    if (!progress || isThrough || isOver(player, type, *progress)) return S_PAGE_IS_LASTPAGE;
    answer = {InfoOf(player, type, *progress)};
    return S_SUCCESS;
}
const Handler newUser([](Session& player, const Net::R_ATTENDANCE_INFO_NEW_USER&,
                         Net::A_ATTENDANCE_INFO_NEW_USER& answer) { return Limited(player, NewUser, answer); });
const Handler comeBack([](Session& player, const Net::R_ATTENDANCE_INFO_COMEBACK_USER&,
                          Net::A_ATTENDANCE_USER_INFO_COMEBACK& answer) {
    return Limited(player, ComeBackUser, answer);
});

void Tell(Session& player, Type type, const Progress& progress, const AttendanceData& gift) {
    ::Attendance::ServerRewardRecvData reward{
        0, gift.day, DateOf(player, progress.lastDay), LimitOf(player, progress), gift.itemTID, gift.itemCount};
    switch (type) {
        case Normal: return player.Send(Net::E_ATTENDANCE_REWARD_RECV{reward});
        case NewUser: return player.Send(Net::E_ATTENDANCE_REWARD_RECV_NEW_USER{reward});
        case ComeBackUser: return player.Send(Net::E_ATTENDANCE_REWARD_RECV_COMEBACK_USER{reward});
    }
}

// Answers whether this card has today's stamp.
bool Attend(Session& player, Type type) {
    auto progress = ProgressOf(player, type);
    if (!progress || isOver(player, type, *progress)) return false;
    const int today = DayThatPassed(player.store());
    if (progress->lastDay >= today || Daily::Count(player.store(), player.account, Daily::Thing::Stamp, type))
        return true;
    if (progress->count == int(Days(type))) {
        if (type != Normal) return false;
        progress->count = 0;  // this one begins again
    }
    progress->lastDay = today;
    auto& gift = AttendanceTBL::GetDatas(type)[size_t(progress->count++)];
    Keep(player, type, *progress);
    Daily::Add(player.store(), player.account, Daily::Thing::Stamp, type);
    Mail::Send(player, Mail::From::Stamp, gift.itemTID, gift.itemCount);
    Tell(player, type, *progress, gift);
    return true;
}

int LastVisit(Session& player) {
    int day = 0;
    for (Type type : {Normal, NewUser, ComeBackUser})
        if (auto progress = ProgressOf(player, type)) day = std::max(day, progress->lastDay);
    return day;
}

void Begin(Session& player, Type type) { Keep(player, type, {DayThatPassed(player.store()), 0, 0}); }
}  // namespace

void GiveToday(Session& player) {
    NotePassedTime(player.store());
    if (!ProgressOf(player, Normal)) {
        Begin(player, Normal);
        Begin(player, NewUser);
    } else if (DayThatPassed(player.store()) - LastVisit(player) >=
               UserSettingDefineTBL::GetData(UserSettingDefineData::CombackUserTime)) {
        Begin(player, ComeBackUser);
    }
    // One card a day: the usual one waits until those of a few days are through.
    for (Type type : {NewUser, ComeBackUser, Normal})
        if (Attend(player, type)) return;
}
}  // namespace Service::Attendance
