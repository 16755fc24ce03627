#include "runtime/base/Clock.h"

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <optional>

namespace {
// REXBALL_FRAMES=30: in a second that frames drive. Who lives many days by script asks for fewer.
const double drivenFrame = [] {
    constexpr double usual = 60, fewest = 15;
    const char* wanted = std::getenv("REXBALL_FRAMES");
    return 1 / (wanted ? std::max(std::atof(wanted), fewest) : usual);
}();
constexpr double longestFrame = 1.0 / 3;  // after a long halt the game goes on where it was, it doesn't rush

float scale = 1, delta = 0, unscaledDelta = 0;
double gameTime = 0, unscaledTime = 0, stepTime = 0, sceneStart = 0;
int64_t frames = 0;
bool inStep = false;
std::optional<DateTime> drivenStart;
TimeSpan dateShift;

double Seconds(auto timePoint) { return std::chrono::duration<double>(timePoint.time_since_epoch()).count(); }
const double started = Seconds(std::chrono::steady_clock::now());
}  // namespace

float Clock::Delta() { return inStep ? step : delta; }
float Clock::UnscaledDelta() { return unscaledDelta; }
double Clock::GameTime() { return inStep ? stepTime : gameTime; }
double Clock::UnscaledTime() { return unscaledTime; }
double Clock::SinceScene() { return GameTime() - sceneStart; }
double Clock::RealTime() { return drivenStart ? unscaledTime : Seconds(std::chrono::steady_clock::now()) - started; }
int64_t Clock::FrameCount() { return frames; }

float Clock::TimeScale() { return scale; }
void Clock::SetTimeScale(float newScale) { scale = std::max(newScale, 0.0f); }

DateTime Clock::Now() { return UtcNow().toLocal(); }
DateTime Clock::UtcNow() {
    if (drivenStart) return *drivenStart + TimeSpan::FromSeconds(unscaledTime) + dateShift;
    return DateTime::FromUnix(Seconds(std::chrono::system_clock::now())) + dateShift;
}

void Clock::SetUtcNow(DateTime now) { MoveDate(now - UtcNow()); }
void Clock::MoveDate(TimeSpan by) { dateShift = dateShift + by; }
bool Clock::isDateMoved() { return dateShift != TimeSpan(); }

void Clock::BeginFrame(double realSeconds) {
    if (drivenStart) realSeconds = drivenFrame;
    ++frames;
    unscaledDelta = float(realSeconds);
    unscaledTime += realSeconds;
    delta = float(std::min(realSeconds, longestFrame)) * scale;
    gameTime += delta;
}

bool Clock::BeginStep() {
    inStep = scale > 0 && stepTime + step <= gameTime;
    if (inStep) stepTime += step;
    return inStep;
}

void Clock::SceneChanged() { sceneStart = gameTime; }

void Clock::DriveByFrames(DateTime utcStart) {
    drivenStart = utcStart - TimeSpan::FromSeconds(unscaledTime) - dateShift;
}
bool Clock::isDrivenByFrames() { return drivenStart.has_value(); }
