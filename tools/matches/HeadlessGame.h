#pragma once
#include <functional>

#include "match/data/Exhibition.h"
#include "match/data/GameStateType.h"
#include "match/data/Standing.h"
#include "tools/matches/Scorebook.h"

namespace Match {
// A match without a window, turn by turn, for tools, tests and benchmarks. Only one can exist at a time, and the tables
// must be loaded. In a game from the first pitch, sums that don't add up after a turn are logged as errors.
class HeadlessGame {
public:
    bool isOver() const { return isOver_; }
    const Turn& turn() const { return turn_; }  // the latest
    SideLine Line(InningType half) const { return book.Line(half); }
    std::string Json() const;

    int steps = 0;

protected:
    explicit HeadlessGame(uint64_t seed) : seed(seed) {}
    HeadlessGame(const HeadlessGame&) = delete;
    ~HeadlessGame();

    void BeginTurn();
    void EndTurn();

    uint64_t seed;
    bool isAudited = true, isOver_ = false;
    Turn turn_;

private:
    Scorebook book;
    int runsBefore = 0;
};

class StatisticalGame : public HeadlessGame {
public:
    explicit StatisticalGame(const Exhibition& exhibition);
    void PlayToEnd();
};

class PlayedGame : public HeadlessGame {
public:
    explicit PlayedGame(const Exhibition& exhibition, const std::optional<Standing>& standing = {});

    // A game that is taken up waits for scripts: the computer neither steals nor picks off in it.
    const Turn& PlayTurn(const std::optional<Script>& script = {});
    void PlayToEnd();

    std::function<void()> step;       // moves the match on: by one fixed step, unless this is replaced
    std::function<void()> afterStep;  // for those who watch

protected:
    void Step();

private:
    void StepToPitch();
    void Force(const Script& script);
    void Direct(const Script& script, GameStateType entered);
    void WatchBall();
    void ReadResult(size_t firstSituation);

    bool isScripted;
};
}  // namespace Match
