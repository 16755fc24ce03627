#include "service/season/Rounds.h"

#include "facts/season/tables/SeasonPostSeasonTBL.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "service/account/Wallet.h"
#include "service/matches/Counters.h"
#include "service/matches/Matches.h"
#include "service/matches/Possible.h"
#include "service/missions/PlayMissions.h"
#include "service/season/Records.h"
#include "service/season/Wages.h"
#include "service/server/Handler.h"

namespace Service::Season {
namespace {
using Matches::isCount, Records::Line, Records::Span;

const Eraser goalsOfNextGame([](Session& player) {
    PlayMissions::Drop(player, Mission::Play::ContentsType::MyClubSeason);
});

void Check(bool isTrue) {
    if (!isTrue) throw Refusal{E_UNKNOWN};
}

// The round's games as they are kept. In the pennant race they are those of the schedule, each once.
std::vector<Game> GamesOf(const Round& round, const State& state) {
    std::vector<Game> games = round.otherGames;
    games.insert(games.begin(), round.game);
    for (auto& game : games) {
        Check(isCount(game.awayScore) && isCount(game.homeScore));
        game.stage = state.stage;
        game.round = state.round;
    }
    auto pairing = [](const Game& game) { return std::pair(game.awayTID, game.homeTID); };
    Check(round.game.Has(state.teamTID));
    Check(state.stage == SeriesType::PennantRace
              ? std::ranges::is_permutation(games, Scheduled(state), {}, pairing, pairing)
              : games.size() == 1);
    return games;
}

// Who may appear in a list of records, by design.
struct Entrant {
    int teamTID = 0, cardUID = 0;
};
using Entrants = std::map<int, Entrant>;

void AddComputerTeam(Entrants& entrants, const State& state, int teamTID) {
    for (auto& row : state.seasonCalendar().lineup(teamTID)) entrants[row.cardTID] = {teamTID, row.cardTID};
}

void AddLines(std::vector<Line>& lines, const Round::Records& records, const Entrants& entrants) {
    for (bool isPitcher : {false, true}) {
        Entrants left = entrants;
        for (auto& record : isPitcher ? records.pitchers : records.batters) {
            auto entrant = left.extract(record.cardTID);
            Check(entrant && std::ranges::all_of(record.values, isCount));
            Line& line = lines.emplace_back(entrant.mapped().teamTID, entrant.mapped().cardUID, isPitcher);
            std::ranges::copy(record.values, line.counters.begin());
        }
    }
}

// Everybody's record. One is refused that isn't of a card of its side, or names it twice.
std::vector<Line> LinesOf(const Round& round, const State& state) {
    Entrants own, opponent, others;
    for (auto [design, uid] : round.lineup) own[design] = {state.teamTID, uid};
    AddComputerTeam(opponent, state, round.game.OpponentOf(state.teamTID));
    for (auto& game : round.otherGames)
        for (int team : {game.awayTID, game.homeTID}) AddComputerTeam(others, state, team);
    std::vector<Line> lines;
    AddLines(lines, round.own, own);
    AddLines(lines, round.opponent, opponent);
    AddLines(lines, round.others, others);
    return lines;
}

void CountRecords(Session& player, const State& state, const std::vector<Line>& lines) {
    const Span span = state.stage == SeriesType::PennantRace ? Span::PennantRace : Span::PostSeason;
    std::map<std::pair<int, bool>, Net::PlayCounters> totals;
    for (auto& line : lines) {
        Records::Add(player, span, line);
        Counters::Add(totals[{line.teamTID, line.isPitcher}], line.counters);
    }
    for (auto& [of, counters] : totals) {
        const Line total{of.first, Line::wholeTeam, of.second, counters};
        Records::Add(player, span, total);
        if (span == Span::PennantRace && total.teamTID == state.teamTID) Records::Add(player, Span::Career, total);
    }
}

Matches::Report ReportOf(const Round& round, const State& state) {
    const Game& game = round.game;
    const bool isHome = game.homeTID == state.teamTID;
    Matches::Report report{.play = Matches::clubPlay,
                           .team = state.teamTID,
                           .ownScore = isHome ? game.homeScore : game.awayScore,
                           .otherScore = isHome ? game.awayScore : game.homeScore,
                           .batters = round.own.batters,
                           .pitchers = round.own.pitchers,
                           .pattern = round.pattern};
    for (auto [design, uid] : round.lineup) report.ownCards.insert(design);
    return report;
}

// Lineup and farm learn; pitchers tire, or rest wherever they are.
std::vector<Net::SEASON_CARD_STATE> PassDay(Session& player, const Round& round, const Wages& wages) {
    std::vector<Net::SEASON_CARD_STATE> told;
    for (auto& card : Cards::All(player)) {
        const auto played = round.stamina.find(card.uid);
        const bool wasThere = played != round.stamina.end();
        const bool isIdle = card.place.list == RosterType::Inven && !wasThere && !card.usedStamina && !card.fatigue;
        if (isIdle || !PlayerTBL::GetData(card.tid)) continue;
        Stamina::PassDay(card, wasThere ? played->second : Stamina::State());
        const int learned = wages.Teach(card);
        Cards::Save(player, card);
        told.push_back({card.uid, learned, uint8_t(card.usedStamina), uint8_t(card.fatigue)});
    }
    return told;
}

bool Qualifies(const MyClub::Season::SeasonCalendar& season, int rank) {
    auto isSeeded = [rank](auto& series) { return series.firstSeedNo == rank || series.secondSeedNo == rank; };
    return SeasonSettingDifficultTBL::GetData(season.level)->isHasPostSeason &&
           std::ranges::any_of(SeasonPostSeasonTBL::GetDatas(season.postSeasonCase()), isSeeded);
}

State AfterPennantRound(Session& player, State state) {
    state.pennantRank = Standings(player, state).Find(state.teamTID)->ranking;
    State next = state;
    ++next.round;
    if (!Scheduled(next).empty()) return next;
    state.stage = SeriesType::PennantResult;
    state.isPostSeason = Qualifies(state.seasonCalendar(), state.pennantRank);
    return state;
}
}  // namespace

Booked Book(Session& player, const Round& round) {
    State state = Require(player);
    const bool isPennantRace = state.stage == SeriesType::PennantRace;
    if (!state.isMatchOpen || (!isPennantRace && !IsPostSeason(state.stage)))
        throw Refusal{E_MATCHROOM_NOT_FOUND_MATCH};

    for (auto& game : GamesOf(round, state)) AddGame(player, game);
    CountRecords(player, state, LinesOf(round, state));
    if (isPennantRace) AddToCareer(player, round.game.Lead(state.teamTID));

    const Wages wages = Wages::Claim(player, state, round);
    const Matches::Report report = ReportOf(round, state);
    auto pay = Matches::Book(player, report, wages.accountExp);
    PlayMissions::Settle(player, Mission::Play::ContentsType::MyClubSeason, report, round.lineup);
    Booked booked{.paidGames = PaidGames(player),
                  .addedGames = AddedGames(player),
                  .accountExp = pay.accountExp,
                  .rewards = std::move(pay.rewards)};
    booked.gained = wages.PayGold(player, booked.rewards);
    booked.cards = PassDay(player, round, wages);
    booked.wallet = Wallet::All(player);

    state.isMatchOpen = false;
    booked.state = isPennantRace ? AfterPennantRound(player, state) : state;
    Save(player, booked.state);
    return booked;
}
}  // namespace Service::Season
