#pragma once
#include "engine/core/EngineTypes.h"
#include "match/presentation/camera/CameraType.h"

namespace Tavo::Mechanism {
class RunnerAI;
}

namespace Match {
// When the camera leaves the ball for those who come home, and when it goes back. A play on anybody else wins.
class PlateWatch {
public:
    void Update(bool isWanted);  // every step of a play
    static bool IsRunCertain();  // no throw can be in time, and nobody else is on his way
    // Once the play is over: him at his bench, if he ties the game, takes the lead or the hitter is out, else the
    // hitter.
    static void ShowLastRun();

private:
    bool IsNewsFresh() const;
    void StayOrLeave();
    void Show(const Engine::RunnerAI& runner);
    void GoBackToBall();

    E_PLAYER_POSITION shown = TOTAL;  // who comes home
    float sinceHome = 0;              // seconds
    int outs = 0;
    float sinceOut = 0;       // the last of them, in seconds
    float sinceLoose = 0;     // the ball off the bat
    CameraType shotOfBall{};  // that it left for the plate
};
}  // namespace Match
