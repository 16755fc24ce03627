/*
 * Plays a small clip on an object and checks what its tracks and events did there. The fixture
 * shows the object, gives its ClipAnimation a clip of one second and keeps a Lantern beside it
 * that takes values and records events. The tests let time run with Seconds or set it by hand with
 * SetTime and Sample. A last test feeds broken clips to the parser and looks at its errors.
 */
#include "runtime/ui/ClipAnimation.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "tests/runtime/ui/Shown.h"

namespace {
// The clip reaches this component by name alone: its track finds glow through FIELDS and its
// events find OnEvent through METHODS.
class Lantern : public Component {
public:
    float glow = 0;
    std::vector<int> heard;
    void OnEvent(int value) { heard.push_back(value); }
    FIELDS(Component, glow)
    METHODS(OnEvent)
};
COMPONENT(Lantern)

struct ClipAnimationTest : ShownTest {
    // Must stay the first member, since the two below are fetched from it while the fixture is
    // being built.
    SceneObject& root = *Show(R"(<Canvas><CanvasGroup name="root"><add class="Lantern"/><add class="ClipAnimation"/>
                                 <Node name="Arm" size="10 10"/></CanvasGroup></Canvas>)")
                             .FindBelow("root");
    ClipAnimation& player = *root.Get<ClipAnimation>();
    Lantern& lantern = *root.Get<Lantern>();

    ClipAnimationTest() {
        // The alpha track ends at 0.5 and holds its last value from there on. The track for
        // "Nobody" has no object to move and must not disturb the others.
        player.SetClip(MakeShared<AnimationClip>(R"(<clip length="1">
            <track moves="Alpha"><key at="0" value="0"/><key at="0.5" value="1"/></track>
            <track of="Arm" moves="Turn"><key at="0" value="0"/><key at="1" value="90"/></track>
            <track moves="Lantern.glow"><key at="0" value="2"/><key at="1" value="4"/></track>
            <track of="Nobody" moves="Scale"><key at="0" value="2"/></track>
            <event at="0" calls="OnEvent" value="1"/><event at="0.5" calls="OnEvent" value="2"/>
            <event at="1" calls="OnEvent" value="3"/>
        </clip>)"));
    }
};
}  // namespace

TEST_F(ClipAnimationTest, PlaysOnceWithItsEvents) {
    player.Play();
    Seconds(0.5f);
    // Halfway through, glow is between its keys 2 and 4, and the arm has turned 45 of its 90
    // degrees.
    EXPECT_NEAR(lantern.glow, 3, 0.05f);
    EXPECT_NEAR(root.Get<CanvasGroup>()->Alpha(), 1, 0.05f);
    EXPECT_NEAR(glm::degrees(glm::eulerAngles(root.Find("Arm")->Rotation()).z), 45, 2);
    // Runs past the end on purpose: the last values stay, and the event at the very end is heard
    // once.
    Seconds(1);
    EXPECT_FALSE(player.isPlaying());
    EXPECT_FLOAT_EQ(lantern.glow, 4);
    EXPECT_EQ(lantern.heard, (std::vector<int>{1, 2, 3}));
}

TEST_F(ClipAnimationTest, IsSetToAnyTime) {
    player.SetTime(player.Length());
    // Setting the time alone is not relied on to move anything; Sample applies the tracks without
    // playing.
    player.Sample();
    EXPECT_FLOAT_EQ(lantern.glow, 4);
    player.Rewind();
    player.Sample();
    EXPECT_FLOAT_EQ(lantern.glow, 2);
    Seconds(0.2f);
    EXPECT_FLOAT_EQ(lantern.glow, 2) << "nobody let it play";
}

TEST(AnimationClip, SaysWhatIsWrong) {
    // The second text of each pair must occur in the error, so that the message points to what is
    // wrong.
    for (auto& [xml, said] : std::initializer_list<std::pair<const char*, const char*>>{
             {"<clip><track moves='Alpha'/></clip>", "keys"},
             {"<clip><track moves='Wobble'><key at='0' value='1'/></track></clip>", "Wobble"},
             {"<clip><track moves='Alpha'><key at='soon' value='1'/></track></clip>", "soon"},
             {"<clip", "tag"}}) {
        try {
            AnimationClip clip(xml);
            ADD_FAILURE() << xml;
        } catch (const Error& error) {
            EXPECT_NE(std::string(error.what()).find(said), std::string::npos) << error.what();
        }
    }
}
