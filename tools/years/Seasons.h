#pragma once
#include "cards/records/RecordUtility.h"
#include "facts/season/SeasonLevelRules.h"
#include "facts/season/SeasonRewardRules.h"
#include "service/season/OpenGames.h"
#include "tools/years/Trading.h"

namespace Years {
// One season after the other: the first in the Sandlot, then in the highest league that is open to him.
struct WithSeasons : WithTrading {
    using WithTrading::WithTrading;
    using PlayType = Match::PlayType;

    static constexpr int leagues = 6;

    // Quick games need tickets, which he buys when he has none left.
    void PlayGames(int byHand, int quick) {
        constexpr int tickets = 107;
        isLoaded = false;
        for (int played = 0; played < byHand + quick;) {
            const bool isQuick = played >= byHand;
            if (isQuick && !Count(ticketTID)) {
                Booked("tickets", [&] { Buy(tickets, person.ticketOffer); });
                if (!Count(ticketTID)) return;
                ASSERT_TRUE(Reload());
                isLoaded = false;
            }
            const SeriesType before = stage();
            played += GoOn(isQuick ? PlayType::Quick : PlayType::Play);
            if (stage() != before) isLoaded = false;
        }
    }

    int HighestOpen() {
        SeasonLevels results;
        for (auto [level, won, played] :
             store.Rows<int, int, int>("SELECT level, won, played FROM seasonLevel WHERE account = ?", account()))
            results.Add(level, {.winCount = won, .playCount = played});
        int level = leagues;
        while (!results.IsOpen(level)) --level;
        return level;
    }

protected:
    // The pennant races he has played, with those who led them.
    std::ofstream races;
    int wins = 0, losses = 0, titles = 0, highestAllowed = leagues;
    std::string place = "-", october = "-";

private:
    SeriesType stage() {
        return SeriesType(store.Value<int>("SELECT stage FROM season WHERE account = ?", account()).value_or(0));
    }
    static void Must(bool isDone, const std::string& what) {
        if (!isDone) throw Error("his season stops: " + what);
    }
    bool Request(Net::Result (*send)(), uint16_t answer) { return send().isOK() && Answered(answer); }

    // The season's next step. True when that was a game of his.
    bool GoOn(PlayType type) {
        using namespace Net::GProtocol;
        switch (stage()) {
            case SeriesType::None: Must(Start(LeagueToPlay()), "none starts"); return false;
            case SeriesType::PennantRace: PlayRound(type); return true;
            case SeriesType::PennantResult:
                Must(Load(), "no result is loaded");
                TellRace();
                Must(Request(OnSend_R_SEASON_REWARD, Net::A_SEASON_REWARD::id), "no prize for its race");
                return false;
            case SeriesType::PostSeason_C:
            case SeriesType::PostSeason_B:
            case SeriesType::PostSeason_A:
            case SeriesType::PostSeason_S: return PlayInOctober(type);
            case SeriesType::SeriesResult: {
                const int rank = *store.Value<int>("SELECT seriesRank FROM season WHERE account = ?", account());
                const bool isTitle = rank == MyClub::Utility::championRank;
                october = isTitle ? "title" : std::to_string(rank);
                titles += isTitle;
                Must(Request(OnSend_R_SEASON_POSTSEASON_REWARD, Net::A_SEASON_POSTSEASON_REWARD::id),
                     "no prize for October");
                return false;
            }
            default: Must(Request(OnSend_R_SEASON_END, Net::A_SEASON_END::id), "it has no end"); return false;
        }
    }
    // Where he lost more than he likes, he comes back with a better club.
    int LeagueToPlay() {
        const int highest = std::min(highestAllowed, HighestOpen());
        const bool isTooHard = highest == tooHard && club().mainRosterOverall() < enoughForThat;
        return std::max(1, highest - isTooHard);
    }
    void PlayRound(PlayType type) {
        if (!league().GetMatchPlaying() || !isLoaded) Must(Load(), "no round is loaded");
        isLoaded = true;
        if (league().GetMatchPlaying()->isAllStar) PassEventsOver();
        ticketUID = ItemUID(ticketTID);
        Must(Open(type), "no game opens");
        PlayOut(type);
        BookGame(type, [this] { Must(FinishRound(), "no round is finished"); });
        Tally();
    }
    // Neither derby nor all-star game counts for anything.
    static void PassEventsOver() {
        constexpr int neverDue = 99;
        league().scheduleInfo.hrDerbyIndex = league().scheduleInfo.allStarIndex = neverDue;
        league().ApplyNextRound();
    }
    bool PlayInOctober(PlayType type) {
        using namespace Net::GProtocol;
        Must(Load() && Request(OnSend_R_SEASON_POSTSEASON_INFO, Net::A_SEASON_POSTSEASON_INFO::id), "no bracket");
        if (league().OnNextRound(false) == MyClub::Season::NextRound::GoToMain) {
            const bool isQuick = type == PlayType::Quick;
            ticketUID = ItemUID(ticketTID);
            OnSend_R_SEASON_POSTSEASON_MATCH_START(type, {}, isQuick ? ticketUID : 0, isQuick);
            Must(Answered(Net::A_SEASON_POSTSEASON_MATCH_START::id), "no game opens in October");
            PlayAWhile();
            PlayOut(type);
            BookGame(type, [this] {
                Must(league().ApplyRoundFinish(true) &&
                         Request(OnSend_R_SEASON_POSTSEASON_MATCH_END, Net::A_SEASON_POSTSEASON_MATCH_END::id),
                     "no game of October counts");
            });
            return true;
        }
        const SeriesType series = league().seriesType();
        Must(league().PlayOutSeries(series) && OnSend_R_SEASON_POSTSEASON_SIMULATION(series, 1).isOK() &&
                 Answered(Net::A_SEASON_POSTSEASON_SIMULATION::id),
             "the others don't play");
        return false;
    }
    // What he plays by hand tells of the balls that he has hit, and is paid for that.
    void PlayOut(PlayType type) {
        PlayQuickly();
        if (type != PlayType::Play) return;
        auto game = Service::Season::OpenGames::Require(session());
        game.pattern.paths = {{.index = 0, .directions = {8, 9, 8}}};
        Service::Season::OpenGames::Save(session(), game);
    }
    void BookGame(PlayType type, const std::function<void()>& finish) {
        Booked(type == PlayType::Quick ? "quick games" : "games by hand", finish);
    }

    void Tally() {
        const auto games = store.Rows<int, int, int>(
            "SELECT home, awayScore, homeScore FROM seasonGame WHERE account = ?1 AND (away = ?2 OR home = ?2)"
            " ORDER BY id DESC LIMIT 1",
            account(), club().teamTID);
        for (auto [home, awayScore, homeScore] : games) {
            const int lead = (home == club().teamTID ? 1 : -1) * (homeScore - awayScore);
            wins += lead > 0;
            losses += lead < 0;
        }
    }
    void TellRace() {
        using Kind = UnitEnum::PlayerRecord;
        constexpr double fewWins = 0.45;
        constexpr int better = 2;
        auto& own = *league().userTeam();
        place = std::to_string(own.ranking());
        if (own.rankInfo->winRate < fewWins) {
            tooHard = league().level();
            enoughForThat = club().mainRosterOverall() + better;
        }
        races << dayNumber << ',' << league().level() << ',' << place << ',' << own.rankInfo->winRate << ','
              << club().mainRosterOverall();
        for (Kind kind : {Kind::B_AVG, Kind::B_Homerun, Kind::B_RBI, Kind::P_Win, Kind::P_ERA, Kind::P_PStrikeOut}) {
            auto& best = *league().playerRecRanking().GetTopRankers(kind).at(0).record;
            races << ',' << NameOf(kind) << '=' << Manage::Record::Utility::GetRecordValue(kind, &best) << " of "
                  << best.cardTID;
        }
        races << std::endl;
    }

    bool isLoaded = false;
    int tooHard = 0, enoughForThat = 0;  // the league, and the overall that he wants for it
};
}  // namespace Years
