#include <numeric>

#include "engine/actors/Actor.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/MatchUtility.h"
#include "match/screens/pitching/PitcherThrowGaugeUI.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/ui/Seen.h"
#include "tests/Walk.h"
#include "tests/match/MatchFixture.h"

namespace Match {
namespace {
struct PitchingTest : MatchTest {
    void SetUp() override { GameSetting::IsPlayOptionAutoDefense = GameSetting::IsPlayOptionAutoRunning = true; }
    void TearDown() override {
        GameSetting::IsPlayOptionAutoDefense = GameSetting::IsPlayOptionAutoRunning = false;
        MatchTest::TearDown();
    }

    // Runs that the user allows in nine innings, of games in which he throws the catcher's pitches that far from the
    // middle towards each corner in turn, 1 being the corner itself. He doesn't swing when he bats.
    float RunsAllowed(float spread, PitchRelease release, int games) {
        int runs = 0, outs = 0, pitches = 0;
        for (int seed = 1; seed <= games; ++seed) {
            Exhibition exhibition = Exhibition::OfSeed(seed);
            exhibition.module = PlayModuleType::SinglePlay;
            exhibition.isHomeUser = true;
            game.emplace(exhibition).step = [&] {
                if (Instance::gameMgr->GetGameState() != GameStateType::Ready2Hit) return Instance::FixedUpdate();
                if (Instance::attackTeam().isMyTeam()) return Instance::gameInterface().OnBatterReady();
                const Box& zone = MatchUtility::strikeZoneSize();
                ++pitches;
                const Vec2 corner(pitches % 2 ? 0.5f : -0.5f, pitches / 2 % 2 ? 0.5f : -0.5f);
                Instance::gameInterface().OnPitch(zone.center() + zone.size() * corner * spread,
                                                  MatchUtility::CalcCatcherLead(0).pitchType, release, false);
            };
            while (!game->isOver() && Instance::gameInfo().inning() <= 6)
                if (const Turn& turn = game->PlayTurn(); turn.half == InningType::Top) {
                    runs += turn.runs;
                    outs += turn.outs - turn.outsBefore;
                }
            game.reset();
        }
        return 27.0f * float(runs) / float(outs);
    }
};

TEST_F(PitchingTest, BestReleasesAtTheCornersAllowFewerRunsThanNormalOnesDownTheMiddle) {
    EXPECT_LT(RunsAllowed(0.8f, PitchRelease::Best, 12), 0.7f * RunsAllowed(0, PitchRelease::Normal, 12));
}

TEST_F(PitchingTest, TheGaugeRunsFasterAsHeTires) {
    float before = PitcherThrowGaugeUI::SpeedAt(PitcherThrowGaugeUI::rested);
    EXPECT_GT(before, 0);
    EXPECT_EQ(PitcherThrowGaugeUI::SpeedAt(1.9f), before);
    for (float fatigue : {2.f, 10.f, 18.f, 26.f, 34.f})
        EXPECT_GT(PitcherThrowGaugeUI::SpeedAt(fatigue), std::exchange(before, PitcherThrowGaugeUI::SpeedAt(fatigue)));
}

TEST_F(PitchingTest, TheMarkStopsWhereHeSawIt) {
    Clock::DriveByFrames(Clock::UtcNow());
    const auto zones = PitchingReleaseZoneTBL::GetData(+ConditionState::Normal);
    const auto best = zones->GetRange(PitchRelease::Best);
    const float seconds = std::midpoint(best.min, best.max) / PitcherThrowGaugeUI::SpeedAt(PitcherThrowGaugeUI::rested);
    for (double late : {0.0, 0.1, 0.25}) {  // from a frame to its picture
        auto gauge = Stage::Clone(Template::Load("GamePlay/PitcherThrowGaugeUI")->root()).Get<PitcherThrowGaugeUI>();
        std::optional<PitchRelease> release;
        gauge->onRelease = [&](PitchRelease grade) { release = grade; };
        gauge->Apply(zones, PitcherThrowGaugeUI::rested, false);
        gauge->OnStart();
        for (const double begun = Clock::GameTime(); !release;) {
            Clock::BeginFrame(0);
            gauge->OnUpdate(GameStateType::ThrowRelease);
            Seen::PictureShown(Clock::RealTime() + late);
            if (Seen::AtTouch() - begun >= seconds) gauge->OnStop();
        }
        EXPECT_EQ(*release, PitchRelease::Best) << late;
    }
}

TEST_F(PitchingTest, HisFormationStandsUntilTheNextBatter) {
    constexpr int buntDefense = 4;
    Exhibition exhibition = Exhibition::OfSeed(7);
    exhibition.module = PlayModuleType::SinglePlay;
    exhibition.isHomeUser = true;
    const Player* faced = nullptr;
    int pitchesInIt = 0, battersAfterIt = 0;
    game.emplace(exhibition).step = [&] {
        if (Instance::gameMgr->GetGameState() != GameStateType::Ready2Hit) return Instance::FixedUpdate();
        const float thirdBaseman = Engine::Instance::GetActor(ePP_3B)->model->body->WorldPosition().z;
        const Player* batter = Instance::attackTeam().curBatter();
        const float calledIn = 25;
        if (!faced) {
            EXPECT_GT(thirdBaseman, calledIn);
            faced = batter;
            Instance::gameInterface().OnSwitchDefenseFormation(buntDefense);
        } else if (batter == faced) {
            EXPECT_LT(thirdBaseman, calledIn);
            ++pitchesInIt;
        } else {
            EXPECT_GT(thirdBaseman, calledIn);
            ++battersAfterIt;
        }
        Instance::gameInterface().OnPitch({2, 2}, PitchType::Pitch01, PitchRelease::Normal, false);
    };
    while (battersAfterIt < 2 && !game->isOver()) game->PlayTurn();
    EXPECT_GT(pitchesInIt, 0);
}

struct PitchingWalk : Walk {};
TEST_F(PitchingWalk, ClassicControls) { EXPECT_TRUE(Play("pitch", "--scene GamePlayScene")); }
TEST_F(PitchingWalk, NewControls) { EXPECT_TRUE(Play("pitch-needle", "--scene GamePlayScene")); }
}  // namespace
}  // namespace Match
