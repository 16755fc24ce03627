/*
 * Builds a few plain meshes once and adds them to a scene as the parts of a ball's picture: the
 * ball, its edge, shadow, rings and streaks. The Add methods place and scale a mesh and keep
 * nothing; Spin alone changes state, turning the ball and telling the seam material. The scene
 * gets just the addresses of meshes and materials, so this object has to outlive the drawing.
 */
#include "match/presentation/ball/BallLook.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"
#include "engine/field/FieldShape.h"
#include "match/presentation/ball/ShownPitch.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/draw/RenderScene.h"
#include "runtime/object/SceneObject.h"
#include "runtime/world/Camera.h"

namespace {
constexpr Quat upright{1, 0, 0, 0};

void AddTo(RenderScene& scene, const Mesh& mesh, const Material& material, const Mat4& place, Color color) {
    scene.things.push_back(
        {.mesh = &mesh, .material = &material, .place = place, .color = color, .castsShadow = false});
}

Mat4 PlaceAt(Vec3 at, Vec3 size, Quat turn = upright) {
    return glm::scale(glm::translate(Mat4(1), at) * glm::mat4_cast(turn), size);
}
}  // namespace

BallLook::BallLook() : unlit(Material::Create("Tavo Shader/Ball")), seams(Material::Create("Tavo Shader/Pitch")) {
    // The sizes are made for scaling: the sphere has radius 1 and takes a radius, the rings have
    // an outer radius of 0.5 and take a diameter, and the segment is 1 long along z and takes a
    // length.
    MeshMaker maker;
    maker.Sphere({}, 1, 12);
    sphere = maker.Done();
    maker.Cylinder({}, {0, 0, 1}, 1, 1, 5);
    segment = maker.Done();
    maker.Cylinder({}, {0, 0.01f, 0}, 1, 1, 14);
    disc = maker.Done();
    maker.Lathe(std::array{Vec2(0.5f, 0), Vec2(0.44f, 0)}, 32);
    ring = maker.Done();
    maker.Lathe(std::array{Vec2(0.5f, 0), Vec2(0.34f, 0)}, 32);
    broadRing = maker.Done();
}

void BallLook::Spin(float seconds) {
    constexpr float readable = 4, blurred = 9, mostBlur = 0.85f;  // turns a second
    const auto spin = ShownPitch::SpinNow();
    if (!spin || !seams) return;
    // The new turn goes on the left, so the axis stays fixed in space and doesn't turn with the
    // ball. Normalizing keeps rounding errors from piling up.
    turned = glm::normalize(glm::angleAxis(2 * glm::pi<float>() * spin->turns * seconds, spin->axis) * turned);
    const Quat back = glm::conjugate(turned);
    seams->SetVector("_Turned", {back.x, back.y, back.z, back.w});
    // There is no blur up to 4 turns a second and the full 0.85 from 9 on; halfway, at 6.5,
    // smoothstep gives 0.5 and the blur is 0.425.
    seams->SetVector("_Spin", {spin->axis, mostBlur * glm::smoothstep(readable, blurred, spin->turns)});
}

void BallLook::AddBall(RenderScene& scene, Vec3 middle, float radius, bool hasSeams) const {
    AddTo(scene, *sphere, hasSeams ? *seams : *unlit, PlaceAt(middle, Vec3(radius)), Color());
}

void BallLook::AddEdge(RenderScene& scene, Vec3 middle, float radius, Color color) const {
    const auto camera = Camera::Main();
    if (!camera || color.a == 0) return;
    // A larger sphere pushed away from the viewer: its front lies half a radius before the ball's
    // middle, still behind the ball's own front, so its colour shows around the ball.
    const Vec3 behind = middle + Engine::Unit(middle - camera->object().WorldPosition()) * radius;
    AddTo(scene, *sphere, *unlit, PlaceAt(behind, Vec3(1.5f * radius)), color);
}

void BallLook::AddShadow(RenderScene& scene, Vec3 below, float radius) const {
    AddTo(scene, *disc, *unlit, PlaceAt(below, {1.4f * radius, 1, 1.4f * radius}), {0, 0, 0, 0.4f});
}

void BallLook::AddRing(RenderScene& scene, Vec3 below, float size) const {
    AddTo(scene, *ring, *unlit, PlaceAt(below, Vec3(size)), {1, 1, 1, 0.55f});
}

void BallLook::AddLanding(RenderScene& scene, Vec3 place, float size) const {
    constexpr float smallest = 2.5f;  // metres
    const Vec3 onTheGround{place.x, FieldShape::HeightAt(place.x, place.z) + 0.03f, place.z};
    AddTo(scene, *broadRing, *unlit, PlaceAt(onTheGround, Vec3(std::max(size, smallest))), {1, 1, 1, 0.85f});
}

void BallLook::AddStreak(RenderScene& scene, Vec3 from, Vec3 to, float thickness, Color color) const {
    const float length = glm::distance(from, to);
    // Two equal points would give LookRotation no direction to use.
    if (length > 0)
        AddTo(scene, *segment, *unlit, PlaceAt(from, {thickness, thickness, length}, Engine::LookRotation(to - from)),
              color);
}
