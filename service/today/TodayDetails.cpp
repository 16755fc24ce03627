#include "cards/records/PlayerBaseRecordTBL.h"
#include "protocol/packets/TodayDetailPackets.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/today/League.h"
#include "service/today/Predictions.h"

namespace Service {
namespace {
using Detail = Net::A_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO;
using Roster = Net::A_TODAY_LIVE_ROSTER;

// One of today's games.
template <class Value>
League::Game Find(Value League::Game::*field, const Value& value) {
    for (auto& game : League::GamesOfTheDay(Day::Now()))
        if (game.*field == value) return game;
    throw Refusal{E_TODAYMODE_NOT_ONGOING_TEAM_MATCH};
}

Detail::Team ToTeam(const League::Standing& standing, const std::vector<League::Game>& meetings) {
    Detail::Team team{.rank = standing.rank,
                      .totalMatchGame = standing.win + standing.lose + standing.draw,
                      .win = standing.win,
                      .lose = standing.lose,
                      .draw = standing.draw,
                      .ERA = standing.ERA,
                      .AVG = standing.AVG};
    for (auto& game : meetings) {
        team.meetings.push_back({game.key, game.home(), game.away()});
        for (bool isHome : {false, true}) team.runs.push_back({game.key, game.lines[isHome].runs(), isHome});
    }
    return team;
}

const Handler detail([](Session& player, const Net::R_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO& asked, Detail& answer) {
    constexpr size_t mostMeetings = 5;
    Predictions::NoteDay(player);
    auto game = Find(&League::Game::number, asked.matchNumber);
    if (asked.matchDate.date() != game.start.date()) return E_TODAYMODE_NOT_ONGOING_TEAM_MATCH;
    answer.gameKey = game.key;
    answer.matchNumber = game.number;
    auto meetings = League::Meetings(game, mostMeetings);
    for (auto& standing : League::Standings(game.start))
        for (bool isHome : {false, true})
            if (standing.club == game.clubs[isHome]) (isHome ? answer.home : answer.away) = ToTeam(standing, meetings);
    for (bool isHome : {false, true}) {
        auto& line = game.lines[isHome];
        for (int inning = 0; int runs : line.innings) answer.innings.push_back({++inning, runs, isHome});
        answer.lines.push_back({game.key, line.runs(), line.hits, line.errors, line.walks, isHome});
    }
    return S_SUCCESS;
});

Roster::Batter ToBatter(int playerTID, const PlayerBaseRecordData& card) {
    auto of = [&](PlayerBaseRecord record) { return card.baseRecord[size_t(record)]; };
    using enum PlayerBaseRecord;
    return {.playerTID = playerTID,
            .AVG = of(AVG),
            .AB = int(of(AB)),
            .RUN = int(of(Runs)),
            .HIT = int(of(HIT)),
            .HR = int(of(HOMERUN)),
            .RBI = int(of(RBI)),
            .SB = int(of(SB)),
            .BB = int(of(Balls)),
            .OBP = of(OBP),
            .SLG = of(SLG)};
}

Roster::Pitcher ToPitcher(int playerTID, const PlayerBaseRecordData& card) {
    auto of = [&](PlayerBaseRecord record) { return card.baseRecord[size_t(record)]; };
    using enum PlayerBaseRecord;
    return {.playerTID = playerTID,
            .ERA = of(ERA),
            .GAME = int(of(GAME)),
            .WIN = int(of(WIN)),
            .LOSE = int(of(LOSE)),
            .SAVE = int(of(SAVE)),
            .HOLD = int(of(HOLD)),
            .P_OUT = int(of(OUT)),
            .P_BB = int(of(P_Balls)),
            .hitByPitch = int(of(BSD) - of(P_Balls)),
            .P_KK = int(of(SO)),
            .OBA = of(OBA),
            .WHIP = of(WHIP)};
}

std::string PositionText(PlayerPosition position) {
    return position == PlayerPosition::DH ? "1D" : "1" + std::to_string(+position);
}

void SetLineup(int club, DateTime date, std::vector<Roster::Player>& players, std::vector<Roster::Batter>& batters,
               std::vector<Roster::Pitcher>& pitchers) {
    for (auto& starter : League::Lineup(club, date)) {
        int playerTID = PlayerTBL::GetData(starter.cardTID)->playerTID;
        players.push_back({club, starter.turn, playerTID, PositionText(starter.position)});
        auto record = PlayerBaseRecordTBL::GetData(starter.cardTID);
        if (!record) continue;
        if (starter.position == PlayerPosition::P)
            pitchers.push_back(ToPitcher(playerTID, *record));
        else
            batters.push_back(ToBatter(playerTID, *record));
    }
}

const Handler roster([](Session&, const Net::R_TODAY_LIVE_ROSTER& asked, Roster& answer) {
    auto game = Find(&League::Game::key, std::string(asked.gameKey));
    answer.gameKey = game.key;
    SetLineup(game.home(), game.start, answer.home, answer.homeBatters, answer.homePitchers);
    SetLineup(game.away(), game.start, answer.away, answer.awayBatters, answer.awayPitchers);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
