#include "match/records/TeamRecorder.h"

#include "cards/records/TeamRecord.h"
#include "match/data/Team.h"

namespace Match {
TeamRecorder::TeamRecorder(Team& team, BaseRecord& line)
    : isUser(team.isMyTeam()), userID(team.userCode), teamTID(team.teamInfo->teamTID), record(line) {
    playerRecorders.reserve(team.players.size());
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
    if (team.pitcher()) team.pitcher()->recorder->OnStartPitcher();
}

void TeamRecorder::GameEnd() {
    if (!pitchers.empty()) pitchers.front()->OnStarterPoint();
    for (auto& player : playerRecorders) player.OnGameEnd();
}

void TeamRecorder::Reset() {
    record.Reset();
    pitchers.clear();
    for (auto& player : playerRecorders) player.Reset();
}

void TeamRecorder::RefreshRecords() {
    record.Reset();
    for (auto& player : playerRecorders) {
        if (player.batterRecord.isGamePlay()) {
            record.hits += player.batterRecord.HIT();
            record.balls += player.batterRecord.BSD();
            record.errors += player.GetRecord(BatterRecord::Type::BError);
        }
        if (player.pitcherRecord.isGamePlay()) record.errors += player.GetRecord(PitcherRecord::Type::PError);
    }
}

Shared<TeamRecord> TeamRecorder::GetTeamRecord() const {
    auto team = MakeShared<TeamRecord>(userID, teamTID, isUser);
    for (auto& player : playerRecorders) {
        if (player.batterRecord.isGamePlay())
            team->InsertBatterRecord(MakeShared<BatterRecord>(player.batterRecord), false);
        if (player.pitcherRecord.isGamePlay())
            team->InsertPitcherRecord(MakeShared<PitcherRecord>(player.pitcherRecord), false);
        if (player.isGamePlay() && player.streakRecord)
            team->InsertStreakRecord(MakeShared<StreakRecord>(*player.streakRecord), false);
    }
    return team;
}
}  // namespace Match
