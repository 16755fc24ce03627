#include "facts/match/FlowTables.h"
#include "foundation/AppString.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/loading/RescAsyncLoader.h"
#include "match/scene/GamePlaySceneProtocol.h"
#include "net/wire/PacketRead.h"
#include "net/wire/PacketWriter.h"
#include "protocol/packets/MatchPackets.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/LayoutRect.h"
#include "tests/match/MatchFixture.h"
#include "tests/net/BytesOf.h"
#include "tests/ui/Shown.h"
#include "ui/MainUI.h"

namespace Match {
namespace {
using testing::HasSubstr, testing::Not;

struct MatchSceneTest : MatchTest {
    MatchSceneTest() { AppString::Initialize(); }
    ~MatchSceneTest() override { Stage::Clear(); }

    static void Frames(int count) {
        while (count-- > 0) Stage::Frame(0.02);
    }
    void HearLatencies(std::initializer_list<uint32_t> latencies) {
        for (uint32_t latency : latencies) {
            const Bytes bytes = BytesOf(Net::E_MATCH_LATENCY{.latency = latency});
            PacketRead packet(bytes, Net::E_MATCH_LATENCY::id, +SERVER_TYPE::ASERVER);
            protocol.OnRecvMessageAx(Net::E_MATCH_LATENCY::id, packet);
        }
        Frames(10);
    }

    static Ref<Component> Scene() { return Stage::Create("scene").Add<LayoutRect>(); }

    GamePlaySceneProtocol protocol;
};
}  // namespace

TEST_F(MatchSceneTest, LoadingTakesAStepAFrameAndAsksAgainWhatIsNotThrough) {
    RescAsyncLoader loader(Scene());
    std::string steps;
    loader.AddResc(RescType::Stadium, [&] {
        steps += 's';
        return steps.size() == 3;
    });
    loader.AddResc(RescType::Cache, [&] {
        steps += 'c';
        return true;
    });
    loader.Loading();
    for (float before = 0; !loader.isDone;) {
        const size_t done = steps.size();
        Frames(1);
        ASSERT_LE(steps.size(), done + 1);
        ASSERT_GE(loader.loadRatio(), std::exchange(before, loader.loadRatio()));
    }
    EXPECT_EQ(steps, "sssc");
    EXPECT_EQ(loader.loadRatio(), 1);
}

TEST_F(MatchSceneTest, LoadingThatIsBrokenOffDoesNoMore) {
    RescAsyncLoader loader(Scene());
    int asked = 0;
    loader.AddResc(RescType::Stadium, [&] { return ++asked < 0; });
    loader.Loading();
    Frames(3);
    loader.Break();
    const int before = asked;
    Frames(3);
    EXPECT_GT(before, 0);
    EXPECT_EQ(asked, before);
    EXPECT_FALSE(loader.isDone);
}

TEST_F(MatchSceneTest, OnlyALineThatStaysSlowEndsTheMatch) {
    TakeUp().PlayTurn();
    MainUI::SettingMessageBoxUI();
    HearLatencies({3000, 3000, 1000, 3000, 3000, 3000, 3000});
    EXPECT_THAT(Shown(), Not(HasSubstr("too slow to play")));
    HearLatencies({1001});
    EXPECT_THAT(Shown(), HasSubstr("too slow to play"));
}
}  // namespace Match
