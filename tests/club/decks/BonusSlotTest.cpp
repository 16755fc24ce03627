#include "cardviews/detail/bonus/PlayerDetailStat_BuffSlotUI.h"
#include "tests/runtime/ui/Shown.h"

struct BonusSlot : ShownTest {};

TEST_F(BonusSlot, TellsOnceWhatRunsOutOnTheScreen) {
    using Type = PlayerDetailStat_BuffSlotUI::Type;
    auto slot = Show("<Node><BonusSlot/></Node>").GetBelow<PlayerDetailStat_BuffSlotUI>();
    std::vector<int> told;
    slot->onExpire = [&](int type) { told.push_back(type); };

    slot->Apply(Type::HeadCoach, 1, ExpireTimer::FromSeconds(-1));
    Seconds(1);
    slot->Apply(Type::Patch, 0, ExpireTimer::FromSeconds(1));
    Seconds(2);
    slot->Apply(Type::Uniform, 1, ExpireTimer::FromSeconds(2));
    Seconds(1);
    EXPECT_TRUE(told.empty()) << "one was over before, one is empty, one still runs";
    Seconds(3);
    EXPECT_EQ(told, std::vector{+Type::Uniform});
}
