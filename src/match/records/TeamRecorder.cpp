#include "match/records/TeamRecorder.h"

#include "cards/records/TeamRecord.h"
#include "match/data/Team.h"

namespace Match {
namespace {
template <class Test>
PlayerRecorder* FirstRecorder(std::deque<PlayerRecorder>& recorders, Test test) {
    auto found = std::ranges::find_if(recorders, test);
    return found == recorders.end() ? nullptr : &*found;
}
}  // namespace

TeamRecorder::TeamRecorder(Team& team, BaseRecord& line)
    : isUser(team.isMyTeam()), userID(team.userCode), teamTID(team.teamInfo->teamTID), record(line) {
    auto enrol = [&](Player* player) {
        if (player && !player->recorder) player->recorder = &playerRecorders.emplace_back(*this, *player->playerBase);
    };
    std::ranges::for_each(team.batters, enrol);
    std::ranges::for_each(team.pitchers, enrol);
}

void TeamRecorder::GameStart(const Team& team) {
    for (Player* batter : team.batters) {
        if (!batter || batter->playerBase->batterIndex >= battingOrderCount) continue;
        batter->recorder->OnEnterPlayer(batter->playerBase->batterIndex, 1);
        batter->BookPosition();
    }
    if (team.pitcher()) team.pitcher()->recorder->OnStartPitcher(1);
}

void TeamRecorder::GameEnd() {
    if (auto starter = GetPitcherByOrder(1)) starter->OnStarterPoint();
    for (auto& player : playerRecorders) player.OnGameEnd();
}

void TeamRecorder::Reset() {
    record.Reset();
    for (auto& player : playerRecorders) player.Reset();
}

void TeamRecorder::RefreshRecords() {
    record.Reset();
    for (auto& player : playerRecorders) {
        if (player.batterRecord->isGamePlay()) {
            record.hits += player.batterRecord->HIT();
            record.balls += player.batterRecord->BSD();
            record.errors += player.GetRecord(BatterRecord::Type::BError);
        }
        if (player.pitcherRecord->isGamePlay()) record.errors += player.GetRecord(PitcherRecord::Type::PError);
    }
}

Shared<TeamRecord> TeamRecorder::GetTeamRecord() const {
    auto team = MakeShared<TeamRecord>(userID, teamTID, isUser);
    for (auto& player : playerRecorders) {
        if (player.batterRecord->isGamePlay())
            team->InsertBatterRecord(MakeShared<BatterRecord>(*player.batterRecord), false);
        if (player.pitcherRecord->isGamePlay())
            team->InsertPitcherRecord(MakeShared<PitcherRecord>(*player.pitcherRecord), false);
        if (player.isGamePlay() && player.streakRecord)
            team->InsertStreakRecord(MakeShared<StreakRecord>(*player.streakRecord), false);
    }
    return team;
}

PlayerRecorder* TeamRecorder::GetPitcherByOrder(int order) {
    return FirstRecorder(playerRecorders, [&](auto& player) { return order && player.pitcherRecord->order == order; });
}

int TeamRecorder::MaxPitcherOrder() const {
    int order = 0;
    for (auto& player : playerRecorders) order = std::max(order, player.pitcherRecord->order);
    return order;
}

PlayerRecorder* TeamRecorder::GetBatterByOrder(int lineup, int order) {
    return FirstRecorder(playerRecorders, [&](auto& player) {
        return order && player.batterRecord->order == order && player.batterRecord->lineup == lineup;
    });
}

int TeamRecorder::MaxBatterOrder(int lineup) const {
    int order = 0;
    for (auto& player : playerRecorders)
        if (player.batterRecord->lineup == lineup) order = std::max(order, player.batterRecord->order);
    return order;
}

PlayerRecorder* TeamRecorder::FindPlayerRecorder(int cardUID) {
    return FirstRecorder(playerRecorders, [&](auto& player) { return player.cardUID == cardUID; });
}
}  // namespace Match
