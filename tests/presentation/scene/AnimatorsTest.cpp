#include <gtest/gtest.h>

#include "runtime/base/Clock.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/ui/ClipAnimation.h"
#include "runtime/world/Camera.h"
#include "runtime/world/MeshRenderer.h"

namespace {
// A mesh before a camera, with an animator on it.
struct AnimatorsTest : testing::Test {
    void TearDown() override {
        Clock::SetTimeScale(1);
        Stage::Clear();
    }
    void Show(const std::string& animator) {
        auto scene = Template::FromText(
            "test", "<Place><Camera/><MeshRenderer place='0 0 5'><add " + animator + "/></MeshRenderer></Place>");
        for (auto& problem : scene->problems()) ADD_FAILURE() << problem;
        Clock::SceneChanged();
        mesh = Stage::Clone(scene->root()).GetBelow<MeshRenderer>();
        MeshMaker maker;
        maker.Box({0, 0, 0}, {1, 1, 1});
        mesh->meshes = {maker.Done()};
        auto shader = MakeShared<Shader>("sheet", "uniform vec4 _MainTexArea = vec4(0.25, 0.5, 0, 0);\n");
        mesh->SetSharedMaterials({MakeShared<Material>(shader)});
        Stage::Frame(0);
    }
    Vec2 Offset() { return mesh->Materials()[0]->GetTextureOffset("_MainTex"); }
    static void Pass(double seconds) {
        for (int i = 0; i < std::lround(seconds * 10); ++i) Stage::Frame(0.1);
    }
    static bool IsNear(Vec2 a, Vec2 b) { return glm::distance(a, b) < 1e-3f; }

    Ref<MeshRenderer> mesh;
};

class Drum : public Component {
public:
    std::vector<int> beats;
    void Beat(int which) { beats.push_back(which); }

    FIELDS(Component)
    METHODS(Beat)
};
COMPONENT(Drum)
}  // namespace

TEST_F(AnimatorsTest, ASheetPlaysRowByRowWhileItIsSeen) {
    Show("class='TileUVAnimator' tile_x='4' tile_y='2' fps='1'");
    Pass(5.5);
    EXPECT_TRUE(IsNear(Offset(), {0.25f, 0.5f}));
    mesh->object().SetPosition({0, 0, -5});
    Pass(1);
    EXPECT_TRUE(IsNear(Offset(), {0.25f, 0.5f})) << "behind the camera";

    Show("class='TileUVAnimator' tile_x='1' tile_y='4' fps='1'");
    Pass(1.5);
    EXPECT_TRUE(IsNear(Offset(), {1, 0.75f}));
}

TEST_F(AnimatorsTest, AStripWaitsAndScrolls) {
    Show("class='ScrollUVAnimator' verticalCount='4' waitTime='0.95' scrollTime='0.95'");
    Pass(0.9);
    EXPECT_TRUE(IsNear(Offset(), {0, 0}));
    const float ends[] = {0.5f, 0.25f, 0, 0.75f};  // of picture 1, 2, 3 and 0
    for (float end : ends) {
        Pass(2);
        EXPECT_NEAR(Offset().y, end, 0.03f);
    }
}

TEST_F(AnimatorsTest, ATextureScrollsInRealTime) {
    Show("class='UVanimator' speed='0.5'");
    Pass(1);
    EXPECT_TRUE(IsNear(Offset(), {0.5f, 0}));
    Clock::SetTimeScale(0);
    Pass(1);
    EXPECT_TRUE(IsNear(Offset(), {0.5f, 0}));
    Clock::SetTimeScale(0.5f);
    Pass(0.8);
    EXPECT_NEAR(Offset().x, 0.9f, 0.01f);
    Pass(0.4);
    EXPECT_LT(Offset().x, 0.2f) << "it began again";
}

TEST_F(AnimatorsTest, ThingsSpinAndShadowsFollow) {
    auto scene = Template::FromText("test", R"(<Place><Place name="Wheel" turn="0 90 0"><add class="Rotate"/></Place>
        <Place name="Player" place="3 1 4"/><Place name="Shadow"><add class="ShadowFollow"/></Place></Place>)");
    SceneObject& root = Stage::Clone(scene->root());
    auto player = root.FindBelow("Player"), shadow = root.FindBelow("Shadow");
    Component& follow = *shadow->components()[0];
    *static_cast<Ref<SceneObject>*>(follow.type().FindField("TargetTransform")->In(&follow)) = player;
    Pass(0.9);
    Vec3 ahead = root.FindBelow("Wheel")->Rotation() * Vec3(0, 0, 1);
    EXPECT_LT(glm::distance(ahead, Vec3(0, 0, -1)), 0.01f);
    EXPECT_LT(glm::distance(shadow->WorldPosition(), Vec3(3, 0.005f, 4)), 1e-4f);
}

TEST_F(AnimatorsTest, ClipsCallWhatAScenePutThere) {
    auto scene = Template::FromText("test", R"xml(<Drum><ClipAnimation>
        <add class="AnimationEventsHandler" eventTime="0.5" groupNo="1" aniEvent.0="Beat(7)" aniEvent.1="Beat(8)"/>
        </ClipAnimation></Drum>)xml");
    for (auto& problem : scene->problems()) ADD_FAILURE() << problem;
    auto clip = MakeShared<AnimationClip>("<clip length='1'/>");
    scene->root().GetBelow<ClipAnimation>()->SetClip(clip);
    SceneObject& one = Stage::Clone(scene->root());
    Stage::Clone(scene->root());
    ASSERT_EQ(clip->events.size(), 1u) << "clips are shared";
    EXPECT_FLOAT_EQ(clip->events[0].at, 0.5f);
    Pass(0.7);
    EXPECT_EQ(one.Get<Drum>()->beats, std::vector{8});

    auto& handler = *one.GetBelow<ClipAnimation>()->object().components().back();
    int outside = 5;
    handler.type().FindMethod("OnEvent")->call(handler, &outside);
    EXPECT_EQ(one.Get<Drum>()->beats.size(), 1u);
}
