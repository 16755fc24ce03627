#include <set>

#include "facts/missions/AchievementTables.h"
#include "facts/missions/MissionTables.h"
#include "tests/Walk.h"
#include "tests/protocol/Player.h"

namespace {
// What each row counts, and where its Go button leads.
std::set<std::pair<MissionType, int>> GoButtons() {
    std::set<std::pair<MissionType, int>> buttons;
    for (auto& row : MissionRepeatTBL::GetDatas())
        if (row.moveSceneNo > 0) buttons.emplace(row.missionType, row.moveSceneNo);
    for (auto& row : MissionGrowTBL::GetDatas()) buttons.emplace(row.type, row.sceneType);
    for (auto& row : AchievementTBL::GetDatas()) buttons.emplace(row.type, row.linkType);
    return buttons;
}

struct GoButtonsWalk : Walk {};
struct GoButtonsOfTables : WithPlayer {};
}  // namespace

TEST_F(GoButtonsWalk, LeadToWhereThingsAreDone) { EXPECT_TRUE(Play("missions/go")); }

TEST_F(GoButtonsOfTables, AreAllWalked) {
    std::string walk = *Files::Read("tests/walks/missions/go.walk");
    ASSERT_FALSE(GoButtons().empty());
    for (auto [type, moveID] : GoButtons()) {
        // The walk names beside each place what can be done there.
        size_t line = walk.find("\ngo " + std::to_string(moveID));
        ASSERT_NE(line, std::string::npos) << moveID << " isn't walked";
        size_t above = walk.rfind('#', line);
        EXPECT_NE(walk.substr(above, line - above).find(NameOf(type)), std::string::npos)
            << NameOf(type) << " isn't done at " << moveID;
    }
}
