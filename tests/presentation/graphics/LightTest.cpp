/*
 * Builds small scenes from text, switches their light between steps and checks what the setters do
 * to lights, sky, materials and flags. Build makes the scene, lets Graphics search for setters and
 * puts step 0 in force; a test then calls Change and lets time pass to look into the fade. The key
 * and table classes below the setters are tested first, on their own. Warnings are gathered from
 * the log, so a test can also tell that nothing went wrong or how often it did.
 */
#include <gtest/gtest.h>

#include "presentation/graphics/Graphics.h"
#include "presentation/graphics/environment/DataLerp.h"
#include "presentation/graphics/environment/DataTable.h"
#include "presentation/graphics/environment/EnvSetting.h"
#include "presentation/graphics/environment/Graphics_EnvSetting.h"
#include "runtime/base/Log.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/world/Light.h"
#include "runtime/world/MeshRenderer.h"
#include "runtime/world/PostVolume.h"
#include "runtime/world/World.h"

using Graphics::EnvKey;

namespace {
// The smallest entry a DataTable can hold. Being an EnvKey, it carries the key it is found by.
struct Shade : EnvKey {
    Color color = Color::Clear();
    float strength = 0;

    template <class F>
    static void Each(F visit) {
        // The order here is the order of the values in the table text: color first, then strength.
        visit(&Shade::color), visit(&Shade::strength);
    }
};

// Outside the fixture because the listener captures nothing. SetUp empties it for each test.
std::vector<std::string> warnings;

// What a scene of the given parts does in its light.
struct LightTest : testing::Test {
    void SetUp() override {
        warnings.clear();
        Log::Listen([](Log::Level level, std::string_view text) {
            if (level != Log::Level::Note) warnings.emplace_back(text);
        });
        Graphics::SetQuality(0);
        Graphics::SetWeather(0);
    }
    void TearDown() override {
        Stage::Clear();
        Log::Listen(nullptr);
    }
    // Three steps: at once, in 2 s, and in 4 s to half-way between two times.
    static SceneObject& Build(const std::string& parts) {
        auto scene = Template::FromText(
            "test", "<Place><Graphics_EnvSetting setting.timeSteps='0 0, 1 2, 0.5 4'/>" + parts + "</Place>");
        // A mistake in a test's own text is reported here, not as a puzzling value later on.
        for (auto& problem : scene->problems()) ADD_FAILURE() << problem;
        SceneObject& made = Stage::Clone(scene->root());
        Stage::Frame(0);
        // Setters have to be found before Change can reach them. Whatever a test adds after Build
        // needs another Search.
        Graphics::Search();
        Graphics::Change(0, 0, true);
        return made;
    }
    static void Pass(double seconds) {
        // Rounds, so a product just below a whole number doesn't lose a frame: Pass(1.2) is 12
        // frames of 0.1 s.
        for (int i = 0; i < std::lround(seconds * 10); ++i) Stage::Frame(0.1);
    }
};

class Bell : public Component {
public:
    int rung = 0;
    void Ring() { ++rung; }

    FIELDS(Component)
    METHODS(Ring)
};
COMPONENT(Bell)
}  // namespace

TEST(LightKeys, PackFourNumbers) {
    EXPECT_EQ(EnvKey::MakeKey(1, 2, 3, 12), 0x0102030C);
    // The first three numbers keep 4 bits and the last keeps 6, so 16 and 64 both wrap to 0.
    EXPECT_EQ(EnvKey::MakeKey(16, 0, 0, 64), 0);
    EXPECT_EQ(EnvKey(1, 2, 3, 12).keyString(), "0102030C");
    EXPECT_EQ(EnvKey(1, 2, 3, 12).keyStringEx(), "01/02/03/012");
    // A count of 0 means that the number doesn't matter and gives an empty mask; other counts give
    // the full mask of their byte, however small they are.
    EXPECT_EQ(EnvKey::MaskKey(2, 0, 5, 0), 0x0F000F00);
    EXPECT_EQ(EnvKey::MaskKey(1, 1, 1, 1), 0x0F0F0F3F);
}

TEST(LightTables, FindWhatMattersAndMixTimes) {
    Graphics::DataTable<Shade> table;
    // Time runs fastest: the entries are quality 0 at times 0 and 1, then quality 1 at times 0 and
    // 1.
    ASSERT_TRUE(table.Read("quality 2 time 2: #00000000 1, #64C828FF 3,  #FFFFFF 5, #000000 7"));
    Shade shade;
    // The 9 and the 3 are for kinds the table doesn't name, so they are masked out. A quarter of
    // the way from strength 1 to 3 is 1.5.
    EXPECT_TRUE(table.Bring(EnvKey::MakeKey(0, 9, 3, 0), 0.25f, shade));
    // A quarter of 100, 200, 40 and 255, cut down to whole numbers: 63.75 becomes 63. Red is in
    // the lowest byte.
    EXPECT_EQ(shade.color.Packed(), (25u | 50u << 8 | 10u << 16 | 63u << 24));
    EXPECT_FLOAT_EQ(shade.strength, 1.5f);
    EXPECT_TRUE(table.Bring(EnvKey::MakeKey(1, 0, 0, 1), 0.5f, shade));
    EXPECT_FLOAT_EQ(shade.strength, 7) << "there is no later time";
    // There is no quality 2. The call fails and leaves the shade as it was.
    EXPECT_FALSE(table.Bring(EnvKey::MakeKey(2, 0, 0, 0), 0, shade));
    EXPECT_FLOAT_EQ(shade.strength, 7);

    // Three weathers times two times make 6 entries. Quality counts no longer, so a search with
    // quality 5 still finds the old entry for time 1.
    table.Build(EnvKey(0, 3, 0, 2));
    EXPECT_EQ(table.datas.size(), 6u);
    EXPECT_FLOAT_EQ(table.Find(EnvKey::MakeKey(5, 0, 0, 1))->strength, 3) << "known entries stay";

    // In turn: too few entries, too many entries, an unknown kind, a color that can't be read, and
    // a value too many.
    for (const char* wrong : {"time 2: #000000 1", "time 1: #000000 1, #000000 1", "hour 2: #000000 1, #000000 1",
                              "time 1: reddish 1", "time 1: #000000 1 2"})
        EXPECT_FALSE(table.Read(wrong)) << wrong;
}

TEST(LightTables, FadesEndExactly) {
    Graphics::DataLerp<float> fade;
    // Without a duration there is nothing to fade, and the caller is told so.
    EXPECT_FALSE(fade.Active(0, 8, 0));
    EXPECT_TRUE(fade.Active(0, 8, 2));
    float value = 0;
    for (float expected : {2.0f, 4.0f, 6.0f, 8.0f}) {
        fade.Update(0.5f, value);
        EXPECT_FLOAT_EQ(value, expected);
    }
    EXPECT_FALSE(fade.isActive());
}

TEST_F(LightTest, StepsComeAtOnceOrInTheirTime) {
    SceneObject& scene =
        Build("<Light><add class='Graphics_LightSetter' table='time 2: #000000 1 1, #FFFFFF 3 0'/></Light>");
    auto light = scene.GetBelow<Light>();
    EXPECT_FLOAT_EQ(light->intensity, 1);
    // The -1 takes the duration from the setting, 2 s for step 1. After 1 s both values are
    // half-way: 1 to 3 gives 2, and 1 to 0 gives 0.5.
    Graphics::Change(1, -1, false);
    Pass(1);
    EXPECT_NEAR(light->intensity, 2, 0.01f);
    EXPECT_NEAR(light->shadowStrength, 0.5f, 0.01f);
    Pass(1.2);
    EXPECT_FLOAT_EQ(light->intensity, 3);
    // A number past the end is brought down to step 2, whose time 0.5 mixes 1 and 3 to 2. A
    // duration of 0 applies it at once.
    Graphics::Change(99, 0, false);
    EXPECT_FLOAT_EQ(light->intensity, 2) << "the last step, between two times";

    EXPECT_TRUE(warnings.empty());
    Graphics::Change(2, 0, false);
    EXPECT_EQ(warnings.size(), 1u) << "it is there already";
}

TEST_F(LightTest, AnImmediateChangeEndsAFade) {
    SceneObject& scene =
        Build("<Light><add class='Graphics_LightSetter' table='time 2: #000000 1, #FFFFFF 3'/></Light>");
    Graphics::Change(1, 2, false);
    Pass(0.5);
    Graphics::Change(0, 0, false);
    // If the old fade were still running, it would pull the intensity away from 1 in this half
    // second.
    Pass(0.5);
    EXPECT_FLOAT_EQ(scene.GetBelow<Light>()->intensity, 1);
}

TEST_F(LightTest, WeatherCountsFromTheNextChange) {
    SceneObject& scene =
        Build("<Light><add class='Graphics_LightSetter' table='weather 2: #FFFFFF 1, #FFFFFF 0.2'/></Light>");
    Graphics::SetWeather(1);
    EXPECT_FLOAT_EQ(scene.GetBelow<Light>()->intensity, 1);
    // The last argument applies a step again though it is in force already, which is how new
    // weather gets in without a warning.
    Graphics::Change(0, 0, true);
    EXPECT_FLOAT_EQ(scene.GetBelow<Light>()->intensity, 0.2f);
    // The table knows weathers 0 and 1 only. The light keeps its last value, and the one warning
    // names the key, with the weather in its second byte.
    Graphics::SetWeather(2);
    Graphics::Change(0, 0, true);
    EXPECT_FLOAT_EQ(scene.GetBelow<Light>()->intensity, 0.2f);
    ASSERT_EQ(warnings.size(), 1u);
    EXPECT_EQ(warnings[0], "[M.GRPC] Light setting failed! name(Light), key(00020000)");
}

TEST_F(LightTest, AnOldSettingLeavesTheNewOneAlone) {
    SceneObject& old = Build("");
    SceneObject& now = Build("<Graphics_AmbientSetter table='time 2: #102030, #405060'/>");
    // The second scene has taken over as the current setting. Destroying the first must not clear
    // it; destroying the second does.
    DestroyObject(&old);
    ASSERT_TRUE(Graphics::setting());
    Graphics::Search();
    Graphics::Change(1, 0, false);
    EXPECT_EQ(World::ambient, Color::Hex(0x405060));
    DestroyObject(&now);
    EXPECT_FALSE(Graphics::setting());
    // The ambient color is static, so it goes back to the default for the tests that follow.
    World::ambient = RenderScene().ambient;
}

TEST_F(LightTest, FlagsAndActionsChangeInTheMiddle) {
    // On and off can't be mixed, so these setters switch half-way through a fade: not yet at 0.9 s
    // of 2 s, but done at 1.2 s. The bell has an action for the later time alone and must ring
    // once, not on each frame of the second half.
    SceneObject& scene = Build(R"(
        <Place name="Lamp"><add class="Graphics_ActiveSetter" table="time 2: off, on"/></Place>
        <MeshRenderer name="Wall"><add class="Graphics_ActiveSetter" actType="ReceiveShadows" table="time 2: off, on"/></MeshRenderer>
        <Bell><Graphics_ActionSetter table="time 2" table.1="Ring"/></Bell>)");
    auto lamp = scene.FindBelow("Lamp");
    auto wall = scene.GetBelow<MeshRenderer>();
    auto bell = scene.GetBelow<Bell>();
    EXPECT_FALSE(lamp->Active() || wall->receivesShadows);
    Graphics::Change(1, 2, false);
    Pass(0.9);
    EXPECT_FALSE(lamp->Active() || wall->receivesShadows || bell->rung);
    Pass(0.3);
    EXPECT_TRUE(lamp->Active() && wall->receivesShadows);
    EXPECT_EQ(bell->rung, 1);
    Pass(2);
    EXPECT_EQ(bell->rung, 1);

    Graphics::Change(0, 2, false);
    // Turns back before the middle of the fade, so the lamp hasn't been switched off yet and must
    // stay on through the new fade too.
    Pass(0.5);
    Graphics::Change(1, 2, false);
    Pass(3);
    EXPECT_TRUE(lamp->Active()) << "back before it was off";
}

TEST_F(LightTest, ASkyFadesIntoTheNext) {
    // Declaring the uniforms is enough for the material to know its properties; nothing is drawn
    // here.
    auto shader = MakeShared<Shader>("sky",
                                     "uniform sampler2D _Tex;\nuniform sampler2D _SubTex1;\nuniform float _Blend;\n"
                                     "uniform vec4 _Tint;\nuniform float _Rotation;\n");
    World::sky = MakeShared<Material>(shader);
    auto pattern = World::sky;
    SceneObject& scene = Build(R"(<Graphics_SkyBoxSetter
        table="time 2: Sky/morning #FFFFFF 0 370, Sky/night #000000 10 0"/>)");
    EXPECT_FALSE(pattern->GetTexture("_Tex")) << "it has a copy of its own";
    // The last number of an entry is the starting angle, taken within a full turn: 370 becomes 10.
    EXPECT_FLOAT_EQ(World::sky->GetFloat("_Rotation"), 10);
    auto morning = World::sky->GetTexture("_Tex");
    ASSERT_TRUE(morning);

    Graphics::Change(1, 2, false);
    // The old picture moves to the second slot and the new one takes the first. The blend is the
    // share of the old one, so it runs from 1 down to 0.
    EXPECT_EQ(World::sky->GetTexture("_SubTex1"), morning);
    EXPECT_NE(World::sky->GetTexture("_Tex"), morning);
    EXPECT_FLOAT_EQ(World::sky->GetFloat("_Blend"), 1);
    Pass(1);
    EXPECT_NEAR(World::sky->GetFloat("_Blend"), 0.5f, 0.01f);
    Pass(1.5);
    EXPECT_FLOAT_EQ(World::sky->GetFloat("_Blend"), 0);
    float before = World::sky->GetFloat("_Rotation");
    Pass(1);
    // The night entry turns by 10 degrees a second, and goes on doing so after the fade has ended.
    EXPECT_NEAR(World::sky->GetFloat("_Rotation") - before, 10, 0.1f) << "it turns on";
    DestroyObject(&scene);
    EXPECT_FALSE(World::sky);
}

TEST_F(LightTest, MaterialsAndLensesFollow) {
    auto shader = MakeShared<Shader>("any", "uniform float _VarCont2;\nuniform float _LTBlend;\n");
    auto wall = MakeShared<Material>(shader), lamps = MakeShared<Material>(shader);
    wall->name = "Wall";
    // The setter below asks for "Lamp", which is part of this name but not of "Wall".
    lamps->name = "Lamps 2";
    SceneObject& scene = Build(
        R"(<PostVolume bloom.active="true"><add class="Graphics_BloomSetter" table="time 2: 0.25, 0.5"/></PostVolume>)");
    EXPECT_FLOAT_EQ(scene.GetBelow<PostVolume>()->bloom.intensity, 0.25f);
    scene.GetBelow<PostVolume>()->bloom.active = false;

    auto parts = Template::FromText("mesh", R"(<MeshRenderer>
        <add class="Graphics_EmissionSetter" mtrl="Lamp" table="time 2: 1, 3"/>
        <add class="Graphics_LightMapSetter" table="time 2: 0, 1"/></MeshRenderer>)");
    // Added after Build has made its change, so these setters have not applied step 0. That is why
    // the emission runs from 0 to 3, giving 1.5 half-way, and not from the table's 1.
    auto mesh = Stage::Clone(parts->root(), &scene).Get<MeshRenderer>();
    mesh->SetSharedMaterials({wall, lamps});
    Pass(0.1);
    Graphics::Search();
    Graphics::Change(1, 2, false);
    Pass(1);
    EXPECT_NEAR(mesh->Materials()[0]->GetFloat("_LTBlend"), 0.5f, 0.01f);
    EXPECT_NEAR(mesh->Materials()[1]->GetFloat("_VarCont2"), 1.5f, 0.01f) << "it began at 0";
    EXPECT_FLOAT_EQ(mesh->Materials()[0]->GetFloat("_VarCont2"), 0);
    EXPECT_FLOAT_EQ(lamps->GetFloat("_VarCont2"), 0) << "the material of others";
    EXPECT_FLOAT_EQ(scene.GetBelow<PostVolume>()->bloom.intensity, 0.25f) << "switched off";
    EXPECT_TRUE(warnings.empty());
}
