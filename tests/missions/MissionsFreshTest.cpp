#include <gtest/gtest.h>

#include "facts/missions/MissionManager.h"
#include "missions/box/MissionBoxUI.h"
#include "protocol/missions/Growth.h"
#include "tests/protocol/Fresh.h"

namespace {
struct MissionsFresh : Fresh<> {
    void SetUp() override {
        Fresh::SetUp();
        ASSERT_TRUE(Enter());
        MainUI::SettingUI();
    }
    void TearDown() override {
        Stage::Clear();
        Fresh::TearDown();
    }
};

// Another of the player's games, or the day's turn, may have changed them.
TEST_F(MissionsFresh, ProgressIsSeenWhileTheBoxIsOpen) {
    using Tab = MissionBoxUI::MissionTab;
    using namespace Net;
    auto openAt = [](Tab tab) { return [tab] { MissionBoxUI::Open({tab}); }; };
    const Case cases[] = {
        {"a step of growth", "MissionBoxUI", openAt(Tab::Growth), MissionBoxUI::Close,
         [this] {
             Hear(E_MISSION_GROW_PROGRESS{{1, 101, 1, 1}}, false);
         }},
    };
    for (auto& each : cases) Check(each);
}
}  // namespace
