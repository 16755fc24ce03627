#pragma once
#include <map>

#include "cards/records/BatterRecord.h"
#include "cards/records/GameSituationType.h"
#include "cards/records/PitcherRecord.h"
#include "engine/core/EngineTypes.h"
#include "match/records/PitcherDecisionRules.h"
#include "protocol/packets/LadderPlayPackets.h"
#include "protocol/packets/MatchStepPackets.h"
#include "service/duel/Squad.h"

namespace Service::Duel {
using Match::HitResult;
using Batting = BatterRecordType;
using Pitching = PitcherRecordType;

// How a match stands and what everybody has done in it, reckoned from what the games tell. Cards are named by their
// design, which says who they are only together with their side.
class Scorebook {
public:
    struct Player {
        Net::MATCH_PLACES begins, places;       // at first, and now
        int batterOrder = 0, pitcherOrder = 0;  // as how many he came into his place; 0 while he hasn't
        std::array<int16_t, 18> batting{}, pitching{};
        WIRE(begins, places, batterOrder, pitcherOrder, batting, pitching)
    };
    struct Team {
        int batter() const;  // who is up
        int pitcher() const;
        bool Change(const Net::MATCH_CHANGE& change);  // false when it can't be made

        std::map<int, Player> players;
        int battingIndex = 0, starter = 0, pitchCount = 0;
        std::vector<Net::Numbered<Net::MATCH_CHANGE>> changes;
    };

    Scorebook(const Rules& rules, const BothSides<Squad>& squads);

    // A turn: one pitch or pick-off, and what follows it. Runner 0 is the batter, the others are those of their base.
    void BeginTurn(const Net::MATCH_PITCH& pitch);
    void OnSwing(HitResult result, bool isFoul, bool isBunt = false);
    void OnThrowEnd(HitResult result);
    void OnBaseReach(size_t runner, int base);
    void OnCall(size_t runner, bool isOut);
    bool MayBeOut(size_t runner) const;  // the side in the field can't call it otherwise
    void OnError(int fielder, int endOfHit);
    bool isPitchDecided() const { return isPickOff || result != HitResult::None; }
    int EndPlay();  // everybody stands where he may stay; answers the runs that this has brought
    void EndTurn();

    // Between two turns
    bool isBatterDone() const { return !hasBatter; }
    bool isHalfOver() const { return standing.outCount >= Match::GameEndRules::outsOfAHalf; }
    bool isGameOver() const { return Match::GameEndRules::IsGameEnd(standing, rules.lastInning); }
    void AdmitBatter() { hasBatter = true; }
    void ChangeHalf();
    void EndGame();  // names the pitchers of record
    // What the game in the field made of the turn. Numbered, for both games.
    std::vector<Net::Numbered<Net::MATCH_SITUATION>> Write(const std::vector<Net::MATCH_SITUATION>& told);
    // False when one of them can't be made; none is then.
    bool Change(Side side, const std::vector<Net::MATCH_CHANGE>& wanted);

    Side batting() const { return standing.isBottom ? home : away; }
    Side fielding() const { return Other(batting()); }
    int score(Side side) const {  // as it can be told
        return std::min<int>(side == home ? standing.homeScore : standing.awayScore, UINT8_MAX);
    }
    Net::RUNNER_CARDS runnerCards() const { return {bases[0].cardTID, bases[1].cardTID, bases[2].cardTID}; }
    int CountOf(Side side, Batting type) const;
    int CountOf(Side side, Pitching type) const;
    Net::MATCH_RECORDS Records() const;
    std::vector<Net::MATCH_RECORD> RecordsOf(Side side, bool isPitcher) const;  // as matches are booked
    Net::MATCH_DECISIONS Decisions() const { return {decisions.win, decisions.lose, decisions.save}; }
    Net::E_MATCH_GAME_RESULT Result() const;

    // All that it knows between two batters, for a store. It is read into the book of the same rules and squads.
    template <class Archive>
    void Fields(Archive& archive) {
        for (Team& team : teams) {
            std::vector<Entry> entries;
            for (auto& [card, player] : team.players) entries.push_back({card, player});
            archive(entries, team.battingIndex, team.pitchCount, team.changes);
            for (auto& [card, player] : entries) team.players[card] = player;
        }
        archive(standing.inning, standing.isBottom, standing.outCount, standing.awayScore, standing.homeScore, strikes,
                balls, holds, intentionalWalks, walksInARow, scores, situations, bases, decisions.lead, decisions.win,
                decisions.lose, decisions.save, holdConditions);
    }

    Rules rules;
    BothSides<Team> teams;
    Match::GameEndRules::Standing standing;
    int strikes = 0, balls = 0;
    // Of the side in the field, in this half. Hit batters are in the row, and intentional walks are not.
    int holds = 0, intentionalWalks = 0, walksInARow = 0;
    std::vector<Net::MATCH_INNING_SCORE> scores;
    std::vector<Net::Numbered<Net::MATCH_SITUATION>> situations;

private:
    struct Runner {
        int cardTID = 0, pitcherTID = 0;  // who answers for his run; below 0 when it isn't earned
        int base = 0;                     // 4 is home
        bool isOut = false;

        bool isThere() const { return cardTID && !isOut; }
        WIRE(cardTID, pitcherTID, base, isOut)
    };
    struct Entry {
        int cardTID = 0;
        Player player;
        WIRE(cardTID, player)
    };
    static constexpr int homePlate = 4;

    void BeginHalf();
    void Out(size_t runner);
    bool IsForced(size_t runner) const;
    bool IsPushedOn(size_t runner) const;
    void MoveByRule();
    void PushOn();
    void CountRuns();
    bool hasScored(const Runner& runner) const;
    int RunsOfPlay() const;
    bool isWalkOff() const;
    bool isFreePass() const { return result == HitResult::Balls || result == HitResult::HitByPitch; }
    bool isTurnAtBatOver() const;
    bool isBallInPlay() const { return !isFoul && result >= HitResult::FlyOut && result <= HitResult::Homerun; }
    void TakeBases();
    void CountPitch();
    void CountWalks();
    void WriteWhatWasSeen();
    Match::GameSituationType SeenEnding() const;
    bool isSacrifice() const;
    void Book(const Net::MATCH_SITUATION& situation);
    void BookTurnAtBat(std::initializer_list<Batting> his, std::initializer_list<Pitching> pitchers);
    void ForgiveRun();
    Match::PitcherDecisionRules::Game ReadPitchers() const;
    void WriteHolds(const Match::PitcherDecisionRules::Game& game);
    void HonourStarter(Side side, const std::vector<Match::PitcherDecisionRules::Outing>& pitchers);

    std::array<Runner, 3> bases;
    std::array<Runner, 4> play;  // the batter, then the runners, while the ball is alive
    HitResult result = HitResult::None;
    bool isFoul = false, isBunt = false, isPickOff = false, isIntentional = false, isPlayOver = true,
         areRunsCancelled = false;
    bool hasBatter = false, isTurnAtBatBooked = false;
    int outsBefore = 0, lastBatter = 0;
    int hitEndsAt = homePlate;   // what the batter takes beyond it he owes to an error
    std::vector<int> misplayed;  // a fielder for each error that is still to be written
    Match::PitcherDecisionRules::Decisions decisions;
    BothSides<int> holdConditions{};
};
}  // namespace Service::Duel
