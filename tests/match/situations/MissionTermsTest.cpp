#include <deque>

#include "facts/missions/play/PlayMissionItem.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/missions/GameMission.h"
#include "tests/match/MatchFixture.h"

namespace Match {
struct MissionTermsTest : MatchTest {};

TEST_F(MissionTermsTest, APlayCountsForTheGoalsThatItFits) {
    using enum Mission::Play::MissionDefineType;
    const Script homer = Script::Hit({178, 28, -20}), deepFly = Script::Hit({150, 33, 2}),
                 grounder = Script::Hit({140, -4, -13});
    const struct {
        bool isAtBat;
        Standing standing;
        Script script;
        std::vector<std::pair<Mission::Play::MissionDefineType, int>> counts;
    } plays[] = {
        {true,
         {"12"},
         homer,
         {{GAMEPLAY_ATTACK_HOMERUN_3, 1},
          {GAMEPLAY_ATTACK_HOMERUN_1, 0},
          {GAMEPLAY_ATTACK_RBI, 3},
          {GAMEPLAY_ATTACK_RBI_3, 1},
          {GAMEPLAY_ATTACK_RUN_INNING, 3},
          {GAMEPLAY_ATTACK_RUN_SCORINGPOSITION, 1},
          {GAMEPLAY_ATTACK_RUN_FULLBASE, 0},
          {GAMEPLAY_ATTACK_TEAM_ALL_HIT, 0}}},
        {false,
         {"12"},
         homer,
         {{GAMEPLAY_ATTACK_HOMERUN_3, 0}, {GAMEPLAY_ATTACK_HIT, 0}, {GAMEPLAY_ATTACK_RUN_INNING, 0}}},
        {true, {"3"}, deepFly, {{GAMEPLAY_ATTACK_RUN_FLY, 1}, {GAMEPLAY_ATTACK_FLY, 1}, {GAMEPLAY_DEFENSE_FLY, 0}}},
        {true, {"1", 0, 0, 0, 1, InningType::Top, 2}, deepFly, {{GAMEPLAY_ATTACK_RUN_FLY, 0}}},
        {false,
         {},
         deepFly,
         {{GAMEPLAY_DEFENSE_FLY, 1}, {GAMEPLAY_DEFENSE_FLY_OUTFIELD, 1}, {GAMEPLAY_DEFENSE_FLY_INFIELD, 0}}},
        {false, {}, grounder, {{GAMEPLAY_DEFENSE_GROUNDBALL, 1}, {GAMEPLAY_DEFENSE_FLY, 0}}},
        {false,
         {"", 0, 3, 2},
         {},
         {{GAMEPLAY_DEFENSE_STRIKEOUT, 1},
          {GAMEPLAY_DEFENSE_STRIKEOUT_LOOKING, 1},
          {GAMEPLAY_DEFENSE_STRIKEOUT_SWINGANDMISS, 0},
          {GAMEPLAY_DEFENSE_STRIKEOUT_FULLCOUNT, 1}}},
        {false, {"1"}, {.steals = "1"}, {{GAMEPLAY_DEFENSE_STEAL, 1}}},
        {true, {"3"}, {.pitch = Script::Pitch::InTheDirt, .steals = "3"}, {{GAMEPLAY_ATTACK_STEAL_HOME, 1}}},
        {false,
         {"123", 2, 0, 2},
         {},
         {{GAMEPLAY_DEFENSE_CRISIS_FULLBASE, 1}, {GAMEPLAY_DEFENSE_CRISIS_FULLBASE_NOOUT, 0}}},
    };
    for (auto& play : plays) {
        TakeUp(play.standing);
        Instance::gameMgr->awayTeam->teamInfo->myTeam = play.isAtBat;
        Instance::gameMgr->homeTeam->teamInfo->myTeam = !play.isAtBat;
        std::deque<MissionPlayTBLData> rows;
        auto& missions = Instance::gameMgr->gameMission->missions;
        for (auto [goal, count] : play.counts)
            missions.emplace_back(PlayMissionItem(
                rows.emplace_back(MissionPlayTBLData{.goalMissionType = int(goal), .goalCount = 1}), 0));
        game->PlayTurn(play.script);
        for (size_t i = 0; auto [goal, count] : play.counts) {
            EXPECT_EQ(missions[i].count, count) << int(goal) << " in play " << &play - plays;
            EXPECT_EQ(missions[i++].state == InGameMission::eState::eClear, count > 0);
        }
    }
}
}  // namespace Match
