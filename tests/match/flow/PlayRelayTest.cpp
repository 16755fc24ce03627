#include "engine/core/CallBackManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/defense/MPlaySetter.h"
#include "engine/fielders/formation/DFieldFormationBehaviour.h"
#include "engine/offense/OChangeToBaseInfo.h"
#include "match/flow/Instance.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/flow/duel/PacketHandler.h"
#include "protocol/packets/MatchPlanRules.h"
#include "runtime/base/Format.h"
#include "tests/match/MatchFixture.h"

namespace Match {
namespace {
namespace Play = Engine::MPlaySetter;

// Keeps what one side decides, with its step, and plays it where that side is not decided.
struct PlanBook : Engine::CallBackManager::Sender {
    struct Plan {
        int step;
        std::function<void()> apply;
    };
    std::vector<Plan> ofRunners, ofFielders;
    int step = 0;

    void OnSend_N_MATCH_ATTACKER_SET_STATE(const Engine::ORunnerStateInfo& info) override { Run(info); }
    void OnSend_N_MATCH_ATTACKER_MOVE(const Engine::ORunnerMoveInfo& info) override { Run(info); }
    void OnSend_N_MATCH_ATTACKER_MOTION(const Engine::ORunnerMotionInfo& info) override { Run(info); }
    void OnSend_N_MATCH_DEFENDER_RUN_TO_BASE(const Engine::DRunToBaseInfo& info) override {
        Field([plan = Engine::EventDefenderRunToBase::Of(info)] { Play::OnDefenderRunToBase(plan); });
    }
    void OnSend_N_MATCH_DEFENDER_THROW(const Engine::DThrowInfo& thrown,
                                       const Engine::DThrowCatchInfo& caught) override {
        Field([plan = Engine::EventDefenderThrow::Of(thrown, caught)] { Play::OnDefenderThrow(plan); });
    }
    void OnSend_N_MATCH_DEFENDER_THROW_ROUNDING(const Engine::DThrowRoundingInfo& info) override {
        Field([plan = Engine::EventDefenderThrow::Of(info)] { Play::OnDefenderThrow(plan); });
    }
    void OnSend_N_MATCH_TAG(const Engine::DTagInfo& info, Engine::BASE_TAG_TYPE type) override {
        Field([plan = Engine::EventDefenderTag::Of(info, type)] { Play::OnDefenderTag(plan); });
    }
    void OnSend_N_MATCH_FORMATION_BEHAV(const Engine::DFieldFormationBehaviour& behaviour) override {
        Field([plan = behaviour.ToEvent()] { Play::OnDefenderFormationBehaviour(plan); });
    }

private:
    void Run(const auto& info) {
        ofRunners.push_back({step, [plan = Engine::OChangeToBaseInfo::Of(info)] { Play::OnRunnerChangeToBase(plan); }});
    }
    void Field(std::function<void()> apply) { ofFielders.push_back({step, std::move(apply)}); }
};

struct PlayRelayTest : MatchTest {
    enum class Side { None, Runners, Fielders };

    // How the play ends. That side does as it is told.
    std::string PlayTold(const Standing& standing, const Script& script, Side told, PlanBook& book) {
        TakeUp(standing);
        PlanBook written;
        Engine::Instance::CALLBACK_MANAGER().SetSender(written);
        const auto& plans = told == Side::Runners ? book.ofRunners : book.ofFielders;
        size_t next = 0;
        game->step = [&] {
            auto& info = Engine::Instance::INFO_CONTAINER();
            if (told == Side::Runners) info.OffenseControlType = MControlType::None;
            if (told == Side::Fielders) info.DefenseControlType = MControlType::None;
            for (; told != Side::None && next < plans.size() && plans[next].step <= written.step; ++next)
                plans[next].apply();
            Instance::FixedUpdate();
            ++written.step;
        };
        const Turn& turn = game->PlayTurn(script);
        std::string end = Format("{0} out, {1} in", turn.outs, turn.runs);
        for (auto& runner : turn.runners)
            if (runner.player) end += Format(", {0}{1}", runner.base, runner.isOut ? " out" : "");
        for (auto& holder : turn.holders) end += " " + std::string(NameOf(holder.role));
        Engine::Instance::CALLBACK_MANAGER().SetSender(*Instance::matchProtocol);
        if (told == Side::None) book = written;
        return end;
    }
};
}  // namespace

TEST_F(PlayRelayTest, APlayEndsAsItWasDecidedElsewhere) {
    const std::tuple<const char*, Standing, Script> plays[] = {
        {"double play", {"1"}, Script::Hit({140, -4, -13})},
        {"single", {"2"}, Script::Hit({150, 9, 0})},
        {"off the wall", {"1"}, Script::Hit({165, 20, -40})},
        {"fly to a runner on third", {"3"}, Script::Hit({150, 35, 10})},
    };
    for (auto& [name, standing, script] : plays) {
        PlanBook book;
        const std::string end = PlayTold(standing, script, Side::None, book);
        EXPECT_EQ(PlayTold(standing, script, Side::Fielders, book), end) << name;
        EXPECT_EQ(PlayTold(standing, script, Side::Runners, book), end) << name;
    }
}

TEST(MatchPlanRulesTest, NobodyPlaysNonsense) {
    using namespace Net;
    using MatchPlanRules::IsPlayable;
    const float never = std::numeric_limits<float>::quiet_NaN(), far = 1e9f;
    const uint8_t move = MATCH_RUNNER_PLAN::move, motion = MATCH_RUNNER_PLAN::motion;
    EXPECT_TRUE(IsPlayable(MATCH_RUNNER_PLAN{.runner = 1, .kind = move, .detail = 123}));
    EXPECT_TRUE(IsPlayable(MATCH_RUNNER_PLAN{.runner = 1, .kind = 5, .detail = MatchPlanRules::overLeadHold}));
    EXPECT_TRUE(IsPlayable(MATCH_FIELDER_THROW{.thrower = 1, .receiver = 9, .base = MatchPlanRules::juggle}));
    EXPECT_TRUE(IsPlayable(MATCH_BASE_CALL{.runner = MatchPlanRules::nobody}));
    EXPECT_TRUE(IsPlayable(MATCH_TAG{.tagger = 4, .base = 2, .type = 1}));

    EXPECT_FALSE(IsPlayable(MATCH_RUNNER_PLAN{.runner = 4}));
    EXPECT_FALSE(IsPlayable(MATCH_RUNNER_PLAN{.kind = 60}));
    EXPECT_FALSE(IsPlayable(MATCH_RUNNER_PLAN{.kind = move, .detail = 9}));
    EXPECT_FALSE(IsPlayable(MATCH_RUNNER_PLAN{.kind = move, .x = never}));
    EXPECT_FALSE(IsPlayable(MATCH_RUNNER_PLAN{.kind = motion, .detail = 200}));
    EXPECT_FALSE(IsPlayable(MATCH_RUNNER_PLAN{.time = far}));
    EXPECT_FALSE(IsPlayable(MATCH_BASE_REACH{.base = 5}));
    EXPECT_FALSE(IsPlayable(MATCH_FIELDER_THROW{.thrower = 10, .receiver = 1}));
    EXPECT_FALSE(IsPlayable(MATCH_FIELDER_THROW{.thrower = 1, .receiver = 2, .base = 6}));
    EXPECT_FALSE(IsPlayable(MATCH_FIELDER_THROW{.thrower = 1, .receiver = 2, .speed = far}));
    EXPECT_FALSE(IsPlayable(MATCH_RUN_TO_BASE{.fielder = 0}));
    EXPECT_FALSE(IsPlayable(MATCH_BASE_CALL{.runner = 5}));
    EXPECT_FALSE(IsPlayable(MATCH_TAG{.tagger = 4, .base = 2, .type = 1, .runnerRole = 5}));
    EXPECT_FALSE(IsPlayable(MATCH_FORMATION_BEHAV{.fielder = 0}));
    EXPECT_FALSE(IsPlayable(MATCH_FORMATION_BEHAV{.fielder = 4, .startTime = 60})) << "the other would wait for him";
}
}  // namespace Match
