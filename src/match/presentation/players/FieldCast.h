#pragma once
#include "match/presentation/ball/DrawnBall.h"
#include "match/presentation/players/BaseCoaches.h"
#include "match/presentation/players/FieldDust.h"
#include "match/presentation/players/Reserves.h"
#include "match/presentation/players/TagCall.h"
#include "runtime/world/WorldPart.h"

// Draws whoever is on the field, and the ball. A scene that has one shows its match; without one nothing is dressed or
// posed, and the game is the same.
class FieldCast : public WorldPart {
public:
    static Ref<FieldCast> Current() { return current; }

    Shared<DrawnBody> Add(SceneObject& body);  // drawn for as long as that body lasts
    void Step();                               // after each fixed step of the match
    void AddTo(RenderScene& scene) override;

    DrawnBody* Find(const SceneObject* body) const;
    std::span<const Shared<DrawnBody>> men() const { return bodies; }
    const DrawnBall& ball() const { return *ball_; }

    Match::TagCall tagCall;
    Box covered;  // by a ruling, in pixels: no name is written there

protected:
    void OnCreated() override;
    void OnLateFrame() override;

private:
    void AddUmpires();
    void ClearLens();
    void ClearLowerEdge();
    void RaiseDust(float seconds);
    void ShowBounce(const BallSight& ball, float speed);
    const SceneObject* DrawnHolder(float share) const;
    const SceneObject* GloveOf(Engine::E_PLAYER_POSITION role) const;

    static inline Ref<FieldCast> current;
    std::vector<Shared<DrawnBody>> bodies;
    BaseCoaches coaches;
    Reserves reserves;
    std::optional<DrawnBall> ball_;
    std::optional<FieldDust> dust;
    Shared<Mesh> spot;  // dark in its middle, clear at its edge
    double stepTime = 0, drawnTime = 0;
    float sinceDust = 0;
    int64_t steps = 0;

    FIELDS(WorldPart)
};
