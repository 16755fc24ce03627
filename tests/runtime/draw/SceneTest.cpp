#include <gtest/gtest.h>
#include <glm/gtc/matrix_transform.hpp>

#include "runtime/device/Device.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/draw/RenderScene.h"
#include "tests/runtime/draw/HiddenScreen.h"

namespace {
Shared<Mesh> BoxAt(Vec3 center, Vec3 size, uint32_t rgb = 0xFFFFFF) {
    MeshMaker maker;
    maker.color = Color::Hex(rgb);
    maker.Box(center, size);
    return maker.Done();
}

// Everything as bright as its colour says, wherever it faces.
struct PlainScene : RenderScene {
    PlainScene() {
        ambient = Color::White();
        sun.light = Color::Hex(0);
        sun.shadow = 0;
    }
};

struct SceneScreen : HiddenScreen {
    View view;
    void Show(const RenderScene& scene) {
        renderer.Begin(window.size(), Color::Hex(0));
        renderer.Draw(scene, view);
        pixels = renderer.Pixels();
    }
};
}  // namespace

TEST(Scene, XIsRightYIsUpZIsAhead) {
    auto right = BoxAt({2, 0, 5}, {1, 1, 1}, 0xFF0000), above = BoxAt({0, 2, 5}, {1, 1, 1}, 0x00FF00);
    auto behind = BoxAt({0, 0, -5}, {1, 1, 1}, 0x0000FF);
    PlainScene scene;
    for (auto& mesh : {right, above, behind}) scene.things.push_back({.mesh = mesh.get()});
    SceneScreen screen;
    screen.Show(scene);
    EXPECT_EQ(screen.At(32 + 17, 24), 0xFF0000u);
    EXPECT_EQ(screen.At(32, 24 + 17), 0x00FF00u);
    EXPECT_EQ(screen.At(32, 24), 0u);
    screen.view.turn = View::Towards({0, 0, -1});
    screen.Show(scene);
    EXPECT_EQ(screen.At(32, 24), 0x0000FFu);

    // The same through a texture: a camera paints the stadium's screen.
    screen.view.turn = View::Towards({0, 0, 1});
    RenderTexture board("board", {64, 48});
    screen.renderer.Begin(board);
    screen.renderer.Draw(scene, screen.view);
    DrawPiece piece;
    piece.Quad(&board, {{0, 0}, {64, 48}}, {{0, 0}, {1, 1}}, Color::White());
    DrawList list;
    list.Add(piece, {}, everywhere);
    screen.HiddenScreen::Show(list);
    EXPECT_EQ(screen.At(32 + 17, 24), 0xFF0000u);
    EXPECT_EQ(screen.At(32, 24 + 17), 0x00FF00u);
}

TEST(Scene, TheSunCastsShadows) {
    MeshMaker maker;
    maker.Plane({0, 0, 0}, {20, 20});
    auto floor = maker.Done(), box = BoxAt({0, 2, 0}, {2, 0.2f, 2});
    RenderScene scene;
    scene.sun.way = {0, -1, 0.01f};
    scene.things = {{.mesh = floor.get()}, {.mesh = box.get()}};
    SceneScreen screen;
    screen.view.at = {0, 1, -5};
    screen.view.turn = View::Towards({0, -1, 5});
    screen.Show(scene);
    auto green = [&](int x, int y) { return int(screen.At(x, y) >> 8 & 255); };
    EXPECT_GT(green(8, 22), 240);   // in the sun
    EXPECT_LT(green(32, 24), 180);  // below the box
    EXPECT_GT(green(32, 24), 100) << "shadows still see the sky";
    scene.things[1].castsShadow = false;
    screen.Show(scene);
    EXPECT_GT(green(32, 24), 240);
}

TEST(Scene, NearCoversFarAndGlassMixes) {
    auto far = BoxAt({0, 0, 9}, {9, 9, 1}, 0x0000FF), near = BoxAt({0, 0, 5}, {1, 1, 1}, 0xFF0000);
    PlainScene scene;
    scene.things = {{.mesh = near.get()}, {.mesh = far.get()}};
    SceneScreen screen;
    screen.Show(scene);
    EXPECT_EQ(screen.At(32, 24), 0xFF0000u);
    scene.things[0].color.a = 0.5f;
    screen.Show(scene);
    EXPECT_EQ(screen.At(32, 24), 0x80007Fu);
    scene.things[0].layers = 2;
    screen.view.layers = 1;
    screen.Show(scene);
    EXPECT_EQ(screen.At(32, 24), 0x0000FFu);
}

TEST(Scene, CopiesStandWhereTheyWerePut) {
    auto mesh = BoxAt({0, 0, 0}, {1, 1, 1});
    Crowd crowd(mesh, {});
    PlainScene scene;
    scene.crowds = {&crowd};
    for (int i = 0; i < 3; ++i) {
        Mat4 place = glm::translate(Mat4(1), Vec3(2 * (i - 1), 0, 5));
        Color color = Color::Hex(0xFF >> i);
        crowd.Add(place, color);
        scene.things.push_back({.mesh = mesh.get(), .place = glm::translate(place, Vec3(0, 2, 0)), .color = color});
    }
    SceneScreen screen;
    screen.Show(scene);
    for (int i = 0; i < 3; ++i)
        for (int y : {24, 24 + 17}) EXPECT_EQ(screen.At(32 + 17 * (i - 1), y), uint32_t(0xFF >> i)) << i << " " << y;
}

TEST(Scene, BonesMoveASkin) {
    auto mesh = BoxAt({0, 0, 5}, {1, 1, 1}, 0x00FF00);
    for (auto& vertex : mesh->vertices) {
        vertex.bones = {1, 0, 0, 0};
        vertex.weights = {255, 0, 0, 0};
    }
    const Mat4 bones[] = {Mat4(1), glm::translate(Mat4(1), Vec3(2, 0, 0))};
    PlainScene scene;
    scene.things = {{.mesh = mesh.get(), .bones = bones}};
    SceneScreen screen;
    screen.Show(scene);
    EXPECT_EQ(screen.At(32, 24), 0u);
    EXPECT_EQ(screen.At(32 + 17, 24), 0x00FF00u);
}

TEST(Scene, LensesShineAndBlur) {
    auto lamp = BoxAt({0, 0, 5}, {1, 1, 1});
    Material bright(MakeShared<Shader>("lamp", "void Paint(inout Surface surface) { surface.glow = vec3(3); }\n"));
    PlainScene scene;
    scene.things = {{.mesh = lamp.get(), .material = &bright}};
    SceneScreen screen;
    screen.view.background = Color::Hex(0);
    screen.Show(scene);
    EXPECT_EQ(screen.At(32 + 8, 24), 0u);
    screen.view.bloom.intensity = 1;
    screen.Show(scene);
    EXPECT_GT(screen.At(32 + 8, 24) & 255, 20u);

    screen.view.bloom.intensity = 0;
    screen.view.depthOfField = {.distance = 4.5f, .aperture = 1, .focalLength = 100};
    screen.Show(scene);
    EXPECT_EQ(screen.At(32 + 3, 24), 0xFFFFFFu);
    screen.view.depthOfField.distance = 1;
    screen.Show(scene);
    EXPECT_LT(screen.At(32 + 3, 24) & 255, 250u);
}

// A touch is answered over the field as it was.
TEST(Scene, TheFieldIsShownAgain) {
    auto box = BoxAt({0, 0, 5}, {1, 1, 1}, 0xFF0000);
    PlainScene scene;
    scene.things.push_back({.mesh = box.get()});
    SceneScreen screen;
    screen.view.background = Color::Hex(0x204060);
    const IntPair size = screen.window.size();
    EXPECT_FALSE(screen.renderer.BeginWithFieldAgain(size));
    for (float focalLength : {0, 50}) {
        screen.view.depthOfField = {.distance = 5, .focalLength = focalLength};
        screen.Show(scene);
        const auto field = screen.pixels;
        DrawPiece button;
        button.RoundBox({{10, 10}, {50, 40}}, {Color::White(), Color::White()});
        DrawList list;
        list.Add(button, {}, everywhere);
        screen.renderer.Draw(list);
        ASSERT_TRUE(screen.renderer.BeginWithFieldAgain(size));
        EXPECT_EQ(screen.renderer.Pixels(), field) << focalLength;
        screen.renderer.DrawPage(list, size);
        EXPECT_FALSE(screen.renderer.BeginWithFieldAgain(size)) << "the page had none";
    }
}

TEST(Scene, ALateFieldHasFewerDotsInTheSamePlace) {
    auto box = BoxAt({2, 0, 5}, {1, 1, 1}, 0xFF0000);
    PlainScene scene;
    scene.things.push_back({.mesh = box.get()});
    const int usual = Device::QualityLevel();
    for (int quality : {0, 2}) {
        Device::SetQualityLevel(quality);
        SceneScreen screen;
        for (int i = 0; i < 20; ++i) screen.renderer.FieldTook(1);
        screen.Show(scene);
        EXPECT_EQ(screen.At(32 + 17, 24), 0xFF0000u) << quality;
        EXPECT_EQ(screen.At(32, 24), 0u) << quality;
        EXPECT_EQ(screen.At(32 + 17, 24 + 12), 0u) << quality;
    }
    Device::SetQualityLevel(usual);
}

TEST(Scene, GradingChangesTheColoursOfTheWholePicture) {
    PlainScene scene;
    SceneScreen screen;
    screen.view.background = Color::Hex(0xC04040);
    screen.view.colorGrading = {.saturation = 0};
    screen.Show(scene);
    EXPECT_EQ(screen.At(32, 24), 0x666666u);

    screen.view.colorGrading = {.contrast = 4};
    screen.Show(scene);
    EXPECT_EQ(screen.At(32, 24), 0xFF0000u);

    screen.view.depthOfField = {.distance = 1, .aperture = 1, .focalLength = 100};
    screen.Show(scene);
    EXPECT_EQ(screen.At(32, 24), 0xFF0000u) << "what is out of focus too";
}

TEST(Scene, FloorsTakeBakedLightAndMirrorTheSky) {
    MeshMaker maker;
    maker.Plane({0, 0, 0}, {20, 20});
    auto floor = maker.Done();
    auto shader = MakeShared<Shader>("wet",
                                     "#pragma shiny\nuniform float _LTBlend = 0.5;\n"
                                     "void Paint(inout Surface surface) { surface.shine = 1; }\n");
    Material wet(shader);
    auto halves = [](uint32_t left, uint32_t right) {
        auto texture = MakeShared<Texture>("halves", 2, 1);
        texture->smooth = false;
        std::memcpy(&texture->pixels[0], &left, 4), std::memcpy(&texture->pixels[4], &right, 4);
        return texture;
    };
    Lightmap baked{halves(0xFF000000, 0xFFFFFFFF), {}};
    PlainScene scene;
    scene.ambient = Color::Hex(0);
    scene.bakedArea = {Vec2(-10), Vec2(10)};
    scene.things = {{.mesh = floor.get(), .material = &wet, .baked = &baked}};
    SceneScreen screen;
    screen.view.at = {0, 3, -3};
    screen.view.turn = View::Towards({0, -1, 1});
    screen.Show(scene);
    EXPECT_EQ(screen.At(16, 24), 0u);
    EXPECT_NEAR(int(screen.At(48, 24) & 255), 128, 2);
    baked.way = halves(0xFF8080FF, 0xFF8080FF);  // light that comes along the ground
    screen.Show(scene);
    EXPECT_LT(screen.At(48, 24) & 255, 4u);

    auto sky = halves(0xFF0000FF, 0xFF0000FF);
    scene.mirror = {sky.get(), 1};
    screen.Show(scene);
    EXPECT_GT(screen.At(32, 40) >> 16, 20u);
    EXPECT_GT(screen.At(32, 40) >> 16, screen.At(32, 8) >> 16) << "most where one looks along the ground";
}

TEST(MeshMaker, BodiesAreClosedAndFaceOutwards) {
    MeshMaker maker;
    std::vector<Shared<Mesh>> bodies;
    maker.Box({0, 0, 0}, {1, 2, 3}), bodies.push_back(maker.Done());
    maker.Sphere({0, 0, 0}, 1), bodies.push_back(maker.Done());
    maker.Cylinder({0, -1, 0}, {0.5f, 1, 0}, 0.5f, 0.2f), bodies.push_back(maker.Done());
    const Vec2 arrow[] = {{-1, -1}, {0, -0.5f}, {1, -1}, {0, 1}};  // bent inwards below
    maker.place = glm::translate(Mat4(1), Vec3(0, -0.5f, 0));
    maker.Extrude(arrow, 1), bodies.push_back(maker.Done());
    const double volumes[] = {6, 4.0 / 3 * M_PI, 0.79, 1.5};
    for (size_t i = 0; i < bodies.size(); ++i) {
        double volume = 0;
        auto& mesh = *bodies[i];
        for (size_t k = 0; k < mesh.indices.size(); k += 3) {
            const MeshVertex* corners[3];
            for (size_t c = 0; c < 3; ++c) corners[c] = &mesh.vertices[mesh.indices[k + c]];
            Vec3 a = corners[0]->position, front = glm::cross(corners[1]->position - a, corners[2]->position - a);
            volume += glm::dot(a, front) / 6;
            EXPECT_GE(glm::dot(front, corners[0]->normal), -1e-4f) << i;
        }
        EXPECT_NEAR(volume, volumes[i], volumes[i] * 0.08) << i;
    }
}
