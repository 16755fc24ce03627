#pragma once
#include <optional>
#include <string_view>
#include <vector>

#include "runtime/base/Math.h"
#include "runtime/base/Random.h"

namespace Match {
struct PersonKind {
    static const PersonKind& Named(std::string_view name);

    std::string_view name;
    float hand;   // by how much his press errs, in real seconds: a standard deviation. None: he presses at any moment
    float chase;  // how far outside the zone he still swings, in metres
    float lateness = 0;  // his habit, in real seconds: below 0 he is early
    float sleepy = 0;    // the share of pitches that he only looks at
};

// What the screen shows of a pitch on its way.
struct PitchSight {
    Vec3 ball{0};               // where it is
    float growth = 1;           // how much larger it is drawn than when it left the hand
    std::optional<float> ring;  // how far the ring around the pitch's spot still has to close
    std::optional<Vec2> spot;   // where the pitch will cross the plate, if that is marked
};

// Somebody at bat who knows only what he sees and is told. He presses when the ring has closed. Without a ring he goes
// by the ball: he presses when it looks as near as it did when rings closed, and if he is told that he was early or
// late, he lets it come nearer the next time, or less near. Times are game seconds, of any clock.
class PitchReader {
public:
    // Lateness is his habit, in real seconds: below 0 he is early.
    PitchReader(const PersonKind& kind, uint64_t seed, float lateness = 0)
        : kind(kind), lateness(lateness), chance(seed, "person") {}

    void GetReady();                                                  // for the next pitch
    std::optional<double> Look(const PitchSight& sight, double now);  // when he pressed, if it was since the last look
    void Hear(std::string_view fault);                                // what he did wrong, in the screen's words

    std::string_view name() const { return kind.name; }
    Vec2 aim() const { return crossing() + fingerSlip; }  // where he moves the bat, if that is up to him
    float error() const { return slip; }                  // of this press, in game seconds: below 0 he is early

private:
    Vec2 crossing() const;  // where he expects the pitch
    float Gauss();

    static constexpr float atThePlate = 1.2f, firstLesson = 0.2f, leastLesson = 0.015f;

    const PersonKind& kind;
    const float lateness;
    Random chance;
    float ripeness = atThePlate;  // how often the ball has doubled when it is time to press
    float lesson = firstLesson;   // by how much he changes that when he is told to
    bool wasLate = true;
    std::vector<PitchSight> seen;  // of this pitch
    double released = 0;
    float slip = 0;
    Vec2 fingerSlip{0};  // of this aim, in metres at the plate
    bool isDone = false;
};
}  // namespace Match
