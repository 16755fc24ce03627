/*
 * Plays each loop across its end and compares the joint with the sound just before it, by its
 * largest jump and its loudness.
 */
#include <gtest/gtest.h>

#include "runtime/asset/Assets.h"
#include "tests/runtime/sound/Tones.h"

// What the makers in tools/sound played, as the game hears it.
TEST(Sounds, LoopsOfTheGameJoinWithoutASeam) {
    for (auto path : {"BGM/Main_3", "BGM/HighlightReplay", "Crowd/Idle", "Crowd/FullCount", "UI/CardTable"}) {
        auto clip = Assets::Load<AudioClip>(std::string("Sound/") + path);
        ASSERT_TRUE(clip) << path;
        auto sound = Mixer::Play(clip, {.loop = true});
        Mixer::Render(clip->length() - 0.5f);
        // Ends 0.05 seconds before the clip does, so the next 0.1 seconds have the joint in their
        // middle.
        auto before = Mixer::Render(0.45f);
        float usual = Jump(before), loud = Loudness(before).left;
        EXPECT_GT(loud, 0.003f) << path;
        auto joint = Mixer::Render(0.1f);
        EXPECT_LT(Jump(joint), usual * 2 + 0.002f) << path;
        EXPECT_GT(Loudness(joint).left, loud * 0.3f) << path;
        Mixer::Stop(sound);
        Mixer::Render(0.05f);
    }
}
