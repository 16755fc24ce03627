/*
 * Lets time pass without a touch and checks that SleepManager falls asleep only when neither a
 * match scene nor a run of games is on.
 */
#include "ui/app/SleepManager.h"

#include <gtest/gtest.h>

#include "foundation/settings/GameSetting.h"
#include "runtime/base/Clock.h"
#include "ui/app/AppScene.h"

// Who only watches touches nothing for a long time.
TEST(SleepManager, LeavesAMatchAndARunOfGamesAwake) {
    // 200 frames of 0.02 s are 4 s, well past the sleep time of 1 s.
    constexpr int frames = 200;
    auto& sleep = SleepManager::Inst();
    auto sleepsIn = [&](SceneType scene, bool isPlayingARun) {
        AppScene::Load(scene, true);
        GameSetting::IsAutoPlaying = isPlayingARun;
        sleep.isUsing = true;
        // The manager is shared, so a sleep from one case would otherwise carry over to the next.
        sleep.isSleep = false;
        sleep.sleepTime = 1;
        sleep.startTime = Clock::UnscaledTime();
        for (int i = 0; i < frames; ++i) Clock::BeginFrame(0.02), sleep.Update();
        return sleep.isSleep;
    };
    EXPECT_FALSE(sleepsIn(SceneType::GamePlayScene, false));
    EXPECT_FALSE(sleepsIn(SceneType::MyClubScene, true));
    EXPECT_TRUE(sleepsIn(SceneType::MyClubScene, false));
    sleep.Initialize();
}
