/*
 * Decides from the newcomer's progress, the side at bat and the lead how pitches treat him, asking
 * the live match each time and storing nothing.
 */
#include "match/rules/FirstGame.h"

#include "facts/match/GameLoader.h"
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

// The defence's lead is negated to get the batters': -3 means they lead by 3. A lead equal to the
// table's value already counts.
bool hasComfortableLead() {
    return Newcomer::isAtSecondGame() &&
           float(-Instance::gameInfo().defenseLead()) >= FirstGameTBL::GetData(FirstGameData::SECOND_GAMES_LEAD);
}
}  // namespace

void FirstGame::SetStage(GameLoader& standing) { standing.playInningType = InningType::Bottom; }

bool FirstGame::isOn() { return Newcomer::isAtFirstGame(); }

bool FirstGame::isGentle() { return isNewcomerAtBat() && !hasComfortableLead(); }
// Never true in the first game, as a comfortable lead exists only in the second.
bool FirstGame::isEarnest() { return isNewcomerAtBat() && hasComfortableLead(); }
}  // namespace Match
