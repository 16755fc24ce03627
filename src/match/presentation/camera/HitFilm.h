#pragma once
#include "engine/core/EngineTypes.h"
#include "match/presentation/ball/ShownFlight.h"
#include "match/presentation/camera/PlayFrame.h"

namespace Tavo::Mechanism {
class RunnerAI;
}

namespace Match {
// How a play is filmed: what has to be seen of it, which depends on what was seen before.
class HitFilm {
public:
    void Start(float closestView);
    PlayFrame::Scene Look(Vec3 eye, Vec3 target);        // the target has the ball, unless that is batted
    PlayFrame::Scene LookAtPlay(Vec3 eye, Vec3 target);  // whoever hit it, and however far

    static bool IsHomeRun();
    static bool IsHighFly();
    static bool IsPopToCatcher();

    PlayFrame frame;
    ShownFlight flight;     // of the ball off the bat
    Vec2 seenOffTheBat{0};  // where it was then, in half heights of the picture from behind the plate

private:
    PlayFrame::Scene LookAtHomeRun(Vec3 eye) const;
    PlayFrame::Scene LookAtPop(Vec3 eye) const;
    void AddRunner(PlayFrame::Scene& scene);
    bool IsBallAtSlide(Vec3 ball) const;
    const Engine::RunnerAI* WhoHasArrived() const;
    const Engine::RunnerAI* WhoIsPlayedOn(Vec3 ball) const;
    const Engine::RunnerAI* WhoRuns(Vec3 ball) const;

    E_PLAYER_POSITION lastLeader = ePP_BATTER;  // the runner who was furthest on when last one ran
    bool isAboutSlide = false;                  // his, wherever the ball is
    std::optional<Vec3> lastSlide;              // the base to which he came close
};
}  // namespace Match
