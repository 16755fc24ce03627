#pragma once
#include <string_view>

#include "facts/match/PlayModuleType.h"
#include "facts/season/SeriesType.h"
#include "foundation/Singleton.h"
#include "foundation/base/BitFlag.h"
#include "foundation/base/TStateManager.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/object/Action.h"

namespace MyClub {
namespace Auto {
ENUM(Step, None, Entry, RoundCheck, MatchCheck, MatchStart, MatchDoing, MatchResult, MatchResultEx, NextRound)

// A run of games.
struct Config {
    Season::SeriesType seriesType = Season::SeriesType::PennantRace;  // it ends with this stage
    Match::PlayType playType = Match::PlayType::Quick;
    Bit32Flag itemCheckFlag;  // the play types that always take a ticket
    int maxPlayCount = 144;
    bool matchResult = false;  // it ends on the last game's result, not at the hub after it
    int64_t delayTicks = 500;  // milliseconds between what would be the player's taps
    float timeScale = 3;       // while it starts a game or shows a result
    float expBoxViewTime = 2, resultViewTime = 2;
    bool isNextRound = false;                         // the result's pages aren't turned
    bool isPlayHRDerby = true, isPlayAllStar = true;  // it stops for these
};

// Whoever shows a run.
class IControl {
public:
    virtual ~IControl() = default;
    virtual void OnActiveUI(int playCount, int maxCount, Action<> onBreak) = 0;
    virtual void OnRefreshUI(int playCount, int maxCount) = 0;
    virtual void OnBreakUI() = 0;
    virtual void OnLOG(Step step, std::string_view logInfo) = 0;
};
}  // namespace Auto

// Plays games of the season one after the other. It watches which sub-scene is there and does what the player's taps
// would do, so it knows none of the season's rules. Its steps are in AutoSteps.cpp.
class AutoPlayer : public Singleton<AutoPlayer> {
public:
    AutoPlayer();

    void Play(const Auto::Config& cfg, Auto::IControl* ctrl);
    void Update();  // each frame
    void Break();   // the player has had enough
    void Stop();

    // For the steps
    void Next(Auto::Step step);
    void Start();  // one more game begins
    void LOG(int stringID) const;

    const Auto::Config& autoCfg() const { return config; }
    Auto::Step autoStep() const { return stepMgr.currentState(); }
    bool isPlaying() const { return autoStep() != Auto::Step::None; }
    int curPlayCount() const { return playCount; }

private:
    void AddSteps();
    void Delay() { delayTimer.ActiveRealSeconds(float(config.delayTicks) / 1000); }

    TStateManager<Auto::Step> stepMgr;
    Auto::Config config;
    Auto::IControl* autoCtrl = nullptr;
    ExpireTimer delayTimer;
    int playCount = 0;
};
}  // namespace MyClub
