#include "match/rules/FirstGame.h"

#include "facts/match/Newcomer.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "match/rules/tables/FirstGameTBL.h"

namespace Match {
bool FirstGame::isOn() { return Newcomer::isAtFirstGame(); }

bool FirstGame::isGentle() {
    if (!isOn() && !Newcomer::isAtSecondGame()) return false;
    const auto enough = isOn() ? FirstGameData::COMFORTABLE_LEAD : FirstGameData::SECOND_GAMES_LEAD;
    return Instance::attackTeam().isMyTeam() &&
           float(-Instance::gameInfo().defenseLead()) < FirstGameTBL::GetData(enough);
}

bool FirstGame::keepsLead() {
    return isOn() && Instance::defenseTeam().isMyTeam() && Instance::gameInfo().defenseLead() > 0;
}
}  // namespace Match
