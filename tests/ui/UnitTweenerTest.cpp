/*
 * Steps a UnitTweener through short frames and reads the box's position, its alpha and a log of
 * finished moves. Two tweens share one target, a 0.3 s move and a 0.1 s fade, so one can be over
 * while the other still runs. The order of calls matters, because each play goes on from where the
 * last one left the box.
 */
#include "ui/widgets/UnitTweener.h"

#include <gtest/gtest.h>

#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/LayoutRect.h"

namespace {
struct UnitTweenerTest : testing::Test {
    Shared<Template> screen = Template::FromText("screen", R"(<Canvas><Node>
        <add class="UnitTweener" playOnStart="false" tweenList.0.tweenType="Position" tweenList.0.vecFrom="0 -200 0"
             tweenList.0.duration="0.3" tweenList.1.tweenType="Alpha" tweenList.1.fromColor="white/0"
             tweenList.1.duration="0.1"/>
        <Node name="box" field="tweenList.0.target; tweenList.1.target"><add class="CanvasGroup"/></Node>
    </Node></Canvas>)");
    SceneObject& canvas = Stage::Clone(screen->root());
    Ref<UnitTweener> tweener = canvas.GetBelow<UnitTweener>();
    LayoutRect& box = *canvas.FindBelow("box")->rect();
    CanvasGroup& group = *canvas.GetBelow<CanvasGroup>();
    std::string ended;

    UnitTweenerTest() {
        tweener->onTweenComplete.Add([this](bool forward) { ended += forward ? "f" : "r"; });
    }
    ~UnitTweenerTest() override { Stage::Clear(); }
    static void Pass(float seconds) {
        // Adding 0.5 before the cast rounds to the nearest 10 ms frame, so a float just under a
        // whole number loses no frame.
        for (int i = 0; i < int(seconds * 100 + 0.5f); ++i) Stage::Frame(0.01);
    }
};
}  // namespace

TEST_F(UnitTweenerTest, PlaysForwardAndBackFromWhereThingsAre) {
    tweener->SetBeginState();
    EXPECT_EQ(box.Position(), Vec2(0, -200));
    EXPECT_EQ(group.Alpha(), 0);
    tweener->PlayForward();
    // After 0.2 s the fade has ended and the move has not, hence a single f.
    Pass(0.2f);
    EXPECT_EQ(ended, "f") << "each move tells by itself";
    EXPECT_GT(box.Position().y, -200);
    tweener->Stop();
    Vec2 stopped = box.Position();
    Pass(0.5f);
    EXPECT_EQ(box.Position(), stopped);
    tweener->PlayReverse();
    Pass(0.5f);
    EXPECT_EQ(box.Position(), Vec2(0, -200));
    // Both tweens reach their beginning again and each adds an r to the earlier f.
    EXPECT_EQ(ended, "frr");
    tweener->Set(true);
    EXPECT_EQ(box.Position(), Vec2(0, 0));
}

TEST_F(UnitTweenerTest, OneMoveLaterOrForEver) {
    tweener->delayTime = 0.5f;
    // Plays tween 0 alone and backwards. The delay keeps the box still at 0.4 s; 1 s in total
    // covers delay and move.
    tweener->Play(false, 0);
    Pass(0.4f);
    EXPECT_EQ(box.Position(), Vec2(0, 0));
    Pass(0.6f);
    EXPECT_EQ(box.Position(), Vec2(0, -200));
    EXPECT_EQ(group.Alpha(), 1) << "only the first one";
    EXPECT_EQ(ended, "r");
    tweener->PlayForward();
    tweener->Stop();
    Pass(1);
    EXPECT_EQ(box.Position(), Vec2(0, -200)) << "stopped before it began";

    tweener->delayTime = 0;
    tweener->loopType = UnitTweener::LoopType::Loop;
    tweener->PlayForward();
    Pass(2);
    EXPECT_TRUE(tweener->isPlaying());
    // A looping move reports no end, so the log still holds its one r after 2 s.
    EXPECT_EQ(ended, "r");
    canvas.SetActive(false);
    Vec2 hidden = box.Position();
    Pass(0.2f);
    EXPECT_EQ(box.Position(), hidden);
}
