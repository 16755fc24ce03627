/*
 * Keeps a season twice, in the game's managers and in the service that runs within the test, so
 * that the two can be compared. Requests go out as packets, and the handlers claimed in SetUp
 * bring the answers into the game's league. Start or Load makes a round ready, Simulate plays it
 * in the game, and Book enters it in the service. PlayRounds repeats this and keeps both sides in
 * step.
 */
#pragma once
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "protocol/season/SeasonInfo.h"
#include "service/season/Rounds.h"
#include "tests/club/Club.h"

// A club and its season in the real service, without the screens.
struct WithSeason : WithClub {
    using SeriesType = MyClub::Season::SeriesType;

    void SetUp() override {
        WithClub::SetUp();
        using namespace Net::GProtocol;
        claimed = {{Net::A_SEASON_PLAY_INFO::id, OnRecv_A_SEASON_PLAY_INFO},
                   {Net::A_SEASON_INFO::id, OnRecv_A_SEASON_INFO},
                   {Net::A_SEASON_INFO_TEAM::id, OnRecv_A_SEASON_INFO_TEAM},
                   {Net::A_SEASON_INFO_RECORD::id, OnRecv_A_SEASON_INFO_RECORD},
                   {Net::A_SEASON_INFO_ROUND::id, OnRecv_A_SEASON_INFO_ROUND},
                   {Net::A_SEASON_START::id, OnRecv_A_SEASON_START},
                   {Net::A_SEASON_DESTROY::id, OnRecv_A_SEASON_DESTROY}};
    }

    static SeasonManager& season() { return MyClub::Utility::seasonMgr(); }
    static MyClub::Season::ScheduleManager& league() { return MyClub::Utility::scheduleMgr(); }
    Service::Session& session() { return *server->Find(account()); }

    bool Start(int level = 1) {
        Net::GProtocol::OnSend_R_SEASON_START(level, club().teamTID);
        return Answered(Net::A_SEASON_START::id) && Load();
    }
    // All but the post-season's bracket. In the pennant race its round is then ready to be played.
    bool Load() {
        using namespace Net::GProtocol;
        // Emptied first, so that what a test compares afterwards has come from the service's
        // answers.
        season().CleanUp();
        // Each request waits for its answer before the next goes out, and the first failure ends
        // the loading. For a club without a season that is the answer to R_SEASON_INFO.
        for (auto [send, answer] : {std::pair(&OnSend_R_SEASON_PLAY_INFO, Net::A_SEASON_PLAY_INFO::id),
                                    {&OnSend_R_SEASON_INFO, Net::A_SEASON_INFO::id},
                                    {&OnSend_R_SEASON_INFO_TEAM, Net::A_SEASON_INFO_TEAM::id},
                                    {&OnSend_R_SEASON_INFO_RECORD, Net::A_SEASON_INFO_RECORD::id},
                                    {&OnSend_R_SEASON_INFO_ROUND, Net::A_SEASON_INFO_ROUND::id}})
            if (!send().isOK() || !Answered(answer)) return false;
        if (league().seriesType() == SeriesType::PennantRace) league().OnNextRound(false);
        return true;
    }

    // Simulates the round, the club's game too, and gives it as the service would know it.
    static Service::Season::Round Simulate() {
        EXPECT_TRUE(league().ApplyRoundFinish(false));
        Service::Season::Round round;
        for (auto& card : roster().GetMainRosterPlayers()) round.lineup[card->cardTID()] = card->cardUID;
        for (auto& play : league().GetMatchPlaying()->roundMatches) {
            auto& result = play.matchResult;
            const bool isOwn = play.matchInfo->isUserMatch;
            (isOwn ? round.game : round.otherGames.emplace_back()) = {.awayTID = play.matchInfo->awayTeamID,
                                                                      .homeTID = play.matchInfo->homeTeamID,
                                                                      .awayScore = result.awayScore(),
                                                                      .homeScore = result.homeScore(),
                                                                      .awayPitcherTID = result.awayStarterTID,
                                                                      .homePitcherTID = result.homeStarterTID};
            // In the other games both teams go to others; in the player's own game one is his and
            // one the opponent. The cards have to be exchanged before Append, which copies the
            // cardTID as it then stands.
            for (auto& team : {result.awayTeamRecord, result.homeTeamRecord}) {
                auto& to = !isOwn ? round.others : team->teamTID == club().teamTID ? round.own : round.opponent;
                if (&to == &round.own) GiveToOwnCards(team->batterRecords), GiveToOwnCards(team->pitcherRecords);
                Append(to.batters, team->batterRecords);
                Append(to.pitchers, team->pitcherRecords);
            }
        }
        return round;
    }
    // Straight into the service's books, as if its game had been opened and reported.
    Service::Season::Booked Book(const Service::Season::Round& round) {
        Service::Season::Booked booked;
        // The service refuses a round while no game is open, so the flag is set just before, in
        // the same transaction.
        store.Transact([&] {
            store.Run("UPDATE season SET isMatchOpen = 1");
            booked = Service::Season::Book(session(), round);
            return true;
        });
        return booked;
    }
    // So many rounds of the pennant race, in game and service.
    void PlayRounds(int count) {
        for (; count > 0; --count) {
            // The service books first because its answer names the next stage and round. The game
            // has to count the round before Next leaves it; then it takes over the places and
            // makes the new round ready for the next Simulate.
            auto next = Book(Simulate()).state;
            league().ApplyRoundResult();
            league().Next(next.stage, next.round, true);
            league().Result(next.seriesRank, next.pennantRank, next.isPostSeason);
            league().OnNextRound(true);
        }
    }

private:
    // Without a game that the service has opened, the level's cards stand in for the club's.
    static void GiveToOwnCards(const auto& records) {
        // Looks up the level's card in the line-up and takes the club's card with the same
        // lineupIndex. The records belong to the game itself, so game and service both count under
        // the club's card from here on.
        auto rows = league().scheduleInfo.seasonCalendar().lineup(club().teamTID);
        for (auto& record : records) {
            auto& row = *std::ranges::find(rows, record->cardTID, &SeasonLineupData::cardTID);
            auto card =
                record->recordType() == RecordType::Pitcher ? pitcher(row.lineupIndex) : batter(row.lineupIndex);
            record->uniqueID = card->cardUID;
            record->cardTID = card->cardTID();
        }
    }
    static void Append(std::vector<Net::MATCH_RECORD>& to, const auto& records) {
        // emplace_back returns the new entry, so the numbers are copied straight into it; its
        // values need room for all of them.
        for (auto& record : records) std::ranges::copy(record->record, to.emplace_back(record->cardTID).values.begin());
    }
};
