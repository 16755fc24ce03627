#include "tests/service/championship/Contest.h"
#include "tests/service/versus/SeatedGame.h"

using namespace Service::Versus;

namespace {
// A real game, with its whole field, in a match to which nobody else comes.
struct CupAlone : WithContest {
    Contestant kim = Come("kim");

    // Until the match is over, or for so many steps.
    bool PlayForReal(int steps = 1'000'000) {
        const auto told = Hears<Net::E_NETOWRKMATCH_MATCH_ENTER_MYCLUB>(*kim.seat);
        if (!told) return false;
        const bool isHome = told->teams[home].userID == kim.account;
        const Match::Exhibition match{.awayClub = told->teams[away].teamTID,
                                      .homeClub = told->teams[home].teamTID,
                                      .awayStarter = 1,
                                      .homeStarter = 1,
                                      .module = Match::PlayModuleType::NetPlay,
                                      .isHomeUser = isHome,
                                      .seed = 11};
        SeatedGame game(match, isHome);
        std::vector<Client::Packet> heard;
        bool hasLeft = false;
        for (; steps > 0; --steps) {
            game.Begin(std::exchange(heard, {}));
            const auto said = game.End();
            for (auto& packet : said.packets) kim.seat->SendPacket(packet.id, packet.body);
            if (said.state == Match::GameStateType::GameExit && !std::exchange(hasLeft, true))
                kim.seat->Send(Net::N_MATCH_STATUS{+Net::MatchStatus::Exit});
            server.Serve(0);
            while (auto packet = kim.seat->Take()) {
                if (packet->id == +Net::E_MATCH_GAME_RESULT::id) return true;
                heard.push_back(*std::move(packet));
            }
        }
        return false;
    }
};
}  // namespace

TEST_F(CupAlone, ARealGamePlaysForBothAndGoesOnWhereItWasLeft) {
    Open(kim);
    Later(185);
    Start(kim);
    const auto called = Hears<Net::E_MATCH_MATCHING_CHAMP>(*kim.hall);
    ASSERT_TRUE(called);
    ASSERT_EQ(TakeMatch(kim, called->matchID), Net::ReturnCode::S_SUCCESS);
    EXPECT_FALSE(PlayForReal(4000));
    kim.seat.reset();
    Pass(3);
    const auto seat = Get<Net::A_CHAMP_MATCH_CONTINUE>(*kim.hall, Net::R_CHAMP_MATCH_CONTINUE());
    ASSERT_EQ(code, Net::ReturnCode::S_SUCCESS);
    ASSERT_EQ(TakeMatch(kim, seat.matchID), Net::ReturnCode::S_SUCCESS);
    EXPECT_TRUE(PlayForReal());
    auto cup = CupOf(kim);
    const int seed = cup.Require(kim.account).seed;
    EXPECT_TRUE(cup.bracket.IsBeaten(seed) || cup.bracket.Reached(seed) == 2);
}
