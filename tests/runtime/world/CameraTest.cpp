#include "runtime/world/Camera.h"

#include <gtest/gtest.h>

#include "runtime/draw/Material.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/Screen.h"
#include "runtime/world/Light.h"
#include "runtime/world/MeshRenderer.h"
#include "runtime/world/World.h"
#include "tests/runtime/draw/HiddenScreen.h"

namespace {
struct CameraTest : testing::Test {
    void SetUp() override { Screen::Resize({HiddenScreen::width, HiddenScreen::height}); }
    void TearDown() override { Stage::Clear(); }

    static SceneObject& Box(Vec3 at, uint32_t rgb) {
        MeshMaker maker;
        maker.color = Color::Hex(rgb);
        maker.Box({0, 0, 0}, {1, 1, 1});
        SceneObject& object = Stage::Create("box");
        object.SetPosition(at);
        object.Add<MeshRenderer>()->meshes = {maker.Done()};
        return object;
    }
};
}  // namespace

TEST_F(CameraTest, ShowsWhatStandsBeforeIt) {
    HiddenScreen screen;
    World::ambient = Color::White();
    Box({2, 0, 5}, 0xFF0000);
    Box({0, 0, 5}, 0x0000FF).layer = 3;
    auto camera = Stage::Create("camera").Add<Camera>();
    auto look = [&] {
        World::Draw(screen.renderer, screen.window.size());
        screen.pixels = screen.renderer.Pixels();
    };
    look();
    EXPECT_EQ(screen.At(32, 24), 0x0000FFu);
    EXPECT_EQ(screen.At(32 + 17, 24), 0xFF0000u);
    camera->layers = ~(1 << 3);
    camera->object().SetPosition({2, 0, 0});
    look();
    EXPECT_EQ(screen.At(32, 24), 0xFF0000u);
    EXPECT_NE(screen.At(32 - 17, 24), 0x0000FFu) << "a layer it doesn't see";
    camera->object().SetActive(false);
    look();
    EXPECT_NE(screen.At(32, 24), 0xFF0000u);
    EXPECT_FALSE(Camera::Main());
}

TEST_F(CameraTest, FindsPixelsOfPlacesAndBack) {
    auto camera = Stage::Create("camera").Add<Camera>();
    camera->object().SetPosition({1, 2, 3});
    camera->object().SetRotation(View::Towards({1, -0.5f, 1}));
    Vec3 place{6, 1, 9}, pixel = camera->WorldToScreen(place), back = camera->ScreenToWorld(pixel);
    EXPECT_LT(glm::distance(place, back), 1e-3f);
    EXPECT_NEAR(pixel.z, glm::dot(place - Vec3(1, 2, 3), camera->forward()), 1e-3f);
    EXPECT_GT(camera->WorldToScreen(place + Vec3(0, 1, 0)).y, pixel.y);
}

TEST_F(CameraTest, OwnMaterialsLeaveSharedOnesAlone) {
    auto shared = MakeShared<Material>(MakeShared<Shader>("plain", "uniform float _Emission = 1;\n"));
    auto one = Stage::Create("one").Add<MeshRenderer>(), two = Stage::Create("two").Add<MeshRenderer>();
    one->SetSharedMaterials({shared});
    two->SetSharedMaterials({shared});
    one->Materials()[0]->SetFloat("_Emission", 5);
    EXPECT_EQ(one->Materials()[0]->GetFloat("_Emission"), 5);
    EXPECT_EQ(two->SharedMaterials()[0]->GetFloat("_Emission"), 1);
}
