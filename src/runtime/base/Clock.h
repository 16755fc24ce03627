#pragma once
#include <cstdint>

#include "runtime/base/Dates.h"

// Every clock of the game. Game time follows the time scale and stands still at 0; real time doesn't care.
// Within a fixed step, the game time and its delta are those of the step.
namespace Clock {
inline constexpr float step = 0.02f;  // the length of a fixed step, in seconds of game time

float Delta();  // game time since the last frame
float UnscaledDelta();
double GameTime();
double UnscaledTime();  // real time since the start, as of this frame
double SinceScene();    // game time since the scene was loaded
double RealTime();      // real time since the start, to the moment
int64_t FrameCount();

float TimeScale();
void SetTimeScale(float scale);

DateTime Now();  // the local wall clock
DateTime UtcNow();
// For walks and tests, which live through days. The wall clock runs on from there; game time and real time stay.
void SetUtcNow(DateTime now);
void MoveDate(TimeSpan by);
bool isDateMoved();

// For the frame loop only.
void BeginFrame(double realSeconds);
bool BeginStep();  // while (BeginStep()): what is due in this frame
void SceneChanged();
// Without a window, frames are what moves time: each one takes 1/60 s on every clock, the wall clock included.
void DriveByFrames(DateTime utcStart);
bool isDrivenByFrames();
}  // namespace Clock
