#include "match/presentation/players/Bones.h"

#include "engine/core/Geometry.h"
#include "engine/field/FieldShape.h"
#include "match/presentation/players/PlayerBiped.h"
#include "runtime/body/Limb.h"

void Bones::Arm::Reach(Vec3 way) const {
    Quat turn = Limb::Reach(*hand, way);
    Limb::Turn(*sleeve, turn);
    Limb::Turn(*shoulderCap, Nlerp({1, 0, 0, 0}, turn, 0.7f));
}

void Bones::Find(const PlayerBiped& biped) {
    pelvis = biped.FindBone("Bip001 Pelvis");
    bat = biped.FindBone("Bat");
    head = biped.FindBone("Bip001 Head");
    feet = {biped.FindBone("Bip001 L Foot"), biped.FindBone("Bip001 R Foot")};
    for (size_t i = 0; i < arms.size(); ++i) {
        std::string side = i == 0 ? "L" : "R";
        auto bone = [&](const char* name) { return biped.FindBone("Bip001 " + side + name); };
        arms[i] = {bone(" Hand"), biped.FindBone(side + "_Hand_throw"), biped.FindBone(side + "_Hand_catch"),
                   bone(" Sleeve"), bone(" ShoulderCap")};
    }
}

bool Bones::isUpright() const {
    constexpr float upright = 0.6f;
    return pelvis && pelvis->Position().y > upright;
}

float Bones::nameHeight() const {
    constexpr float standing = 2.1f, lying = 0.8f, lowHead = 0.4f, highHead = 1.1f;
    if (!head) return standing;
    const Vec3 at = head->WorldPosition();
    const float up = at.y - FieldShape::HeightAt(at.x, at.z);
    return glm::mix(lying, standing, glm::smoothstep(lowHead, highHead, up));
}

float Bones::legsApart() const {
    return feet[0] && feet[1] ? Engine::FlatDistance(feet[0]->WorldPosition(), feet[1]->WorldPosition()) : 0;
}

Vec3 Bones::LimbNearest(Vec3 glove) const {
    constexpr float limb = 0.1f, hipsWidth = 0.2f;  // with half a glove
    Vec3 nearest = glove;
    float least = std::numeric_limits<float>::max();
    const auto meet = [&](const Ref<SceneObject>& part, float thickness) {
        if (!part) return;
        const Vec3 way = glove - part->WorldPosition();
        const float far = glm::length(way) - thickness;
        if (far >= least) return;
        least = far;
        nearest = glove - Engine::Unit(way) * far;
    };
    for (const auto& foot : feet) meet(foot, limb);
    for (const Arm& arm : arms) meet(arm.hand, limb);
    meet(pelvis, hipsWidth);
    return nearest;
}

std::pair<Vec3, Vec3> Bones::Scrape(float seconds) {
    constexpr float onTheGround = 0.32f, slowest = 1.5f, fastest = 12;
    if (!pelvis || !pelvis->isShown()) return {};
    const Vec3 from = std::exchange(hips, pelvis->WorldPosition()), way = Engine::Flat(hips - from) / seconds;
    const bool drags = hips.y < onTheGround && glm::length(way) > slowest && glm::length(way) < fastest;
    return {hips, drags ? way : Vec3(0)};
}
