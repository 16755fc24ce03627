#include "match/presentation/players/PlayerMarks.h"

#include <glm/gtc/matrix_transform.hpp>

#include "foundation/resources/Resource.h"
#include "foundation/settings/GameSetting.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/players/ResourceCaching.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/draw/Texture.h"
#include "runtime/ui/Screen.h"
#include "runtime/world/Camera.h"

namespace {
constexpr float letters = 0.026f;  // of the picture's height

// Where a man's name stands, in the park and in the picture.
struct OverHead {
    OverHead(const Camera::Pose& eye, Vec3 feet, float height)
        : picture(2 * glm::distance(eye.at, feet) * std::tan(glm::radians(eye.fieldOfView) / 2)),
          at(feet + Vec3(0, height + 0.7f * letters * picture, 0)) {
        const Vec3 way = glm::conjugate(eye.turn) * (at - eye.at);
        seen = Vec2(way) / picture;
    }

    float picture;  // metres from its bottom to its top, where he stands
    Vec3 at;
    Vec2 seen;
};
}  // namespace

NameRows::NameRows(Box coveredPixels) {
    const Vec2 window = Screen::size();
    covered = {(coveredPixels.min - window / 2.0f) / window.y, (coveredPixels.max - window / 2.0f) / window.y};
}

void NameRows::AddMan(Vec3 feet, float nameHeight) {
    constexpr float overHead = 0.2f;
    auto camera = Camera::Main();
    if (!camera || menCount == most) return;
    const OverHead name(camera->shownPose.value_or(camera->pose()), feet, nameHeight);
    men[menCount++] = {name.seen, (nameHeight - overHead) / name.picture};
}

// A name that would lie on somebody farther back goes over his. Two that come close slide apart: none jumps.
Vec2 NameRows::Place(Vec2 wanted) {
    constexpr float width = 0.075f, close = 0.055f, row = 0.024f, same = 0.002f;
    for (size_t i = 0; i < 2 * menCount; ++i) {  // twice, since there it may lie on the next one
        const Man& man = men[i % menCount];
        const float below = man.name.y - wanted.y;
        const float share = (1 - glm::smoothstep(close, width, std::abs(wanted.x - man.name.x))) *
                            (1 - glm::smoothstep(0.8f * man.height, man.height, below));
        if (below > same) wanted.y = glm::mix(wanted.y, man.name.y + row, share);
    }
    for (size_t i = 0; i < count; ++i) {
        const Vec2 way = glm::abs(wanted - taken[i]);
        const float share = 1 - glm::smoothstep(close, width, way.x);
        const float free = taken[i].y + (wanted.y < taken[i].y ? -row : row);
        if (way.y < row) wanted.y = glm::mix(wanted.y, free, share);
    }
    if (count < most) taken[count++] = wanted;
    return wanted;
}

// It fades as it comes near: half a name is worse than none.
float NameRows::ShownAt(Vec2 place) const {
    constexpr Vec2 halfAName{0.04f, 0.012f};
    constexpr float fades = 0.015f;
    if (covered.empty()) return 1;
    const Vec2 clear = glm::max(covered.min - place, place - covered.max) - halfAName;
    return glm::smoothstep(0.0f, fades, std::max(clear.x, clear.y));
}

PlayerMarks::PlayerMarks() : sign(Material::Create("Tavo Shader/Mark")), dust(Material::Create("Tavo Shader/Dust")) {
    MeshMaker maker;
    maker.Quad({-0.5f, -0.5f, 0}, {-0.5f, 0.5f, 0}, {0.5f, 0.5f, 0}, {0.5f, -0.5f, 0});
    card = maker.Done();
    for (MeshVertex& corner : card->vertices) corner.uv = {corner.position.x + 0.5f, 0.5f - corner.position.y};
    if (auto icon = Assets::Load<Sprite>("InGame/ID_ICON_ERROR"); icon && sign) {
        sign->SetTexture("_MainTex", icon->texture);
        sign->SetVector("_MainTexArea", {icon->area.size(), icon->area.min});
    }
}

void PlayerMarks::SetName(const std::string& name) {
    nameCard = Material::Create("Tavo Shader/Mark");
    if (nameCard)
        nameCard->SetTexture("_MainTex",
                             Resource::TextureTable().Find(ResourceCaching::BuildNameTexture(name, "Bebas")));
}

void PlayerMarks::Advance(float seconds) {
    if (puffAge < 0 && puffFrom) puffAt = puffFrom->ToWorld() * Vec4(puffOffset, 1);
    puffAge = std::max(puffAge, 0.0f) + seconds;
}

void PlayerMarks::AddTo(RenderScene& scene, Vec3 feet, float nameHeight, NameRows& names) const {
    auto camera = Camera::Main();
    if (!camera) return;
    const Camera::Pose eye = camera->shownPose.value_or(camera->pose());
    auto add = [&](const Shared<Mesh>& mesh, const Shared<Material>& material, Vec3 at, Vec3 size, Color color) {
        Mat4 place = glm::scale(glm::translate(Mat4(1), at) * glm::mat4_cast(eye.turn), size);
        scene.things.push_back(
            {.mesh = mesh.get(), .material = material.get(), .place = place, .color = color, .castsShadow = false});
    };
    const OverHead name(eye, feet, nameHeight);
    const float picture = name.picture;

    if (GameSetting::IsNameCard && nameCard && Match::GameCamera::Inst().isActiveName()) {
        const float height = letters * picture;
        const Vec2 place = names.Place(name.seen);
        const Vec3 raised = eye.turn * Vec3(0, place.y - name.seen.y, 0) * picture;
        add(card, nameCard, name.at + raised, {4 * height, height, 1}, {1, 1, 1, 0.9f * names.ShownAt(place)});
    }
    constexpr Color warnings[] = {{1, 1, 1}, {1, 0.45f, 0.4f}, {1, 0.7f, 0.35f}};  // by CarelessPitchType
    if (size_t(errorMark) < std::size(warnings)) {
        constexpr Vec3 above{0, 2.2f, 0}, beside{-0.7f, 2, 0};
        Vec3 at = feet + (errorMark == Match::CarelessPitchType::CenterPitch ? above : beside);
        add(card, sign, at, Vec3(0.07f * picture), warnings[size_t(errorMark)]);
    }
    if (float age = puffAge / puffTime; age >= 0 && age < 1)
        add(card, dust, puffAt, Vec3(0.08f + 0.3f * std::sqrt(age)), {1, 1, 1, 0.5f * (1 - age)});
}
