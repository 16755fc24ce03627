#pragma once
#include <optional>

#include "cards/records/StreakRecord.h"
#include "cards/records/TotalRecord.h"

class PlayerBase;

namespace Match {
class TeamRecorder;

// One player's records of a match. What is added to them is told to the keeper.
class PlayerRecorder {
public:
    using Batting = BatterRecord::Type;
    using Pitching = PitcherRecord::Type;
    using Streak = StreakRecord::Type;

    PlayerRecorder(TeamRecorder& teamRecorder, const PlayerBase& card);
    void Reset();
    bool isGamePlay() const { return batterRecord.isGamePlay() || pitcherRecord.isGamePlay(); }

    int GetRecord(Batting type) const { return batterRecord.GetRecord(type); }
    int GetRecord(Pitching type) const { return pitcherRecord.GetRecord(type); }
    StreakRecord::Value GetRecord(Streak type) const;
    BatterRecord BattingAsSeen() const;  // with a hit that is still to be told
    void AddRecord(Batting type, int value = 1);
    void AddRecord(Pitching type, int value = 1);
    void SetRecord(Batting type, int value) { batterRecord.SetRecord(type, value); }
    void SetRecord(Pitching type, int value, bool isSend);
    void SetRecord(Streak type, StreakRecord::Value value, bool isSend);

    // Coming into the game. Of two batters, he who is replaced is the one that is told.
    void OnEnterPlayer(int lineup, int order);
    void OnChangePlayer(PlayerRecorder& in) const;
    void OnStartPitcher();

    // At bat, for him and for the pitcher he faces
    void OnEnterAtBat(PlayerRecorder* pitcher) {
        opponentPitcher = pitcher;
        isBaseOfError = false;
    }
    void OnHit(Batting kind);  // Hit1, Hit2, Hit3 or Homerun
    void OnBaseOnBalls() { OnFreePass(Batting::Balls, Pitching::Balls); }
    void OnHitByPitchedBall() { OnFreePass(Batting::BallD, Pitching::BallD); }
    void OnSacrificeHit();
    void OnBaseByError();
    void OnStrikeOut(bool isOut);
    void OnHitOut();
    void OnAtBat();  // he is on base. A hit or an error is told after it
    void OnRunsBattedIn(int runs) { AddRecord(Batting::RBI, runs); }

    void OnStolenBase(bool isSucceeded);
    void OnRunsScored();
    void OnError(int count);
    void OnPError(int count);
    void OnRunnerOut() { AddRecord(Pitching::Outs); }

    void OnStarterPoint();
    void OnGameEnd();
    bool IsQualityStart() const;
    bool IsShutoutGame() const { return !GetRecord(Pitching::ER); }
    bool IsNoHitNoRun() const { return IsShutoutGame() && !GetRecord(Pitching::PHit); }
    bool IsPerfectGame() const { return IsNoHitNoRun() && !pitcherRecord.BSD(); }

    void SetSeasonRecord(const Shared<IRecord>& record);
    void RefreshTotalRecord();

    const int cardUID, cardTID;
    TeamRecorder& teamRecorder;
    bool isChangeable = true;  // he hasn't played yet
    BatterRecord batterRecord;
    PitcherRecord pitcherRecord;
    Shared<StreakRecord> streakRecord;          // only in the user's team
    std::optional<Batting> hitToCome;           // in a duel: what his own game has seen, until the match server tells
    PlayerRecorder* opponentPitcher = nullptr;  // who answers for his turn at bat, and for his run
    bool isBaseOfError = false;
    int newRuns = 0;                                // of this turn, for which he answers
    Shared<IRecord> sBatterRecord, sPitcherRecord;  // of the season
    TotalRecord totalRecord;

private:
    void OnFreePass(Batting his, Pitching pitchers);
    void OnStreakRecord(Streak type, bool isRenew);
    void RenewBatting(bool isHit, bool isHomerun);
    void Charge(std::initializer_list<Pitching> counters, bool isOut, bool isStrikeOut = false);
};
}  // namespace Match
