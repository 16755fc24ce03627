#include "match/rules/atbat/Shift.h"

#include "engine/core/EventManager.h"
#include "engine/defense/DefenseTables.h"
#include "engine/offense/AIFunc.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/replay/ReplayCommand.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/tables/AISituationTables.h"

namespace Match {
void Shift::SetShiftFormationTID(int TID) {
    shiftFormTID = TID;
    isChosen = TID > 0;
    ReplayCommand::Def_Formation(TID);
}

void Shift::OnDefenseFormation() {
    if (!isChosen || gameMgr.defenseTeam().isAI()) shiftFormTID = GetAutoShiftFormationTID();
    Engine::Instance::INFO_CONTAINER().formationID = shiftFormTID;
    Engine::Instance::EVENT_MANAGER().OnEvent_Defense(DEFENSE_EVENT_TYPE::SetFormation);
}

int Shift::GetAutoShiftFormationTID() const {
    const AutoFormationData* best = nullptr;
    for (const AutoFormationData& row : AutoDefenseFormationTBL::GetDatas()) {
        if (best && best->TID <= row.TID) continue;
        if (CheckGameSituation(row) && CheckRunnerSituation(row) && CheckBatter(row)) best = &row;
    }
    return best ? best->formationGroupTID
                : int(AIDefenseConstTBL::GetData(AIDefenseConstantsType::Default_Formation_ID));
}

bool Shift::CheckGameSituation(const AutoFormationData& row) const {
    const GameInfo& game = gameInfo();
    return row.score.Holds(gameMgr.myLead()) && row.inning.Holds(game.inning()) &&
           row.outCount.Holds(game.outCount()) && row.strikeCount.Holds(game.strikeCount()) &&
           row.ballCount.Holds(game.ballCount());
}

bool Shift::CheckRunnerSituation(const AutoFormationData& row) const {
    return row.runnerState.at(+AIFunc::GetBaseRunnerState()) == 1 &&
           std::ranges::all_of(runnerRoles, [&](E_PLAYER_POSITION role) {
               const Player* runner = PlayerAt(role);
               return !runner ||
                      row.runnerSpeed[+role - +ePP_RUNNER_1B].Holds(OwnStat(*runner, PlayerDetailStat::R_RunningSense));
           });
}

bool Shift::CheckBatter(const AutoFormationData& row) const {
    using enum AutoFormationData::Batter;
    return (row.HitType == +Any || row.HitType == +(batter().isLeftHand ? Left : Right)) &&
           row.hitterSpeed.Holds(OwnStat(batter(), PlayerDetailStat::R_RunningSense)) &&
           row.hitterPower.Holds(batterAttribute().GetStat(PlayerStat::B_Power, false));
}
}  // namespace Match
