/*
 * Builds the stadium out of generated meshes and passes time, weather and quality on to Graphics.
 * OnCreated takes the shape of the field and lays ground, marks, stands, crowd and towers by it,
 * mostly placed by an angle and a distance behind the wall. Show hands each mesh to its renderer
 * together with a material, while the crowd goes to the scene through AddTo. At the end the light
 * of the towers is worked out into a texture in World::lightmaps, which OnRemoved empties again.
 */
#include "presentation/Ballpark.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/field/Utility.h"
#include "presentation/graphics/EnvSetting.h"
#include "presentation/graphics/Graphics.h"
#include "runtime/base/Random.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/MeshRenderer.h"
#include "runtime/world/World.h"

COMPONENT(Ballpark)

namespace {
struct Tier {
    float behind, front, back;  // metres behind the wall, height of its first and last row
};
constexpr Tier tiers[] = {{3, 4.6f, 9}, {15, 11, 16}};
// The lower tier begins 3 metres behind the wall and ends at 3 + 12 = 15, just where the upper one
// begins. Whoever changes the depth must move the upper tier too.
constexpr float tierDepth = 12;
constexpr float towerAngles[] = {-150, -112, -74, -44, -17, 17, 44, 74, 112, 150};
constexpr float towerHeight = 26;

const Color stand = Color::Hex(0x3C5B70), dark = Color::Hex(0x16273A), lamp = Color::Hex(0xFFB640);
const Color clothes[] = {Color::Hex(0xF8F1E2), Color::Hex(0xFFB640), Color::Hex(0xE0694F), Color::Hex(0x3F73B8),
                         Color::Hex(0x7FB8A0), Color::Hex(0xC9D2DA), Color::Hex(0x5F7E93), Color::Hex(0x1F6B52)};

// One mesh, with a material of the game's own shader or in its own colours.
void Show(const Ref<MeshRenderer>& renderer, Shared<Mesh> mesh, std::string_view shader = {}) {
    // Mesh and material are added in the same step, so both lists stay equally long. An empty
    // entry stands for a mesh that is drawn in its own colours.
    renderer->meshes.push_back(std::move(mesh));
    auto materials = renderer->SharedMaterials();
    materials.push_back(shader.empty() ? Shared<Material>() : Material::Create(shader));
    renderer->SetSharedMaterials(std::move(materials));
}

// A band around the field that faces it, from a low line to a high one.
void Ring(MeshMaker& maker, const FieldShape& shape, float behindLow, float low, float behindHigh, float high,
          float from = -180, float to = 180) {
    constexpr float step = FieldShape::wallStep;
    for (float angle = from; angle < to; angle += step) {
        // Cuts the last piece short, so that a band whose length is no multiple of the step still
        // ends at its limit.
        float next = std::min(angle + step, to);
        maker.Quad(shape.AtWall(angle, behindLow, low), shape.AtWall(angle, behindHigh, high),
                   shape.AtWall(next, behindHigh, high), shape.AtWall(next, behindLow, low));
    }
}

// Moves a thing to its place and turns it about the upright axis. At its wall angle, its negative
// z side looks towards the field, which is why lamps and halos lie at negative z.
Mat4 Standing(Vec3 at, float angle) {
    return glm::rotate(glm::translate(Mat4(1), at), glm::radians(angle), Vec3(0, 1, 0));
}
}  // namespace

void Ballpark::OnCreated() {
    // Shape comes first, since the steps below measure by it. SeatCrowd must follow BuildStands,
    // because it borrows the material that the stands get there.
    shape = FieldShape::Of(stadiumTID);
    BuildField();
    BuildMarks();
    BuildStands();
    SeatCrowd();
    BuildTowers();
    BakeLamplight();
}

void Ballpark::OnStarted() {
    Graphics::Search();
    Graphics::Change(time, 0, true);
}

void Ballpark::OnRemoved() { World::lightmaps.clear(); }

void Ballpark::ShowTime(int step) { Graphics::Change(step, -1, false); }

void Ballpark::ShowWeather(int weather) {
    Graphics::SetWeather(weather);
    // The step now in force is passed again, so the time of day stays as it is while the new
    // weather is applied.
    Graphics::Change(Graphics::setting()->stepIndex(), -1, true);
}

void Ballpark::ShowQuality(int quality) {
    Graphics::SetQuality(quality);
    Graphics::Change(Graphics::setting()->stepIndex(), 0, true);
}

// The ground fans out from home plate. Its texture place tells the shader how far the wall is.
void Ballpark::BuildField() {
    MeshMaker maker;
    // The outer ring is 10 metres wide, and the shader learns the distance only within it: 0 at
    // the wall, 10 at the ring's inner edge and everywhere further in.
    constexpr float step = 1, known = 10;
    for (float angle = -180; angle < 180; angle += step) {
        Vec3 left = shape.AtWall(angle, -known), right = shape.AtWall(angle + step, -known);
        maker.Triangle(Vec3(0), left, right);
        maker.Quad(left, shape.AtWall(angle), shape.AtWall(angle + step), right);
    }
    Shared<Mesh> field = maker.Done();
    // A triangle of 3 corners and a quad of 4 make 7 for each step, and the quad's second and
    // third corners, 4 and 5, lie on the wall. Any other shape added to this mesh would shift the
    // count.
    for (size_t i = 0; i < field->vertices.size(); ++i)  // of each 7 corners, two stand at the wall
        field->vertices[i].uv = {i % 7 == 4 || i % 7 == 5 ? 0 : known, 0};

    Show(ground, field, "Tavo Shader/Field");

    maker.place = glm::translate(Mat4(1), FieldShape::mound);
    const Vec2 slope[] = {{FieldShape::moundRadius, 0},
                          {FieldShape::moundTopRadius, FieldShape::moundHeight},
                          {0, FieldShape::moundHeight}};
    maker.Lathe(slope, 40, false);
    Shared<Mesh> mound = maker.Done();
    // The whole mound counts as far from the wall, like the middle of the field.
    for (MeshVertex& vertex : mound->vertices) vertex.uv = {known, 0};
    Show(ground, mound, "Tavo Shader/Field");
}

// What stands out of the ground: bases, plate, rubber, foul poles.
void Ballpark::BuildMarks() {
    MeshMaker maker;
    for (auto base : {Engine::MBaseType::Base1, Engine::MBaseType::Base2, Engine::MBaseType::Base3}) {
        maker.place = Standing(Engine::Utility::GetBasePos(base), 45);
        maker.Box({0, 0.04f, 0}, {0.38f, 0.08f, 0.38f});
    }
    // Without this the plate, the rubber and the poles would be placed from the last base instead
    // of from home plate.
    maker.place = Mat4(1);
    const Vec2 plate[] = {{0, -0.216f}, {0.216f, 0}, {0.216f, 0.216f}, {-0.216f, 0.216f}, {-0.216f, 0}};
    maker.Extrude(plate, 0.008f);
    maker.Box(FieldShape::rubber + Vec3(0, 0.01f, 0), {0.61f, 0.04f, 0.15f});
    maker.color = lamp;
    for (float side : {-45.0f, 45.0f}) maker.Cylinder(shape.AtWall(side), shape.AtWall(side, 0, 14), 0.12f, 0.12f, 8);
    Show(marks, maker.Done());
}

void Ballpark::BuildStands() {
    MeshMaker maker;
    maker.color = Color::Hex(0x123F33);
    Ring(maker, shape, 0, 0, 0, FieldShape::wallHeight);
    maker.color = lamp;
    Ring(maker, shape, 0, FieldShape::wallHeight, 0.05f, FieldShape::wallTop);
    maker.color = dark;
    // Closes the gap between the wall and the lower tier, rising to 4.6 - 0.6 = 4 metres.
    Ring(maker, shape, 0.05f, FieldShape::wallHeight, tiers[0].behind, tiers[0].front - 0.6f);
    for (const Tier& tier : tiers) {
        maker.color = dark;
        // The front face reaches 8 metres down, so nothing shows through below. For the upper tier
        // it runs from 3 to 11 metres, well past the lower tier's last row at 9.
        Ring(maker, shape, tier.behind, tier.front - 8, tier.behind, tier.front);
        maker.color = Mix(stand, lamp, 0.3f);
        Ring(maker, shape, tier.behind - 0.05f, tier.front, tier.behind - 0.05f, tier.front + 0.9f);
        maker.color = stand;
        Ring(maker, shape, tier.behind, tier.front, tier.behind + tierDepth, tier.back);
    }
    const Tier& top = tiers[1];
    maker.color = dark;
    Ring(maker, shape, top.behind + tierDepth, top.back, top.behind + tierDepth, top.back + 1.6f);
    maker.color = Mix(dark, lamp, 0.35f);
    Ring(maker, shape, top.behind + tierDepth, top.back + 1.6f, top.behind + tierDepth, top.back + 2.1f);
    Shared<Mesh> built = maker.Done();
    for (MeshVertex& vertex : built->vertices) vertex.normal = {0, 1, 0};  // all as bright as the field
    Show(stands, built, "Tavo Shader/Stand");
}

void Ballpark::SeatCrowd() {
    MeshMaker maker;
    const Vec2 dot[] = {{0.27f, 0}, {0.13f, 0.23f}, {-0.13f, 0.23f}, {-0.27f, 0}, {-0.13f, -0.23f}, {0.13f, -0.23f}};
    for (int i = 0; i < 6; ++i) maker.Triangle(Vec3(0), Vec3(dot[(i + 1) % 6], 0), Vec3(dot[i], 0));
    Shared<Mesh> spectator = maker.Done();
    for (MeshVertex& vertex : spectator->vertices) vertex.normal = {0, 1, 0};
    crowd = MakeShared<Crowd>(spectator, stands->Materials()[0]);

    Random chance(7, "crowd");
    constexpr int rows = 7;
    for (const Tier& tier : tiers)
        for (int row = 0; row < rows; ++row) {
            // Keeps the rows off both edges of the tier: row 0 lies at 0.8 / 7.4, about 0.11 of
            // the depth, and row 6 at 6.8 / 7.4, about 0.92.
            float up = (float(row) + 0.8f) / (rows + 0.4f);
            for (float angle = -180; angle < 180;) {
                // A step in degrees shrinks with the distance, so that neighbours sit about
                // equally far apart everywhere: at 100 metres it is 0.64 degrees, or 1.1 metres,
                // times the random factor. It stands before the continue, or an empty seat would
                // hold the loop forever.
                angle += 64 / (shape.ToWall(angle) + tier.behind) * chance.Float(0.8f, 1.4f);
                // Leaves an aisle of half a degree every 9 degrees. The 360 keeps the value
                // positive, since fmod keeps the sign: -170 would give -8 and count as an aisle,
                // while 190 gives 1.
                bool isAisle = std::fmod(angle + 360, 9.0f) < 0.5f;
                if (isAisle || chance.Chance(0.22f)) continue;
                Vec3 seat =
                    shape.AtWall(angle, tier.behind + tierDepth * up, glm::mix(tier.front, tier.back, up) + 0.6f);
                crowd->Add(Standing(seat, angle), Mix(stand, clothes[chance.Int(0, int(std::size(clothes)))], 0.7f));
            }
        }
}

// Each tower carries a board of lamps that faces the field, and at night a halo around it.
void Ballpark::BuildTowers() {
    MeshMaker poles, shining, glowing;
    poles.color = dark;
    shining.color = Color::Hex(0xFFF3D2);
    for (float angle : towerAngles) {
        Vec3 foot = shape.AtWall(angle, 34);
        // All three meshes share one place, so pole, lamps and halo can be given in the same
        // measures.
        poles.place = shining.place = glowing.place = Standing(foot, angle);
        poles.Cylinder({0, 10, 0}, {0, towerHeight, 0}, 0.6f, 0.3f, 8);
        poles.Box({0, towerHeight + 2.3f, 0}, {7.6f, 4.6f, 0.5f});
        for (int i = 0; i < 15; ++i) {
            // Five columns and three rows, where i / 5 is a whole-number division: lamp 7 sits at
            // x = 0 and 28.3 metres up. The board's face is at -0.25, so -0.26 puts the lamps just
            // before it.
            Vec3 bulb{(float(i % 5) - 2) * 1.5f, towerHeight + 0.8f + float(i / 5) * 1.5f, -0.26f};
            shining.Cylinder(bulb, bulb - Vec3(0, 0, 0.05f), 0.56f, 0.56f, 12);
        }
        // From 14.3 to 42.3 metres, so the middle of the halo is at 28.3, the height of the middle
        // row of lamps.
        float low = towerHeight - 11.7f, high = towerHeight + 16.3f;
        glowing.Quad({-20, low, -1}, {-20, high, -1}, {20, high, -1}, {20, low, -1});
    }
    Show(towers, poles.Done());
    Show(bulbs, shining.Done(), "Tavo Shader/Lamp");
    Show(halos, glowing.Done(), "Tavo Shader/Glow");
}

// What all towers together throw on the grass: they are aimed at the infield, and each lights what lies before it.
void Ballpark::BakeLamplight() {
    constexpr int size = 64;
    auto light = MakeShared<Texture>("lamplight", size, size);
    const Vec3 aim(0, 0, 28);
    for (int i = 0; i < size * size; ++i) {
        // The half takes the middle of each pixel. Columns run along x and rows along z, which is
        // the y of spot.
        Vec2 spot = World::bakedArea.min + (Vec2(i % size, i / size) + 0.5f) / float(size) * World::bakedArea.size();
        float sum = 0;
        for (float angle : towerAngles) {
            Vec3 lamp = shape.AtWall(angle, 34, towerHeight), way = Vec3(spot.x, 0, spot.y) - lamp;
            // The cosine between the way to this spot and the way the tower is aimed: 1 in the
            // middle of the beam, less towards its side.
            float beam = glm::dot(glm::normalize(way), glm::normalize(aim - lamp));
            // The high power makes the beam narrow: a cosine of 0.97 leaves about 0.48. Negative
            // values must be cut off first, because an even power would turn them into light
            // behind the tower. At 110 metres a full beam adds 1.
            sum += std::pow(std::max(beam, 0.0f), 24.0f) * 110 / glm::length(way);
        }
        // A sum of 9 or more gives the full lamp colour.
        Color shade = Mix(Color::Hex(0), Color::Hex(0xFFF0D4), std::min(sum / 9, 1.0f));
        uint32_t bytes = shade.Packed();
        std::memcpy(&light->pixels[size_t(i) * 4], &bytes, 4);
    }
    // Replaces the whole list, so the index 0 that the ground gets below is this texture.
    World::lightmaps = {{light, {}}};
    ground->lightmap = 0;
}

// The scene is given a plain pointer; the crowd itself stays with this component and must outlast
// the scene's use of it.
void Ballpark::AddTo(RenderScene& scene) { scene.crowds.push_back(crowd.get()); }
