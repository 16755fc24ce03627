#include "engine/defense/Plans.h"
#include "engine/defense/bases/DUserControllManager.h"
#include "engine/defense/throwing/DThrowFunc.h"
#include "engine/fielders/DPlayer.h"
#include "tests/match/MatchFixture.h"
#include "tools/matches/PlayByPlay.h"

namespace Tavo::Mechanism {
namespace {
using Match::Script;
using Match::Turn;

struct ThrowingTest : MatchTest {
    const Script toShort = Script::Hit({140, -4, -13});

    static DefenseManager& Defense() { return Instance::DEFENSE_MANAGER(); }

    static std::string Holders(const Turn& turn) {
        std::string text;
        for (auto& holder : turn.holders) text += std::string(Match::PlayByPlay::Position(holder.role)) + " ";
        return text;
    }

    // Has the shortstop make a mistake for certain, and counts what he is charged with.
    const Turn& PlayWithFlaw(Flag forbidding, float DPlayer::*chance) {
        Instance::OPTION().SetFlag(forbidding, false);
        game->afterStep = [=, this] {
            DPlayer* shortstop = Defense().GetDPlayer(ePP_SS);
            if (!shortstop) return;
            shortstop->*chance = 100;
            errors = std::max(errors, shortstop->ErrorCount);
        };
        return game->PlayTurn(toShort);
    }

    // The user is in the field, and presses that button while the ball is on its way.
    const Turn& PlayAsUser(const Script& script, MBaseType button) {
        game->afterStep = [=, pressed = false]() mutable {
            Instance::INFO_CONTAINER().DefenseControlType = MControlType::Player;
            if (button != MBaseType::None && Defense().isAfterRewind && !std::exchange(pressed, true))
                Defense().OnBaseButton(button);
        };
        return game->PlayTurn(script);
    }

    int errors = 0;
};

TEST_F(ThrowingTest, ThrowInTheDirtGetsByAndIsTheThrowersError) {
    TakeUp();
    const Turn& turn = PlayWithFlaw(Flag::Disable_ThrowError, &DPlayer::Throw_Wide_Probability);
    EXPECT_EQ(turn.outs, 0);
    EXPECT_EQ(errors, 1);
    EXPECT_GE(turn.holders.size(), 2) << "somebody fetches it";
}

TEST_F(ThrowingTest, BobbleThatCostsTheDoublePlayIsAnError) {
    TakeUp({"1"});
    Instance::OPTION().SetFlag(Flag::Disable_Toss, true);
    const Turn& turn = PlayWithFlaw(Flag::Disable_Juggle, &DPlayer::Throw_Juggle_Probability);
    EXPECT_LT(turn.outs, 2);
    EXPECT_EQ(errors, 1);
}

TEST_F(ThrowingTest, UserWhoPressesNothingKeepsTheBall) {
    TakeUp();
    const Turn& turn = PlayAsUser(toShort, MBaseType::None);
    EXPECT_EQ(Holders(turn), "SS ");
    EXPECT_EQ(turn.outs, 0);
}

TEST_F(ThrowingTest, ButtonPressedEarlyIsPlayedAfterTheCatchWhateverIsBest) {
    TakeUp({"1"});
    const Turn& turn = PlayAsUser(toShort, MBaseType::Base1);
    EXPECT_EQ(Holders(turn), "SS 1B ");
    EXPECT_TRUE(turn.runners[0].isOut);
    EXPECT_EQ(turn.runners[1].base, 2);
}

TEST_F(ThrowingTest, OutfielderNeedsARelayWhereAnInfielderGetsItThere) {
    TakeUp().PlayTurn(Script{});
    auto flight = [](E_PLAYER_POSITION role, float metres, MBaseType base) {
        DPlayer& player = *Defense().GetDPlayer(role);
        player.Base_Throw_Speed = 22, player.Throw_Speed_Deviation = 0;
        return DThrowFunc::CalcThrowTime(player, {0, 0, metres}, {}, base, true);
    };
    const float time = *flight(ePP_CF, 30, MBaseType::BaseH);
    EXPECT_NEAR(22 * time - DThrowFunc::SpeedDecrease() * time * time / 2, 30, 0.01f);
    EXPECT_FALSE(flight(ePP_CF, 120, MBaseType::Relay));
    EXPECT_TRUE(std::isfinite(*flight(ePP_SS, 120, MBaseType::BaseH)));
}

TEST(ThrowFlagsTest, TravelAndComeBack) {
    const DThrowCatchInfo sent{.BangBangPlayAtHomeType = HOME_BASE_TAG_TYPE::Home_Base_Tag_Long_2,
                               .Dir = DEFENSE_DIRECTION::Back,
                               .DetailDir = DEFENSE_DIRECTION::Back_ForeHand,
                               .IsTagNeed = true};
    const int word = sent.GetFlags(DThrowInfo{.IsToss = true}.GetFlags());
    EXPECT_EQ(word, 1 + 8 + 512 + 16384 + 2097152);
    DThrowInfo thrown;
    DThrowCatchInfo received;
    thrown.ParseFlag(word);
    received.ParseFlag(word);
    EXPECT_EQ(received.GetFlags(thrown.GetFlags()), word);
}
}  // namespace
}  // namespace Tavo::Mechanism
