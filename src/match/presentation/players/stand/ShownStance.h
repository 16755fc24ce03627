#pragma once
#include <array>

#include "match/presentation/players/stand/BagStory.h"
#include "match/presentation/players/stand/Stride.h"

class Doing;

// Why he is seen elsewhere than the game has him. Each goes by where those before it want him.
struct Wishes {
    struct Dodge {
        Vec3 way{0};
        float due = 0;  // seconds
    };

    Vec3 detour{0};             // he would hide the play, or run through it
    float turn = 0;             // degrees, so that he still faces what he watches from there
    Vec3 lane{0};               // somebody needs the ground
    Vec3 bag{0};                // he needs a foot on a base, or leaves it to somebody
    std::optional<Dodge> ball;  // it flies past him, and not through him
};

// Where a man is seen to stand: between the last two steps of the game, and beside that as `WeighPlaces` wishes.
class ShownStance {
public:
    struct Place {
        Vec3 position{0};
        Quat rotation{1, 0, 0, 0};
    };
    static constexpr std::array foresight{0.2f, 0.4f};  // seconds

    void Step(const Place& place, const Doing& doing);  // as the game has him
    void Leave() { isThere_ = false; }
    void TakeMark();  // a cut has placed him

    bool isThere() const { return isThere_; }
    bool hasJumped() const { return hasJumped_; }
    Vec3 place() const { return now.position; }
    Vec3 velocity() const;  // on the ground
    Vec3 stand() const { return place() + wishes.lane + wishes.bag; }

    // In each frame. The share is that of the way from one step to the next.
    Place Turn(float share, float seconds, std::optional<Vec3> faced, Vec3 hips);
    Vec3 Advance(float seconds, float due);  // the velocity of his legs; so soon he is to do something else
    // He is in another motion. Answers how far he has gone since the last one began, if that had his stride in it.
    std::optional<Vec3> Begin(const Place& place, bool hasOwnStride);
    void Settle(Vec3 place);                                                             // after a jump
    Place RunFromMark(const Place& place, Vec3 velocity, float degrees, float seconds);  // in a cut
    Vec3 SeenAt(Vec3 place) const { return anchor.value_or(place) + stride.way(); }

    Wishes wishes;
    Stride stride;
    BagStory bag;
    std::array<Vec3, 2> course;  // where he will be by then

private:
    void RunOn(const Doing& doing);

    Place before, now;
    Place fromMark;              // how far he has run in a cut
    std::optional<Vec3> anchor;  // where a motion began that has his stride in it
    Quat facing{1, 0, 0, 0};     // the game turns him at once; he takes a moment
    bool isThere_ = false, hasJumped_ = true;
};
