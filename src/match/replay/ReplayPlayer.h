#pragma once
#include <functional>

#include "match/replay/Clip.h"
#include "runtime/object/Shared.h"

// Plays a clip again: it puts the match back to where the play began, and then does at its time all that was recorded.
class ReplayPlayer {
public:
    void SetPlayClip(Shared<Replay::Clip> clip);
    void Clear();
    bool IsChangeInning() const;  // another half inning than that of the clip before it
    Match::GameStateType GetNextState() const;

    void OnReplayStart();
    void OnPitchingEvent();
    void OnInvokeEvent();                     // the pitch leaves the hand
    void Update(Match::GameStateType state);  // every half step, as the recorder's clock

    Shared<Replay::Clip> playClip;  // none between replays

private:
    struct Cue {
        double time;
        std::function<void()> play;
    };

    Shared<Replay::Clip> prevClip;
    std::vector<Cue> cues;  // still to come, the last one first
    double replayTime = 0;
};
