#include "match/rules/FirstGame.h"

#include "facts/match/Newcomer.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "match/rules/tables/FirstGameTBL.h"

namespace Match {
namespace {
bool isNewcomerAtBat() {
    return (FirstGame::isOn() || Newcomer::isAtSecondGame()) && Instance::attackTeam().isMyTeam();
}

bool hasComfortableLead() {
    const auto enough = FirstGame::isOn() ? FirstGameData::COMFORTABLE_LEAD : FirstGameData::SECOND_GAMES_LEAD;
    return float(-Instance::gameInfo().defenseLead()) >= FirstGameTBL::GetData(enough);
}
}  // namespace

bool FirstGame::isOn() { return Newcomer::isAtFirstGame(); }

bool FirstGame::isGentle() { return isNewcomerAtBat() && !hasComfortableLead(); }
bool FirstGame::isEarnest() { return isNewcomerAtBat() && hasComfortableLead(); }

bool FirstGame::isFielded() { return isOn() && Instance::defenseTeam().isMyTeam(); }
bool FirstGame::keepsLead() { return isFielded() && Instance::gameInfo().defenseLead() > 0; }
}  // namespace Match
