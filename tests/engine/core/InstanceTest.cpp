/*
 * Checks the engine's core: how actors are kept and found, how delayed calls run, and how options
 * are read. The fixture starts the engine for each test, and the tests also call Destroy and
 * Initialize themselves to see that nothing is left from before.
 */
#include "engine/core/Instance.h"

#include <gmock/gmock.h>

#include "engine/actors/Actor.h"
#include "engine/core/DInvokeManager.h"
#include "engine/core/Option.h"
#include "engine/defense/DefenseManager.h"

namespace Tavo::Mechanism {
namespace {
struct EngineCore : testing::Test {
    EngineCore() { Instance::Initialize(); }
    ~EngineCore() override { Instance::Destroy(); }
};
}  // namespace

TEST_F(EngineCore, APlayerKeepsHisActorWhateverHisRole) {
    Actor* fielder = Instance::CreateActor({.playerID = 7, .position = ePP_SS});
    Instance::SetupAI(fielder);
    // GetActor goes by the role he has now, so he is found as second baseman and no longer as
    // shortstop.
    fielder->playerRole = ePP_2B;
    EXPECT_EQ(Instance::GetActor(ePP_2B), fielder);
    EXPECT_FALSE(Instance::GetActor(ePP_SS));

    // Number 7 of the other team is somebody else, while number 7 of the same team, asked for as
    // batter, is the same actor again.
    EXPECT_NE(Instance::CreateActor({.isHomeTeam = true, .playerID = 7, .position = ePP_P}), fielder);
    Instance::SetupAI(Instance::CreateActor({.playerID = 7, .position = ePP_BATTER}));
    EXPECT_EQ(Instance::GetActor(ePP_BATTER), fielder);
    Instance::Destroy();
    EXPECT_FALSE(Instance::GetActor(ePP_BATTER));
}

TEST_F(EngineCore, DelayedCallsRunOnceAndEndWithTheEngine) {
    std::string heard;
    DInvokeManager::Invoke(
        "late", [&] { heard += "late "; }, 1);
    DInvokeManager::Invoke(
        "off", [&] { heard += "off "; }, 0);
    auto first = [&] {
        // A hundred calls are added while the due ones are being run, so running them must cope
        // with a list that grows.
        for (int i = 0; i < 100; ++i)
            DInvokeManager::Invoke(
                "never", [] {}, 9);
        DInvokeManager::Invoke(
            "next", [&] { heard += "next "; }, 0);
        heard += "first ";
    };
    DInvokeManager::Invoke("first", first, 0);
    DInvokeManager::RemoveInvoke("off");
    // The delays go by the defense's CurTime, which is set by hand here. "late" is due at 1 and
    // must not be heard again at 2; "never" is due at 9 and keeps waiting.
    for (float time : {0.0f, 0.5f, 1.0f, 2.0f}) {
        Instance::DEFENSE_MANAGER().CurTime = time;
        DInvokeManager::Update();
    }
    EXPECT_EQ(heard, "first next late ");
    EXPECT_TRUE(DInvokeManager::IsInvoking("never"));
    Instance::Initialize();
    EXPECT_FALSE(DInvokeManager::IsInvoking("never"));
}

TEST(Option, ReadsFlagsUpToTheFirstEmptyLine) {
    using enum Option::Flag;
    Option option;
    // A flag can be given by name or by number, and a carriage return does no harm. The name with
    // a small t is not taken, 99 sets neither flag asked for, and what follows the empty line is
    // not read.
    option.LoadData("Disable_Juggle\r\ndisable_toss\n12\n99\n\nDisable_AI_Hold\n");
    EXPECT_TRUE(option.GetFlag(Disable_Juggle) && option.GetFlag(Disable_AI_Steal));
    EXPECT_FALSE(option.GetFlag(Disable_Toss) || option.GetFlag(Disable_AI_Hold));
}
}  // namespace Tavo::Mechanism
