#pragma once
#include "facts/match/DataManager.h"
#include "match/data/ResumedGame.h"
#include "match/flow/GameKeeper.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/simulator/MatchSimulator.h"
#include "protocol/packets/SeasonMatchPackets.h"
#include "protocol/season/SeasonMatch.h"
#include "tests/club/season/Season.h"

// The club's own game of a round, through the real requests.
struct WithOwnGame : WithSeason {
    static constexpr int ticketTID = 14;

    void TearDown() override {
        Match::Instance::Destroy();
        WithSeason::TearDown();
    }
    static Match::DataManager& match() { return *league().matchDataMgr; }

    // With a club that has so many tickets, at its first round.
    bool Begin(int tickets, int level = 1) {
        if (!Found()) return false;
        if (tickets) ticketUID = GiveItem(ticketTID, tickets);
        return Reload() && Start(level);
    }
    bool Open(Match::PlayType type = Match::PlayType::Quick) {
        const bool isQuick = type == Match::PlayType::Quick;
        Net::GProtocol::OnSend_R_SEASON_MATCH_START(type, {}, isQuick ? ticketUID : 0, isQuick);
        const bool isOpen = Answered(Net::A_SEASON_MATCH_START::id);
        PlayAWhile();
        return isOpen;
    }
    // From where it stands to its end, and reported.
    static void PlayQuickly(const std::function<void()>& atItsEnd = [] {}) {
        using namespace Match;
        Instance::Initialize(league().matchDataMgr, {}, true);
        Match::TakeUpGame(*match().gameLoader, *Instance::gameMgr, true);
        GameKeeper::Link(GameKeeper::Kind::SeasonQuick);
        EXPECT_TRUE(Instance::matchSimulator->Play());
        Instance::gameMgr->gameKeeper->ResetSimul();
        EXPECT_TRUE(GameKeeper::OnSend_INGAME_GAMEEND().isOK());
        atItsEnd();
        Instance::Destroy();
    }
    // The other games, the booking, and on to the next round.
    bool FinishRound() {
        if (!league().ApplyRoundFinish(true)) return false;
        Net::GProtocol::OnSend_R_SEASON_MATCH_END();
        if (!Answered(Net::A_SEASON_MATCH_END::id) || !league().ApplyRoundResult()) return false;
        league().OnNextRound(true);
        return true;
    }
    // The game is killed once the service has all that it sent, and started anew.
    bool Restart() {
        Net::GProtocol::OnSend_R_SEASON_ACTION_PLAY();
        const bool isHeard = Answered(Net::A_SEASON_ACTION_PLAY::id);
        Match::Instance::Destroy();
        return isHeard && Reload() && Load();
    }
    Net::Result Resume() {
        Net::GProtocol::OnSend_R_SEASON_MATCH_CONTINUE();
        Answered(Net::A_SEASON_MATCH_CONTINUE::id);
        return ResultOf(Net::A_SEASON_MATCH_CONTINUE::id);
    }

    // All that the season has counted of its players.
    static auto Counters() {
        std::map<std::tuple<int, int, bool>, std::vector<int>> counters;
        auto note = [&](int team, const auto& records, bool isPitcher) {
            for (auto& each : records)
                if (each->record[0])
                    counters[{team, each->uniqueID, isPitcher}].assign(each->record.begin(), each->record.end());
        };
        for (auto& team : league().teamMgr.teams) {
            note(team->teamTID, team->recordInfo.batterRecords, false);
            note(team->teamTID, team->recordInfo.pitcherRecords, true);
        }
        return counters;
    }

    int ticketUID = 0;
};
