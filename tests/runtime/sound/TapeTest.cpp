/*
 * Runs the mixer by hand while two recordings are open at once, then checks the lists left beside
 * their WAV files. One recording is read back and played through the mixer again, to show that its
 * samples sit at the times its list gives.
 */
#include "runtime/sound/Tape.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "tests/runtime/sound/Tones.h"

// A recording holds what was heard of each sound from its beginning on, and its list says when that was.
TEST(Tape, HoldsWhatWasHeardAndWhen) {
    const std::string folder = testing::TempDir() + "tape/", tone = ToneWav(1);
    auto clip = [&](const char* name) { return MakeShared<AudioClip>(name, tone); };
    Mixer::Pass(0.1f);
    auto crowd = Mixer::Play(clip("Crowd/Idle"), {.loop = true});
    Mixer::Pass(0.5f);
    ASSERT_TRUE(Mixer::Record(folder + "all.wav", {}));
    ASSERT_TRUE(Mixer::Record(folder + "field.wav", {"Game/", "Commentary/"}));
    auto call = Mixer::Play(clip("Game/CallOut"), {.volume = 0.5f}, 0.5f);
    Mixer::Pass(1);
    Mixer::Stop(call);
    Mixer::Play(clip("Game/CallSafe"), {.volume = 0});
    Mixer::Pass(1);
    Mixer::Close();

    // Times count from the start of the recording, so the crowd, already playing, begins at 0.00.
    // The call played at volume 0 is not listed.
    EXPECT_EQ(ReadFile((folder + "all.txt").c_str()),
              "    0.00     2.00  Crowd/Idle\n    0.50     1.01  Game/CallOut\n");
    EXPECT_EQ(ReadFile((folder + "field.txt").c_str()), "    0.50     1.01  Game/CallOut\n");
    const std::string file = ReadFile((folder + "field.wav").c_str());
    const AudioClip field("field", file);
    EXPECT_EQ(field.length(), 2);
    EXPECT_EQ(field.channels, 2);
    Mixer::Stop(crowd);
    Mixer::Render(0.1f);
    Mixer::Play(MakeShared<AudioClip>(field), {});
    EXPECT_EQ(Heard(0.49f), 0);
    Mixer::Render(0.02f);
    // Level 0.5 at volume 0.5 gives a peak of 0.25, and the root mean square of a sine is 0.7071
    // of its peak.
    EXPECT_NEAR(Heard(0.4f), 0.25f * 0.7071f, 0.01f);
    Mixer::Render(2);
    std::filesystem::remove_all(folder);
}
