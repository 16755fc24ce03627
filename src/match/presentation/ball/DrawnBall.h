#pragma once
#include <array>
#include <optional>

#include "match/presentation/HomeRunEnd.h"
#include "match/presentation/ball/BallSight.h"
#include "runtime/base/Color.h"
#include "runtime/object/Ref.h"
#include "runtime/object/Shared.h"

class Material;
class Mesh;
class SceneObject;
struct RenderScene;

// The ball as it is seen: in a drawn hand while it is held, never too small to follow, with a trail and a shadow.
class DrawnBall {
public:
    DrawnBall();

    void Step();
    float bounce() const { return bounced; }  // how fast it has come down in this step, if it did
    BallSight Sight(float share) const;
    Ref<SceneObject> holder() const { return holder_; }  // the marker of the game's body that has it
    bool HasThrowPassed(Vec3 glove, float share) const;  // through it, so it has been caught there
    void Draw(float share, float seconds, const SceneObject* drawnHolder, const SceneObject* pitchersGlove);
    void AddTo(RenderScene& scene) const;
    Vec3 place() const { return shown; }

    // A pitch is drawn larger from the hand on, so far from the plate: twice as large when it is time to swing. Where
    // no ring says so, the ball does. By its true size it would begin to grow only when it is too late.
    static float PitchGrowth(float depth);

private:
    // The catcher throws it to the pitcher, who keeps it in his glove until the game gives it to him.
    struct WayBack {
        Vec3 from{0}, velocity{0};
        float flown = 0, whole = 0;  // seconds

        bool isOver() const { return flown >= whole; }
    };

    bool isHeld() const { return wayBack ? wayBack->isOver() : bool(holder_); }
    float RadiusAt(Vec3 at) const;
    static Vec3 Bent(Vec3 place);  // where a pitch is drawn
    void Spin(float seconds);
    void BeginTrail();
    void LeaveTrail();
    void RecallTrail();
    bool IsThrownBack() const;
    bool IsReturned(Vec3 hand) const;
    void BeginWayBack(Vec3 glove);
    bool FlyBack(float seconds, Vec3 glove, const SceneObject* drawnHolder);
    bool GlanceOffBatter();
    bool HopInStands();
    void FlyOn(Vec3& velocity);

    Shared<Mesh> sphere, segment, disc, ring, broadRing;
    Shared<Material> unlit, seams;
    Quat turned{1, 0, 0, 0};

    Ref<SceneObject> holder_;
    Vec3 before{0}, now{0}, shown{0};
    Vec3 offset{0};                           // to where it was seen before it changed hands: it melts away
    float battedSpeed = 0;                    // when it was last free; 0 unless it came off the bat
    const SceneObject* lastHolder = nullptr;  // only compared
    std::optional<Vec3> glance;               // how it flies since it hit the batter
    std::optional<HomeRunEnd> homeRun;        // while one comes down
    std::optional<Vec3> hop;                  // how it flies from there on
    std::optional<WayBack> wayBack;
    float unseenFor = 100;          // seconds, while there is none
    float rising = 0, bounced = 0;  // metres a second
    float amongSpectators = 0;      // by what share it is larger there, to be found at all
    bool isThere = false, isPitch = false, isLobbed = false, hasTrail = false;
    Vec2 aim{0};
    float scale = 1, markerSize = 0;
    std::optional<Vec3> landing;  // of a ball that comes down
    int trailKey = 0;
    std::array<Vec3, 14> trail;  // a place for each step, the newest first
    size_t trailLength = 0;
    Color trailColor, edge{0, 0, 0, 0};
};
