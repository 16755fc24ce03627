/*
 * Plays a loaded clip into a RawImage and checks when VideoPlayerUI calls back. Watch moves
 * picture and sound on together, and Note adds one letter per callback, so the string shows both
 * which ones came and in what order.
 */
#include "ui/VideoPlayerUI.h"

#include "runtime/asset/Assets.h"
#include "runtime/sound/Mixer.h"
#include "runtime/ui/Image.h"
#include "runtime/video/VideoClip.h"
#include "tests/runtime/ui/Shown.h"

namespace {
struct VideoPlayerUITest : ShownTest {
    Shared<VideoClip> clip = Assets::Load<VideoClip>("Video/Studio");
    Ref<RawImage> picture = Show("<Canvas><RawImage/></Canvas>").GetBelow<RawImage>();
    std::string heard;

    Action<> Note(char what) {
        return [this, what] { heard += what; };
    }
    static void Watch(float seconds) {
        // Each step runs one frame and mixes 1/60 s of sound, which keeps the two level; a
        // fraction of a frame is dropped.
        for (int i = 0; i < int(seconds * 60); ++i) Frames(1), Mixer::Render(1 / 60.0f);
    }
};
}  // namespace

TEST_F(VideoPlayerUITest, TellsWhenAClipBeginsAndEnds) {
    ASSERT_TRUE(clip);
    EXPECT_EQ(VideoPlayerUI::currentFrameRate(), 1) << "there is no player yet";
    EXPECT_FALSE(VideoPlayerUI::Prepare(nullptr));
    EXPECT_TRUE(VideoPlayerUI::Prepare(clip));
    // The end callback is passed before the start callback, yet s is heard first.
    EXPECT_TRUE(VideoPlayerUI::Play(picture, Note('e'), Note('s')));
    Watch(clip->length() / 2);
    EXPECT_TRUE(picture->GetTexture());
    EXPECT_NEAR(VideoPlayerUI::currentFrameRate(), 0.5, 0.1);
    EXPECT_EQ(heard, "s");
    Watch(clip->length() / 2 + 0.2f);
    EXPECT_EQ(heard, "se");
    EXPECT_FALSE(VideoPlayerUI::isPlaying());
}

TEST_F(VideoPlayerUITest, AStoppedClipHasNoMoreToSay) {
    VideoPlayerUI::Play(clip, picture, Note('1'), Note('a'));
    Watch(0.2f);
    VideoPlayerUI::Stop();
    VideoPlayerUI::Play(clip, picture, Note('2'), Note('b'));
    Watch(clip->length() + 0.2f);
    // The first clip was stopped, so its end, 1, is missing while both starts are there.
    EXPECT_EQ(heard, "ab2");
    heard.clear();
    VideoPlayerUI::Play(clip, picture, {}, Note('c'));
    Watch(clip->length() + 0.2f);
    EXPECT_EQ(heard, "") << "without an end nobody hears of its start";
}
