#include "runtime/sound/Mixer.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include <thread>

#include "runtime/asset/Assets.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/object/Stage.h"
#include "runtime/sound/AudioSource.h"
#include "tests/runtime/sound/Tones.h"

namespace {
constexpr float sine = 0.7071f;

struct MixerTest : testing::Test {
    std::string second = ToneWav(1), half = ToneWav(0.5f);
    AudioSource& source = NewSource();

    AudioSource& NewSource() {
        AudioSource& made = *Stage::Create("Loudspeaker").Add<AudioSource>();
        made.clip = MakeShared<AudioClip>("tone", second);
        return made;
    }
    void TearDown() override {
        Mixer::SetVolume(1);
        Stage::Clear();
        Mixer::Render(0.1f);  // the fade still reads this test's bytes
    }
};

TEST_F(MixerTest, IsHeardWhileItPlaysAndNotAfter) {
    EXPECT_EQ(Heard(0.1f), 0);
    source.Play();
    EXPECT_TRUE(source.isPlaying());
    EXPECT_NEAR(Heard(0.9f), 0.5f * sine, 0.01f);
    Mixer::Render(0.2f);
    EXPECT_FALSE(source.isPlaying());
    EXPECT_EQ(Heard(0.1f), 0);
}

TEST_F(MixerTest, StopsAndPausesWithoutAClick) {
    source.SetLoop(true);
    source.Play();
    float smooth = Jump(Mixer::Render(0.1f));
    source.Pause();
    EXPECT_FALSE(source.isPlaying());
    EXPECT_LT(Jump(Mixer::Render(0.1f)), smooth * 1.2f);
    EXPECT_EQ(Heard(0.1f), 0);
    source.UnPause();
    EXPECT_TRUE(source.isPlaying());
    EXPECT_LT(Jump(Mixer::Render(0.1f)), smooth * 1.2f);
    EXPECT_GT(Heard(0.1f), 0.3f);
    source.Stop();
    EXPECT_FALSE(source.isPlaying());
    EXPECT_LT(Jump(Mixer::Render(0.1f)), smooth * 1.2f);
    EXPECT_EQ(Heard(0.1f), 0);
    source.UnPause();
    EXPECT_EQ(Heard(0.1f), 0) << "a stopped sound doesn't come back";
}

TEST_F(MixerTest, VolumesMultiplyAndChangeSmoothly) {
    source.SetLoop(true);
    source.SetVolume(0.5f);
    source.Play();
    EXPECT_NEAR(Heard(0.1f), 0.25f * sine, 0.01f);
    Mixer::SetVolume(0.5f);
    Mixer::Render(0.1f);
    EXPECT_NEAR(Heard(0.1f), 0.125f * sine, 0.01f);
    source.SetVolume(7);
    EXPECT_EQ(source.Volume(), 1);
    EXPECT_LT(Jump(Mixer::Render(0.1f)), 0.03f);
    EXPECT_NEAR(Heard(0.1f), 0.25f * sine, 0.01f);
}

TEST_F(MixerTest, ChangesPitch) {
    source.SetPitch(2);
    source.Play();
    EXPECT_NEAR(Heard(0.45f), 0.5f * sine, 0.01f);
    Mixer::Render(0.1f);
    EXPECT_FALSE(source.isPlaying()) << "twice as high is twice as fast";
}

TEST_F(MixerTest, WaitsAndStartsAgainFromTheBeginning) {
    source.PlayDelayed(0.5f);
    EXPECT_TRUE(source.isPlaying());
    EXPECT_EQ(Heard(0.5f), 0);
    EXPECT_GT(Heard(0.5f), 0.3f);
    source.Play();
    EXPECT_GT(Heard(0.9f), 0.3f);
    EXPECT_TRUE(source.isPlaying());
}

TEST_F(MixerTest, LoopsJoinWithoutASeam) {
    auto hum = ReadFile("tests/runtime/sound/hum.ogg");
    struct {
        const char* name;
        std::string_view file;
        bool streamed;
        float length, jump;
    } cases[] = {{"WAV", half, false, 0.5f, 0.0315f}, {"streamed OGG", hum, true, 11, 0.0145f}};
    for (auto& c : cases) {
        source.clip = MakeShared<AudioClip>(c.name, c.file);
        EXPECT_EQ(source.clip->isStreamed(), c.streamed);
        EXPECT_NEAR(source.clip->length(), c.length, 0.001f);
        source.SetLoop(true);
        source.Play();
        Mixer::Render(c.length - 0.2f);
        auto joint = Mixer::Render(0.4f);
        EXPECT_LT(Jump(joint), c.jump * 1.1f) << c.name;
        EXPECT_NEAR(Loudness(joint).left, 0.5f * sine, 0.02f) << c.name;
        source.Stop();
        Mixer::Render(0.1f);
    }
}

TEST_F(MixerTest, AFullStadiumIsTurnedDownNotCutOff) {
    for (int i = 0; i < 40; i++) {
        AudioSource& fan = NewSource();
        fan.SetLoop(true);
        fan.Play();
    }
    auto heard = Mixer::Render(0.2f);
    float peak = 0;
    for (Frame frame : heard) peak = std::max(peak, std::abs(frame.left));
    EXPECT_LE(peak, 0.9f) << "from the first moment on";
    EXPECT_NEAR(Loudness(heard.last(4800)).left, 0.89f * sine, 0.02f) << "still a sine wave: a cut one would be louder";
}

TEST_F(MixerTest, WhatIsHiddenIsSilent) {
    source.SetLoop(true);
    source.playsWhenShown = true;
    source.object().SetActive(false);
    source.Play();
    EXPECT_EQ(Heard(0.1f), 0);
    source.object().SetActive(true);
    EXPECT_GT(Heard(0.1f), 0.3f);
    source.object().SetActive(false);
    Mixer::Render(0.1f);
    EXPECT_EQ(Heard(0.1f), 0);
}

TEST_F(MixerTest, TheDeviceAsksOnItsOwnThread) {
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    ASSERT_TRUE(Mixer::Open());
    source.SetPitch(5);
    source.Play();
    for (int i = 0; i < 6000 && source.isPlaying(); i++) {
        EXPECT_TRUE(Mixer::Render(0.1f).empty());
        source.SetVolume(i % 10 / 10.0f);
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }
    EXPECT_FALSE(source.isPlaying());
    Mixer::Close();
}

TEST(AudioClip, SaysWhatIsWrongWithAFile) {
    auto wav = ToneWav(0.1f);
    auto hum = ReadFile("tests/runtime/sound/hum.ogg");
    auto eightBit = wav;
    eightBit[34] = 8;
    auto tooFine = hum;  // a little file that would unpack to gigabytes
    const uint32_t rate = 1 << 28, checksum = 0x5E68F82D;
    std::memcpy(&tooFine[40], &rate, 4);
    std::memcpy(&tooFine[22], &checksum, 4);
    struct {
        std::string file, complaint;
    } cases[] = {{"", "it is neither WAV nor OGG"},
                 {"RIFF", "it is neither WAV nor OGG"},
                 {ToneWav(0), "it holds no sound"},
                 {wav.substr(0, 500), "it is cut off"},
                 {wav.substr(0, 30), "only 16-bit sound with one or two channels is read"},
                 {eightBit, "only 16-bit sound with one or two channels is read"},
                 {hum.substr(0, 900), "its OGG data is damaged"},
                 {tooFine, "its rate is wrong"},
                 {ReadFile("tests/runtime/sound/stereo-then-mono.ogg"), "it holds more than one sound"}};
    for (auto& c : cases) {
        try {
            AudioClip clip("bad", c.file);
            ADD_FAILURE() << c.complaint;
        } catch (const Error& error) {
            EXPECT_EQ(error.what(), c.complaint);
        }
    }
}

TEST(AudioClip, ABrokenSoundOfTheContentIsSilentAndNamedOnce) {
    static std::vector<std::string> lines;
    std::string folder = testing::TempDir() + "/sounds";
    Files::MakeFolder(folder + "/Sound");
    Files::Write(folder + "/Sound/Horn.wav", ToneWav(0.1f));
    Files::Write(folder + "/Sound/Broken.wav", "RIFFxxxxWAVE");
    ASSERT_TRUE(Assets::Mount(folder));
    EXPECT_TRUE(Assets::Load<AudioClip>("Sound/Horn"));

    Log::Listen([](Log::Level, std::string_view text) { lines.emplace_back(text); });
    EXPECT_FALSE(Assets::Load<AudioClip>("Sound/Broken"));
    EXPECT_FALSE(Assets::Load<AudioClip>("Sound/Broken"));
    Log::Listen(nullptr);
    Assets::Unmount(folder);
    EXPECT_EQ(lines, std::vector<std::string>{
                         "Sound/Broken can't be loaded: only 16-bit sound with one or two channels is read"});
}
}  // namespace
