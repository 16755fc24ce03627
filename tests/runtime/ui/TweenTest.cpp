/*
 * Starts tweens on one box and checks its values midway and at the end, and when a tween ends, is
 * replaced or is stopped. Time passes only through Seconds, so a middle value can be worked out:
 * 0.25 s is 15 of the 30 frames of a 0.5 s tween. Tweens belong to the component they change, here
 * the box's rect, graphic or canvas group.
 */
#include "runtime/ui/Tween.h"

#include "runtime/ui/Canvas.h"
#include "runtime/ui/Graphic.h"
#include "tests/runtime/ui/Shown.h"

namespace {
struct TweenTest : ShownTest {
    SceneObject& box =
        *Show(R"(<Canvas><Graphic name="box" size="100 100"><add class="CanvasGroup"/></Graphic></Canvas>)")
             .FindBelow("box");
    Ref<LayoutRect> rect = box.rect();
};
}  // namespace

TEST_F(TweenTest, EachPropertyGoesFromWhereItIs) {
    rect->SetPosition({10, 0});
    Tween::Move(rect, {110, 40}, 0.5f).Ease(Motion::Ease::Linear);
    Tween::Scale(rect, Vec3(2), 0.5f);
    Tween::Resize(rect, {50, 60}, 0.5f);
    Tween::Turn(rect, {0, 0, 270}, 0.5f).Ease(Motion::Ease::Linear);
    Tween::Dye(box.Get<Graphic>(), Color::Hex(0xFF0000), 0.5f);
    Tween::Fade(box.Get<CanvasGroup>(), 0, 0.5f);
    Seconds(0.25f);
    // Halfway from 10 to 110.
    EXPECT_NEAR(rect->Position().x, 60, 0.5f);
    // 270 degrees is the same as -90, and half of that way is -45.
    EXPECT_NEAR(glm::degrees(glm::eulerAngles(box.Rotation()).z), -45, 1) << "the short way";
    Seconds(0.5f);
    // Compared exactly: a finished tween leaves its target value and no sum of small steps.
    EXPECT_EQ(rect->Position(), Vec2(110, 40));
    EXPECT_EQ(box.Scale(), Vec3(2));
    EXPECT_EQ(rect->Size(), Vec2(50, 60));
    EXPECT_EQ(box.Get<Graphic>()->GetColor(), Color::Hex(0xFF0000));
    EXPECT_EQ(box.Get<CanvasGroup>()->Alpha(), 0);
}

TEST_F(TweenTest, TellsItsEndOnce) {
    int ends = 0;
    Tween next;
    Tween first = Tween::Move(rect, {100, 0}, 0.1f).Then([&] {
        ++ends;
        // Starts a move of the same rect while the first one is just ending; the end of the first
        // must not stop it.
        next = Tween::Move(rect, {0, 0}, 0.1f).Then([&] { ++ends; });
    });
    // Seven frames: the first tween takes six, so the second has only begun.
    Seconds(0.12f);
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(first.isRunning());
    EXPECT_TRUE(next.isRunning());
    Seconds(0.5f);
    EXPECT_EQ(ends, 2);
}

TEST_F(TweenTest, StopsWhenKilledReplacedOrWithoutItsTarget) {
    bool ended = false;
    auto note = [&] { ended = true; };
    Tween::Move(rect, {100, 0}, 0.2f).Then(note);
    Tween fade = Tween::Fade(box.Get<CanvasGroup>(), 0, 0.2f);
    Seconds(0.1f);
    // The fade changes the canvas group, so it goes on although it is on the same object.
    Tween::KillAllOf(rect);
    float x = rect->Position().x;
    EXPECT_TRUE(fade.isRunning()) << "it has another target";
    Seconds(0.2f);
    EXPECT_EQ(rect->Position().x, x);
    EXPECT_GT(x, 10);
    Tween replaced = Tween::Move(rect, {100, 0}, 0.2f).Then(note);
    // A second move of the same rect takes the place of the first, whose Then isn't called.
    Tween::Move(rect, {0, 0}, 0.2f);
    EXPECT_FALSE(replaced.isRunning());
    Tween orphan = Tween::Scale(rect, Vec3(3), 0.2f).Then(note);
    // The target goes while its tween runs. The tween has to stop by itself, again without its
    // Then.
    DestroyObject(&box);
    Seconds(0.5f);
    EXPECT_FALSE(orphan.isRunning());
    EXPECT_FALSE(ended);
}

TEST_F(TweenTest, GoesBackAndForthInGameTime) {
    // A target that isn't whole shows Snap at work: the position stays on whole numbers, also on
    // the way.
    Tween::Move(rect, {100.4f, 0}, 0.5f).BackAndForth().Snap();
    Seconds(0.5f);
    EXPECT_NEAR(rect->Position().x, 100, 1);
    Seconds(0.5f);
    EXPECT_NEAR(rect->Position().x, 0, 1);
    Seconds(0.25f);
    EXPECT_EQ(rect->Position().x, std::round(rect->Position().x));
    Clock::SetTimeScale(0);
    float x = rect->Position().x;
    Seconds(0.2f);
    EXPECT_EQ(rect->Position().x, x);
    // The fixture doesn't put the time scale back, and a halted clock would stop the tests after
    // this one.
    Clock::SetTimeScale(1);
}
