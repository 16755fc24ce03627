#include "match/rules/simulator/MatchSimulatorHighlight.h"

#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameAct.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "runtime/base/Format.h"
#include "tests/match/MatchFixture.h"
#include "tools/matches/HighlightGame.h"

using namespace Match;

namespace {
// Foretells the same ending for every batter.
class Foretold : public MatchSimulator {
public:
    Foretold(GameManager& gameMgr, GameSituationType ending) : MatchSimulator(gameMgr), atBat{.situation = ending} {}
    SimulationTurnResult GameUpdate() override {
        atBat.batterIndex = gameMgr.attackTeam().curBattingOrder;
        return SimulationTurnResult::_HIGHLIGHT;
    }
    const HighlightSimulData* GetSimulationData() const override { return &atBat; }

private:
    HighlightSimulData atBat;
};

struct HighlightTest : MatchTest {
    // What each half inning brought, from the scoreboard.
    static std::string Innings() {
        std::string text;
        for (int inning = 1; inning <= Instance::gameInfo().inning(); ++inning)
            for (InningType half : {InningType::Top, InningType::Bottom})
                text += ToText(Instance::gameInfo().gameScore.GetInningScore(inning, half)) + " ";
        return text;
    }
};
}  // namespace

TEST_F(HighlightTest, TheSumsHoldAndWhatIsForetoldComesTrue) {
    const char* wanted = std::getenv("REXBALL_GAMES");  // for a long run of the optimised build
    int forced = 0;
    for (int n = 0; n < (wanted ? std::atoi(wanted) : 6); ++n) {
        HighlightGame match(Exhibition::OfSeed(uint64_t(n + 1)));
        match.PlayToEnd();  // it logs an error for each sum that doesn't hold
        forced += match.forced;
        EXPECT_GT(match.halves, 0);
        EXPECT_LT(match.halves, 2 * Instance::gameInfo().inning());
    }
    EXPECT_GT(forced, 0);
}

TEST_F(HighlightTest, AForcedEndingComesInEveryBallpark) {
    using enum GameSituationType;
    for (int club : Exhibition::Clubs()) {
        for (GameSituationType ending : {HR, BB, HBP, SO}) {
            SCOPED_TRACE(Format("{0} at {1}", NameOf(ending), club));
            PlayedGame match({.homeClub = club, .module = PlayModuleType::SingleHighlight, .seed = uint64_t(club)});
            Instance::matchSimulator = MakeShared<Foretold>(*Instance::gameMgr, ending);
            for (int batter = 0; batter < 3; ++batter) {
                while (!match.PlayTurn().Has(ending)) ASSERT_FALSE(Instance::gameInfo().IsNextBatter());
            }
        }
    }
}

TEST_F(HighlightTest, ABallInPlayIsUpToThePlayers) {
    using enum GameSituationType;
    for (GameSituationType ending : {HIT, HIT_2B, HIT_3B, GO, AO, SF}) {
        PlayedGame match({.module = PlayModuleType::SingleHighlight});
        Instance::matchSimulator = MakeShared<Foretold>(*Instance::gameMgr, ending);
        match.PlayTurn();
        EXPECT_FALSE(Instance::gameMgr->gameForce->isActive) << NameOf(ending);
    }
}

TEST_F(HighlightTest, OneSeedOneGame) {
    auto story = [] {
        HighlightGame match(Exhibition::OfSeed(3));
        match.PlayToEnd();
        return Innings() + match.Json();
    };
    const std::string first = story();
    EXPECT_EQ(story(), first);
}

// From its next half inning on, all of which is seen.
TEST_F(HighlightTest, AMatchGoesOnInHighlights) {
    HighlightGame match(Exhibition::OfSeed(5), PlayModuleType::SinglePlay);
    match.step = [] {  // nobody is there to say when the pitch may come
        const bool isWaiting = Instance::gameMgr->GetGameState() == GameStateType::Ready2Hit &&
                               Instance::gameMgr->curModuleType() == PlayModuleType::SinglePlay;
        if (isWaiting) Instance::gameMgr->gameAct->pitching.OnPitchInfo();
        Instance::FixedUpdate();
    };
    match.PlayTurn();
    Instance::gameInterface().OnHighlightMode();
    while (Instance::gameMgr->curModuleType() == PlayModuleType::SinglePlay) match.PlayTurn();
    EXPECT_EQ(match.turn().inning, 1);
    EXPECT_EQ(match.turn().half, InningType::Bottom);
    match.PlayToEnd();
    EXPECT_TRUE(Instance::gameInfo().IsGameEnd());
}
