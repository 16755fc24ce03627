#pragma once
#include <vector>

#include "engine/core/EngineTypes.h"

namespace Match {
// A side's line on the scoreboard. Its walks count hit batters too.
struct BaseRecord {
    void Reset() { hits = errors = balls = 0; }  // the runs belong to the innings

    int runs = 0, hits = 0, errors = 0, balls = 0;
};

// A side's runs by innings. One that nobody has written in stays blank.
class ScoreInfo {
public:
    struct InningScore {
        int inning = 0, score = 0;
    };

    const InningScore* FindScoreInfo(int inning) const;
    void SetInningScore(int inning, int score) { Box(inning) = score; }
    void AddInningScore(int inning, int score) { Box(inning) += score; }
    int GetInningScore(int inning) const { return GetInningScore(inning, inning); }
    int GetInningScore(int startInning, int endInning) const;
    int GetTotalScore() const;

    std::vector<InningScore> scores;

private:
    int& Box(int inning);
};

// The inning, the runs and the lines of both sides. The away team bats in the top. What lies outside the innings that
// may be played is ignored, and reads 0.
class GameScoreboard {
public:
    void Reset(int startInning, int maxInning);

    int inning() const { return inning_; }
    InningType inningType() const { return inningType_; }
    int inningLimit() const { return inningLimit_; }
    void SetInning(int inning);
    void SetInningType(InningType half);
    void ChangeInning();  // to the next half

    int awayScore() const { return awayRecord.runs; }
    int homeScore() const { return homeRecord.runs; }
    int inningScore() const { return GetInningScore(inning_, inningType_); }
    void AddScore(int runs, InningType half);  // in the present inning
    void SetInningScore(int inning, InningType half, int score);
    int GetInningScore(int inning, InningType half) const;
    int GetInningScore(int startInning, int endInning, InningType half) const;

    bool IsGameEnd(int outCount) const;

    ScoreInfo awayInningScore, homeInningScore;
    BaseRecord awayRecord, homeRecord;

private:
    bool IsInning(int inning) const { return inning >= 1 && inning <= inningLimit_; }
    void SumUp();

    int inning_ = 1, inningLimit_ = 0;
    InningType inningType_ = InningType::Top;
};
}  // namespace Match
