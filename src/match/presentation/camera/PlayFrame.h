#pragma once
#include <optional>

#include "runtime/base/Math.h"

namespace Match {
// What is seen of a ball's play: the ball with whoever waits for it, and the lead runner while he is near it. It is as
// close as that allows, and changes softly.
class PlayFrame {
public:
    struct Scene {
        Vec3 eye, play;  // the camera, and where the ball is played
        std::optional<Vec3> ball, runner;
        std::optional<Vec3> ballSoon = {};  // where a fly is in a moment, so that we close in as it comes down
        bool isThrown = false;              // the ball, from one fielder to another
        bool isRunnerHome = false;          // or at his base: then it is about him, wherever the ball is
        std::optional<Vec3> fielder = {};   // who waits for a high fly
        std::optional<Vec3> base = {};      // to which the runner is close: his slide is worth a wider picture
        bool isAmongMany = false;           // the fielder: he is one of those to whom a home run goes
        bool isAtScreen = false;            // nobody sits there: we see the whole big screen, and the crowd beside it
        bool isCatch = false;               // of a fly: it is about him, and he is seen large
    };
    void Start(float closeView) {
        *this = {};
        closest = closeView;
    }
    void Keep(const Scene& scene, float seconds);

    Vec3 LookAt(const Scene& scene) const;
    float fieldOfView() const { return view; }

    float closest = 0;  // the narrowest field of view, in degrees

private:
    float Closest(const Scene& scene) const;
    float Calmed(float wanted, const Scene& scene, float seconds);
    void HoldCatch(const Scene& scene, Vec2 toPlay);
    std::pair<Vec2, Vec2> Span(const Scene& scene) const;

    Vec3 play{0};   // a throw runs ahead of it
    Vec2 aside{0};  // degrees to the right and up, from there to the middle of the picture
    float view = 0;
    float opened = 0, sinceOpened = 0;  // the view that was last opened to, and for how many seconds it isn't needed
    Vec3 eased{0};                      // the last two on their way: what turns has to set out softly, too
};
}  // namespace Match
