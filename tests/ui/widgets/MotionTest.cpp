/*
 * Lets time-driven widgets run for a counted number of frames or seconds and compares values,
 * alphas, pictures and material properties with what should be reached by then. The expectations
 * treat 60 frames as one second, so frame counts and durations have to be changed together. The
 * swipe test is the exception: it depends on distance alone.
 */
#include <gmock/gmock.h>

#include "runtime/asset/Assets.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/Texture.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Image.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/widgets/SwipeTrigger.h"
#include "ui/widgets/effects/GUFX_Comp_Manual.h"
#include "ui/widgets/effects/UnitTextureBlend.h"
#include "ui/widgets/motion/FlipBookPage.h"
#include "ui/widgets/motion/FlipBookTrigger.h"
#include "ui/widgets/motion/SpriteAnimation.h"
#include "ui/widgets/motion/TweenAlpha.h"
#include "ui/widgets/motion/TweenValue.h"

namespace {
struct MotionTest : ShownTest {
    // Tests here change the global time scale, and this puts it back for those that follow.
    ~MotionTest() override { Clock::SetTimeScale(1); }
};
}  // namespace

TEST_F(MotionTest, ANumberRunsUpInRealTime) {
    auto tween = Show("<Node/>").Add<TweenValue>();
    std::vector<float> shown, finished;
    tween->onPlaying = [&](float value) { shown.push_back(value); };
    tween->onFinish = [&](float value) { finished.push_back(value); };
    for (float scale : {1.0f, 3.0f}) {
        // The same frames must give the same values at normal and triple speed, so the tween does
        // not follow the scaled clock.
        Clock::SetTimeScale(scale);
        shown = finished = {};
        tween->Play(0.1f, 0.7f, 0.5f);
        // 15 frames are a quarter of a second, half of the duration: 0.1 + 0.6 / 2 = 0.4. The next
        // 20 go past the end at frame 30, and onFinish must have come just once.
        Frames(15);
        EXPECT_NEAR(shown.back(), 0.4f, 0.001f);
        Frames(20);
        EXPECT_EQ(finished, std::vector{0.7f});
    }
    tween->Play(0, 9, 100);
    // The tween would need 100 seconds, but at a time scale of zero it jumps to its final value in
    // the next frame.
    Clock::SetTimeScale(0);
    Frames(1);
    EXPECT_EQ(finished.back(), 9) << "nobody watches while the game stands still";
    Clock::SetTimeScale(1);
    // A duration of zero also finishes within one frame, with the final value.
    tween->Play(0, 5, 0);
    Frames(1);
    EXPECT_EQ(finished.back(), 5);
}

TEST_F(MotionTest, AGraphicBreathes) {
    auto graphic = Show("<Graphic><add class=\"TweenAlpha\"/></Graphic>").Get<Graphic>();
    // The alpha peaks at about 1.4 seconds and is back at its low of 0.3 after as long again.
    Seconds(1.4f);
    EXPECT_NEAR(graphic->GetColor().a, 1, 0.03f);
    Seconds(1.4f);
    EXPECT_NEAR(graphic->GetColor().a, 0.3f, 0.03f);
    // There is no Graphic on this node to fade. Nothing is compared; the frame just has to pass
    // without an error.
    Show("<Node/>").Add<TweenAlpha>();
    Frames(1);
}

namespace {
struct FlipBookTest : ShownTest {
    Ref<FlipBookTrigger> Book(const char* attributes, int pages) {
        std::string xml = std::string("<FlipBookTrigger ") + attributes + ">";
        for (int i = 0; i < pages; ++i) xml += "<FlipBookPage/>";
        return Show((xml + "</FlipBookTrigger>").c_str()).Get<FlipBookTrigger>();
    }
    // One alpha for each page in tree order, so {0, 1, 0} means that the second page alone is
    // visible.
    static std::vector<float> Alphas(const Ref<FlipBookTrigger>& book) {
        std::vector<float> alphas;
        for (auto& page : book->object().GetAllBelow<FlipBookPage>()) alphas.push_back(page->canvasGroup()->Alpha());
        return alphas;
    }
};
}  // namespace

TEST_F(FlipBookTest, PagesComeOneAfterAnother) {
    auto book = Book("", 3);
    int ends = 0;
    book->onFlipEnd = [&] { ++ends; };
    // Read before the book has had a frame, when its pages are not counted yet.
    EXPECT_EQ(book->maxPage(), -1);
    Seconds(2);
    EXPECT_EQ(Alphas(book), (std::vector<float>{1, 0, 0}));
    Seconds(3.5f);
    EXPECT_EQ(Alphas(book), (std::vector<float>{0, 1, 0}));
    EXPECT_EQ(ends, 0);
    Seconds(7);
    // After 12.5 seconds in all, the third page has had its turn and the first is back. That
    // return counts as one flip end.
    EXPECT_EQ(Alphas(book), (std::vector<float>{1, 0, 0}));
    EXPECT_EQ(ends, 1);
    // A fixed page stays, even for nine seconds, until Reset and SetPlaying start the book from
    // its first page again.
    book->FixPage(1);
    Seconds(9);
    EXPECT_EQ(Alphas(book), (std::vector<float>{0, 1, 0}));
    book->Reset();
    book->SetPlaying(true);
    Seconds(1);
    EXPECT_EQ(Alphas(book), (std::vector<float>{1, 0, 0}));
}

TEST_F(FlipBookTest, OnceOrWithOnePageItRests) {
    auto once = Book("isOnce=\"true\" intervalTime=\"0.5\"", 2), single = Book("", 1);
    // Many times the interval of 0.5. The book with isOnce has gone through its two pages and
    // rests on the first again.
    Seconds(9);
    EXPECT_TRUE(once->isChangeOnce);
    EXPECT_EQ(Alphas(once), (std::vector<float>{1, 0}));
    EXPECT_EQ(Alphas(single), std::vector<float>{1});
}

TEST_F(MotionTest, PicturesPlayBothWays) {
    struct {
        const char* attributes;
        std::vector<int> shown;
    } cases[] = {{"", {1, 2, 3, 0, 1, 2}},
                 {"framerate=\"-20\" startFrame=\"3\" isLoop=\"false\"", {2, 1, 0}},
                 {"isPlayOnAwake=\"false\"", {}}};
    for (auto& [attributes, expected] : cases) {
        SCOPED_TRACE(attributes);
        std::string xml = std::string(
                              "<Image><add class=\"SpriteAnimation\" frames=\"Icons/ball, "
                              "Icons/bell, Icons/check, Icons/gear\" ") +
                          attributes + "/></Image>";
        SceneObject& object = Show(xml.c_str());
        auto animation = object.Get<SpriteAnimation>();
        std::vector<int> shown;
        Shared<Sprite> last;
        for (int i = 0; i < 18; ++i) {
            Frames(1);
            auto sprite = object.Get<Image>()->GetSprite();
            // A change of sprite is noted with the frame index at that moment. last starts empty,
            // so an Image without a sprite adds nothing, which is why the case that does not play
            // on awake expects an empty list.
            if (sprite != last) shown.push_back(animation->frameIndex);
            last = sprite;
        }
        // 18 frames are 0.3 seconds, so six changes mean one about every three frames. The
        // negative rate counts down from 3 and, without a loop, ends at 0.
        EXPECT_EQ(shown, expected);
    }
}

TEST_F(MotionTest, OnePictureBecomesTheNext) {
    SceneObject& root = Show(R"(<Canvas><UnitTextureBlend sprites="Icons/ball, Icons/bell, Icons/check">
        <Image field="target"/></UnitTextureBlend></Canvas>)");
    auto blend = root.GetBelow<UnitTextureBlend>();
    Frames(1);
    auto material = root.GetBelow<Image>()->GetMaterial();
    blend->PlayTo(0, 2, 1);
    Frames(25);
    EXPECT_NEAR(material->GetFloat("_VarCont1"), 0.5f, 0.01f);
    // The index moves on when a blend is complete, so halfway through the first it is still 0.
    EXPECT_EQ(blend->index(), 0);
    Frames(60);
    EXPECT_EQ(blend->index(), 1);
    Frames(30);
    EXPECT_FALSE(blend->isPlaying());
    EXPECT_EQ(blend->index(), 2);
    blend->Play(2);
    Frames(30);
    EXPECT_EQ(blend->index(), 0) << "round again";
    // Indices 3 and -1 lie outside the three sprites, and the last call passes an empty sprite.
    // These calls just have to return without an error.
    blend->SetTexture(3);
    blend->ChangeTexture(-1, Assets::Load<Sprite>("Icons/gear"));
    blend->ChangeTexture(1, {});
}

TEST_F(MotionTest, AnEffectPassesItsFieldsOn) {
    SceneObject& root = Show(R"(<Image sprite="Icons/ball"><add class="GUFX_Comp_Manual" SubtexPosX="0.5"
        shader="Tavo Shader/UIFX/Comp_Manual"/></Image>)");
    auto effect = root.Get<GUFX_Comp_Manual>();
    auto bare = Show("<Node/>").Add<GUFX_Comp_Manual>();
    Frames(1);
    ASSERT_TRUE(effect->material());
    EXPECT_EQ(effect->material()->GetFloat("_SubCont1"), 0.5f);
    // A field changed later reaches the material with the next frame, not at once.
    effect->ColorMask = {1, 0, 0, 1};
    Frames(1);
    EXPECT_EQ(effect->material()->GetColor("_SubCol1"), Color(1, 0, 0, 1));
    // Without a graphic on its node the effect makes no material.
    EXPECT_FALSE(bare->material());
}

TEST_F(MotionTest, ASwipeGoesFarEnoughSideways) {
    SceneObject& root = Show("<Canvas><Node><add class=\"SwipeTrigger\" reception=\"50\"/></Node></Canvas>");
    auto trigger = root.GetBelow<SwipeTrigger>();
    std::string heard;
    trigger->onEventLeft.Add([&] { heard += 'l'; });
    trigger->onEventRight.Add([&] { heard += 'r'; });
    Frames(1);
    struct {
        Vec2 to;
        const char* heard;
    } cases[] = {{{240, 300}, "l"}, {{250, 300}, ""}, {{351, 300}, "r"}, {{310, 700}, ""}};
    for (auto& [to, expected] : cases) {
        heard.clear();
        Press({300, 300});
        Touches::Move(to);
        Touches::Release();
        EXPECT_EQ(heard, expected) << to.x;
    }
}
