#pragma once
#include "match/data/TurnRecords.h"
#include "runtime/base/Math.h"
#include "runtime/draw/RenderScene.h"
#include "runtime/object/Ref.h"
#include "runtime/object/Shared.h"

class Material;
class Mesh;
class SceneObject;

// Where names stand in a picture already, and men, so that the next one makes room. All of it in shares of the
// picture's height.
class NameRows {
public:
    explicit NameRows(Box coveredPixels);

    void AddMan(Vec3 feet, float nameHeight);
    Vec2 Place(Vec2 wanted);
    float ShownAt(Vec2 place) const;  // 0 for a name that the interface covers

private:
    struct Man {
        Vec2 name;  // where it would stand, just over his head
        float height;
    };
    static constexpr size_t most = 32;
    std::array<Vec2, most> taken;
    std::array<Man, most> men;
    size_t count = 0, menCount = 0;
    Box covered;
};

// What is shown on a player besides himself: his name, the sign of a pitch that slipped, and a puff of rosin.
class PlayerMarks {
public:
    PlayerMarks();

    void SetName(const std::string& name);
    void Puff(Ref<SceneObject> from, Vec3 offset) {
        puffFrom = from;
        puffOffset = offset;
        puffAge = -1;
    }
    Match::CarelessPitchType errorMark = Match::CarelessPitchType::Max;  // Max for none

    void Advance(float seconds);
    void AddTo(RenderScene& scene, Vec3 feet, float nameHeight, NameRows& names) const;

private:
    static constexpr float puffTime = 0.2f;

    Shared<Mesh> card;
    Shared<Material> nameCard, sign, dust;
    Ref<SceneObject> puffFrom;
    Vec3 puffOffset{0}, puffAt{0};
    float puffAge = puffTime;  // below 0 until its place is known
};
