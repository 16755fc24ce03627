/*
 * Packs small films in memory, plays them through a VideoPlayer and checks picture, sound and
 * events. Film writes the file, the fixture gives it to a player on the stage, and Pass runs the
 * game's frames and the sound side by side. The sound leads when a film has one, so it must be
 * rendered for the pictures to go on. The last tests look at VideoClip alone: what it says of
 * broken files, and the clips of the game.
 */
#include "runtime/video/VideoPlayer.h"

#include <gtest/gtest.h>
#include <turbojpeg.h>

#include "runtime/asset/Assets.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Error.h"
#include "runtime/base/Log.h"
#include "runtime/object/Stage.h"
#include "runtime/sound/AudioClip.h"
#include "tests/runtime/sound/Tones.h"

namespace {
// Ten pictures a second, each a grey of its own: picture 3 is 3 * 20.
std::string Film(int count, const std::string& sound) {
    std::vector<std::string> parts;
    for (int i = 0; i < count; i++) {
        // One byte holds i * 20 up to picture 12, which is 240; beyond that the greys wrap round
        // and repeat.
        std::vector<uint8_t> pixels(16 * 8 * 3, uint8_t(i * 20));
        unsigned char* jpeg = nullptr;
        unsigned long size = 0;
        auto packer = tjInitCompress();
        tjCompress2(packer, pixels.data(), 16, 0, 8, TJPF_RGB, &jpeg, &size, TJSAMP_420, 90, 0);
        parts.emplace_back(reinterpret_cast<char*>(jpeg), size);
        // The library allocated the buffer, as jpeg was null, so it also has to free it.
        tjFree(jpeg);
        tjDestroy(packer);
    }
    // The sound is the last part, after the pictures, and has an entry in the table even when it
    // is empty.
    parts.push_back(sound);
    std::string film = "REXFILM1";
    auto add = [&](auto value) { film.append(reinterpret_cast<char*>(&value), sizeof value); };
    add(16u), add(8u), add(10u), add(uint32_t(count));
    // The parts begin after the head of 8 + 4 * 4 = 24 bytes and a table of 16 bytes for each
    // part: with ten pictures and the sound at 24 + 11 * 16 = 200.
    uint64_t at = film.size() + 16 * parts.size();
    for (auto& part : parts) {
        add(at);
        add(uint64_t(part.size()));
        at += part.size();
    }
    for (auto& part : parts) film += part;
    return film;
}

struct VideoPlayerTest : testing::Test {
    std::string film = Film(10, ToneWav(1));
    VideoPlayer& player = *Stage::Create("Screen").Add<VideoPlayer>();
    int started = 0, ended = 0;

    void SetUp() override {
        player.clip = MakeShared<VideoClip>("film", film);
        player.started.Add([this] { started++; });
        player.ended.Add([this] { ended++; });
    }
    void TearDown() override {
        Stage::Clear();
        // Lets the mixer run on after the stage is cleared, so a rest of this test's sound isn't
        // heard in the next one.
        Mixer::Render(0.1f);
    }
    // Frames of the game, and what was heard meanwhile.
    float Pass(float seconds, float frame = 1 / 60.0f) {
        float heard = 0;
        for (int i = 0; i < int(std::round(seconds / frame)); i++) {
            Stage::Frame(frame);
            // Renders as much sound as the frame was long, which keeps the two in step, and
            // remembers the loudest.
            heard = std::max(heard, Heard(frame));
        }
        return heard;
    }
    // The pictures are grey, so the first byte of the first pixel stands for the whole. The target
    // must have been made by Prepare or Play.
    int Grey() const { return player.target->pixels[0]; }
};

TEST_F(VideoPlayerTest, ShowsEachPictureInItsTimeWithItsSound) {
    player.Prepare();
    EXPECT_EQ(player.target->width, 16);
    EXPECT_EQ(Pass(0.1f), 0) << "prepared, it waits";
    player.Play();
    EXPECT_TRUE(player.isPlaying());
    // Half a picture's time, so that each step of 0.1 s below ends in the middle of a picture and
    // not on its edge.
    EXPECT_GT(Pass(0.05f), 0.3f);
    EXPECT_EQ(started, 1);
    for (int i = 1; i < 10; i++) {
        Pass(0.1f);
        EXPECT_EQ(player.frame(), i);
        // JPEG loses a little, hence the tolerance of 2.
        EXPECT_NEAR(Grey(), i * 20, 2);
    }
    EXPECT_EQ(ended, 0);
    Pass(0.1f);
    EXPECT_EQ(ended, 1);
    EXPECT_FALSE(player.isPlaying());
    EXPECT_EQ(player.frame(), 9);
    // Takes the rest of the sound out of the mixer before silence is expected.
    Mixer::Render(0.05f);
    EXPECT_EQ(Pass(0.5f), 0);
    EXPECT_EQ(ended, 1);
}

// Twenty frames a second add up to a hair less than the six tenths that its pictures take.
TEST_F(VideoPlayerTest, HasNoPictureAfterTheLast) {
    const std::string silent = Film(6, "");
    player.clip = MakeShared<VideoClip>("film", silent);
    const int errors = Log::errorCount();
    player.Play();
    Pass(1, 0.05f);
    // The pictures are numbered 0 to 5; asking for a sixth would show in the error count.
    EXPECT_EQ(player.frame(), 5);
    EXPECT_EQ(ended, 1);
    EXPECT_EQ(Log::errorCount(), errors);
}

TEST_F(VideoPlayerTest, KeepsToTheSoundWhenTheGameWasBusy) {
    player.Play();
    Pass(0.1f);
    // The sound goes on for half a second without a frame of the game: 0.1 + 0.5 + 1/60 is about
    // 0.62 s, which is picture 6.
    Mixer::Render(0.5f);
    Pass(1 / 60.0f);
    EXPECT_EQ(player.frame(), 6);
}

TEST_F(VideoPlayerTest, LoopsTellEachRoundAndStopTellsNothing) {
    player.loop = true;
    player.SetVolume(0);
    player.Play();
    // Two whole rounds of a second and 0.55 s of the third, hence picture 5. At volume 0 the film
    // still keeps its time.
    EXPECT_EQ(Pass(2.55f), 0);
    EXPECT_EQ(ended, 2);
    EXPECT_EQ(started, 1);
    EXPECT_EQ(player.frame(), 5);
    player.Stop();
    Pass(2);
    EXPECT_EQ(ended, 2);
}

TEST_F(VideoPlayerTest, WhatCantBeShownEndsAtOnceAndIsNamed) {
    // Static, because the listener captures nothing and can reach only such a variable. It is
    // cleared in case the test runs again in the same process.
    static std::vector<std::string> lines;
    lines.clear();
    Log::Listen([](Log::Level, std::string_view text) { lines.emplace_back(text); });
    player.loop = true;

    player.clip = nullptr;
    player.Play();
    EXPECT_EQ(ended, 0) << "not within the call: who listens may not be ready";
    Pass(0.1f);
    EXPECT_EQ(ended, 1);
    EXPECT_TRUE(lines.empty());

    // A JPEG begins with FF D8, so the second such mark is the start of picture 1. The length
    // stays the same, and the table of offsets still fits.
    film.replace(film.find("\xff\xd8", film.find("\xff\xd8") + 2), 2, "xx");  // the second picture
    player.clip = MakeShared<VideoClip>("film", film);
    player.Play();
    Pass(1);
    // It ends once although loop is set: a film that can't be shown isn't begun again.
    EXPECT_EQ(ended, 2);
    EXPECT_FALSE(player.isPlaying());
    EXPECT_EQ(lines, std::vector<std::string>{"The video film can't be shown: picture 1 is damaged"});
    Log::Listen(nullptr);
}

TEST(VideoClip, SaysWhatIsWrongWithAFile) {
    auto film = Film(3, ToneWav(0.1f));
    auto noWidth = film;
    // The width follows the 8 letters of the mark, lowest byte first, so this turns 16 into 0.
    noWidth[8] = 0;
    struct {
        std::string file, complaint;
    } cases[] = {{"", "it is no film"},
                 {film.substr(0, 12), "it is cut off"},
                 {film.substr(0, film.size() - 1), "it is cut off"},
                 {noWidth, "its head is damaged"},
                 {Film(1, "no sound"), "it is neither WAV nor OGG"}};
    for (auto& c : cases) {
        try {
            VideoClip clip("bad", c.file);
            // Reached only if the constructor didn't throw.
            ADD_FAILURE() << c.complaint;
        } catch (const Error& error) {
            EXPECT_EQ(error.what(), c.complaint);
        }
    }
}

TEST(VideoClip, TheClipsOfTheGameHaveSoundAsLongAsThemselves) {
    for (auto path : {"Video/Studio", "Video/Name", "Video/LoginScene/LoginSceneIntro"}) {
        auto clip = Assets::Load<VideoClip>(path);
        ASSERT_TRUE(clip) << path;
        ASSERT_TRUE(clip->sound) << path;
        EXPECT_NEAR(clip->sound->length(), clip->length(), 0.05f) << path;
        Texture texture;
        // Paints a picture from the middle without a player; some byte of it must be brighter than
        // 100, so a black one fails.
        clip->Paint(clip->frameCount / 2, texture);
        EXPECT_GT(*std::ranges::max_element(texture.pixels), 100) << path;
    }
}
}  // namespace
