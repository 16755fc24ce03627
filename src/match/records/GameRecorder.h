#pragma once
#include "cards/records/GameSituationType.h"
#include "facts/match/FieldType.h"
#include "match/records/PitcherDecisionRules.h"
#include "match/records/TeamRecorder.h"

namespace Match {
class GameKeeper;
class GameManager;
class Player;

// The scorer of a match: it turns what happens into records, and never changes what happens.
class GameRecorder {
public:
    explicit GameRecorder(GameManager& gameMgr);  // once the match has its teams and its scoreboard
    ~GameRecorder();
    void Reset();

    // For the match that is running. Without one, or without the player, they do nothing.
    static void OnGameStart();
    static void OnGameEnd();
    static void OnChangePlayer(Player* inPlayer, Player* outPlayer, bool isBatter);
    static void OnEnterAtBat(Player* batter, Player* pitcher);
    static void OnSingleHit(Player* batter);
    static void OnDoubleHit(Player* batter);
    static void OnTripleHit(Player* batter);
    static void OnHomeRun(Player* batter);
    static void OnBaseOnBalls(Player* batter);
    static void OnHitByPitchedBall(Player* batter);
    static void OnSacrificeHit(Player* batter);
    static void OnBaseByError(Player* batter);
    static void OnStrikeOut(Player* batter, bool isOut = true);  // he may reach first on a dropped third strike
    static void OnHitOut(Player* batter);
    static void OnAtBat(Player* batter);       // on base: without a hit, or as far as this game knows
    static void OnRunnerOut(Player* pitcher);  // an out that is not the batter's
    static void OnStolenBase(Player* runner, bool isSucceeded);
    static void OnRunsScored(Player* runner);
    static void OnRunsBattedIn(Player* batter, int runs);
    static void OnError(Player* defender, int count);
    static void OnSituation(GameSituationType type, const Player* player, int extraValue = 0);
    static GameKeeper* keeper();  // who hears of every record, where there is one

    // The pitchers of record, so far
    void ChangeScore();  // after every turn
    void ApplyPitchers(int winCardTID, int loseCardTID, int saveCardTID, int homeHoldCondition, int awayHoldCondition);
    FieldType leadTeam() const;
    int winPitcherUID() const { return decisions.win; }  // cardTIDs, 0 for nobody
    int losePitcherUID() const { return decisions.lose; }
    int savePitcherUID() const { return decisions.save; }

    TeamRecorder awayTeam, homeTeam;

private:
    void ChangePitcher(const PlayerRecorder& pitcher);
    void GameEnd();
    void ReadGame();
    void WriteHolds();
    PlayerRecorder* GetPitcherRecorder(int cardTID, bool isOfLeader) const;

    static inline GameRecorder* running = nullptr;
    GameManager& gameMgr;
    bool isStarted = false;
    PitcherDecisionRules::Decisions decisions;
    PitcherDecisionRules::Game game;
};
}  // namespace Match
