#include "match/replay/ReplayManager.h"
#include "match/screens/dev/DevLogManager.h"
#include "match/screens/dev/InGameDevUI.h"
#include "tests/runtime/ui/Shown.h"

namespace {
struct DevToolsTest : ShownTest {};

TEST_F(DevToolsTest, APauseGivesTheSpeedBack) {
    DataCenter::Inst::replayMgr = MakeShared<DataCenter::ReplayManager>();
    auto tools = Show("<InGameDevUI/>").Get<InGameDevUI>();
    Clock::SetTimeScale(2);
    tools->OnClickPause();
    EXPECT_EQ(Clock::TimeScale(), 0);
    tools->OnClickPause();
    EXPECT_EQ(Clock::TimeScale(), 2);
    Clock::SetTimeScale(1);
}

TEST_F(DevToolsTest, TheLogToolIsMadeOnceAndKept) {
    DevLogManager::Active({});
    DevLogManager::Active({});
    EXPECT_EQ(Stage::All<DevLogManager>().size(), 1u);
    EXPECT_EQ(DevLogManager::logTool->object().parent(), &Stage::Kept());
}
}  // namespace
