/*
 * Runs a FlowText's label through its mask and checks where it starts, where it stops and when the
 * end callback comes. Flow builds a new scene with the wanted flow type and label width, and its
 * callback counts into ends, which the tests then compare. The label starts at 10 in a mask 200
 * wide, and the expected places derive from that.
 */
#include "ui/widgets/FlowText.h"

#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"

namespace {
struct FlowTextTest : ShownTest {
    // The time scale is global, so it is put back even if a test leaves early.
    ~FlowTextTest() override { Clock::SetTimeScale(1); }

    Ref<FlowText> Flow(const char* type, float width) {
        SceneObject& root =
            Show(R"(<Canvas><FlowText flowDir="Left" size="200 40"><Node field="maskArea" anchor="stretch">
            <Text field="target" left="10"><add class="SizeFitter" width="false"/></Text></Node></FlowText></Canvas>)");
        auto flow = root.GetBelow<FlowText>();
        flow->flowType = *FromName<FlowText::FlowType>(type);
        flow->target->rect().SetWidth(width);
        flow->AddFlowEndCallBack([this] { ++ends; });
        Frames(1);
        return flow;
    }
    static float Place(const Ref<FlowText>& flow) { return flow->target->rect().Position().x; }
    int ends = 0;
};
}  // namespace

TEST_F(FlowTextTest, RunsToItsEndInRealTime) {
    struct {
        const char* type;
        float width, from, to;
        bool moves;
    } cases[] = {
        {"EndOfText", 300, 10, -90, true}, {"EndOfText", 150, 10, 10, false}, {"EndOfMask", 300, 210, -290, true}};
    Clock::SetTimeScale(0.5f);
    for (auto& [type, width, from, to, moves] : cases) {
        auto flow = Flow(type, width);
        ends = 0;
        flow->Play();
        EXPECT_EQ(Place(flow), from) << type << width;
        EXPECT_EQ(flow->isPlay(), moves) << type << width;
        Seconds(1.9f);
        EXPECT_EQ(ends, 0) << type << width;
        Seconds(0.2f);
        EXPECT_EQ(ends, 1) << type << width;
        EXPECT_EQ(Place(flow), to) << type << width;
    }
}

TEST_F(FlowTextTest, StartsAgainOnlyWhenForced) {
    auto flow = Flow("EndOfText", 300);
    flow->Play();
    Seconds(1);
    float halfWay = Place(flow);
    flow->Play();
    EXPECT_EQ(Place(flow), halfWay);
    flow->Play(true);
    EXPECT_EQ(Place(flow), 10);
    flow->Stop();
    flow->delayTime = 1;
    flow->Play();
    flow->Stop();
    // Longer than the delay of one second and the run of about two together, so a callback that
    // was still pending would have come.
    Seconds(4);
    EXPECT_EQ(ends, 0) << "who is stopped tells nobody";
}
