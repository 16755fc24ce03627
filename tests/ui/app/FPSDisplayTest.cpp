/*
 * Runs the frame rate display on a clock driven by frames, so that its figures come out the same
 * on each run. The text is refreshed about once a second, which is why the frames are counted to
 * pass the next refresh.
 */
#include "ui/app/FPSDisplay.h"

#include <gtest/gtest.h>

#include "foundation/config/Config.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "foundation/settings/GameSetting.h"
#include "runtime/ui/Text.h"

TEST(FPSDisplay, MeasuresEachSecond) {
    Clock::DriveByFrames(DateTime::Of(2026, 4, 1));
    auto frames = [](int count) {
        while (count--) FPSDisplay::AddTime("net", 0.002f), Stage::Frame(0);
    };
    auto shape = Template::Load("widgets/FrameRate");
    ASSERT_TRUE(shape);
    EXPECT_EQ(shape->problems(), std::vector<std::string>());
    // The display is cloned twice, as if two scenes each brought one, and a single one may remain.
    for (int scene = 0; scene < 2; ++scene) Stage::Clone(shape->root());
    GameSetting::IsFPSDisplay = true;
    frames(70);
    auto all = Stage::All<FPSDisplay>();
    ASSERT_EQ(all.size(), 1u);
    auto text = all[0]->object().GetBelow<Text>();
    EXPECT_EQ(text->GetText(), "16.7 ms (61 fps)\n[ 1280 x 720 ]");
    // AddTime takes seconds and the display keeps milliseconds: 0.002 s a frame becomes 2.
    EXPECT_NEAR(all[0]->time.at("net"), 2, 0.1);
    Config::LoadServerConfig(
        R"({"selectedConfig": "home", "serverList": [{"type": "home", "serverAddress": "127.0.0.1"}]})");
    // With the 70 before, 131 frames are about 2.2 s, enough for a second refresh.
    frames(61);
    EXPECT_TRUE(text->GetText().ends_with("]\n[home] 127.0.0.1")) << text->GetText();
    GameSetting::IsFPSDisplay = false;
    frames(1);
    EXPECT_FALSE(text->isShown());
}
