#include "match/rules/change/Change.h"

#include "engine/actors/Actor.h"
#include "engine/core/EventManager.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameKeeper.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/presentation/PlayerManager.h"
#include "match/rules/change/ChangeAI.h"

namespace Match {
Change::RunnerIDs Change::CardsOnBase() {
    RunnerIDs cards{};
    for (size_t base = 0; base < cards.size(); ++base)
        if (Player* runner = Instance::GetPlayer(runnerRoles[base])) cards[base] = runner->cardTID();
    return cards;
}

void Change::Clear() {
    offenseTeamChangeList.clear();
    defenseTeamChangeList.clear();
    offenseTeamChangeRole = defenseTeamChangeRole = ePP_NONE;
    manager.Clear();
}

void Change::AddData(const Team& team, const ChangeInfo& info) {
    (&team == &gameMgr.attackTeam() ? offenseTeamChangeList : defenseTeamChangeList).push_back(info);
}

void Change::ChangePlayer(FieldType side, std::span<const ChangeData> changes, const RunnerIDs& runnerIDs) {
    ChangePlayer(side == FieldType::Home ? *gameMgr.homeTeam : *gameMgr.awayTeam, changes, runnerIDs);
}

void Change::ChangePlayer(Team& team, std::span<const ChangeData> changes, const RunnerIDs& runnerIDs) {
    const bool isAttack = &team == &gameMgr.attackTeam();
    for (auto& change : changes) {
        if (!team.ChangePlayer(change.outCardTID, change.inCardTID) || !isAttack) continue;
        auto onBase = std::ranges::find(runnerIDs, change.outCardTID);
        if (onBase != runnerIDs.end()) SynchRunner(runnerRoles[onBase - runnerIDs.begin()], change.inCardTID);
    }
    if (isAttack)
        std::ranges::stable_partition(offenseTeamChangeList,
                                      [&](auto& info) { return info.inPlayer == team.curBatter(); });
    else
        std::ranges::stable_partition(defenseTeamChangeList, [&](auto& info) {
            return info.inPlayer == team.pitcher() || info.changeType == ChangeInfo::ChangeType::PlayerChange;
        });
}

void Change::SynchRunner(E_PLAYER_POSITION role, int cardTID) {
    if (role < ePP_RUNNER_1B || role > ePP_RUNNER_3B) return;
    PlayerManager& playerMgr = *Instance::gameMgr->playerMgr;
    const Player* runner = playerMgr.GetRunner(role);
    if (!runner || runner->cardTID() == cardTID) return;
    Engine::Instance::DestroyRunner(role);
    playerMgr.CreateRunner(role, cardTID);
}

void Change::SynchRunner(const RunnerIDs& runnerIDs) {
    PlayerManager& playerMgr = *Instance::gameMgr->playerMgr;
    if (CardsOnBase() == runnerIDs) return;
    const Engine::Actor* batter = Engine::Instance::GetActor(ePP_BATTER);
    const bool hasReachedBase = batter && std::ranges::find(runnerIDs, batter->cardTID) != runnerIDs.end();
    if (hasReachedBase) Engine::Instance::DestroyRunner(ePP_BATTER);
    Engine::Instance::EVENT_MANAGER().OnEvent_Offense(OFFENSE_EVENT_TYPE::ClearRunner);
    for (size_t base = 0; base < runnerIDs.size(); ++base) playerMgr.CreateRunner(runnerRoles[base], runnerIDs[base]);
}

bool Change::CheckChangeAIPlayer() {
    if (gameMgr.defenseTeam().isAI() && (CheckPitcher() || CheckDefender())) return true;
    return gameMgr.attackTeam().isAI() && (CheckBatter() || CheckRunner());
}

bool Change::CheckPitcher() {
    auto change = ChangeAI::DecidePitcher(gameMgr);
    return change && Propose(gameMgr.defenseTeam(), *change.in, *change.out);
}

// One fielder, however many he would like: the next could be chosen only once the first has been made.
bool Change::CheckDefender() {
    if (alreadyChangedDefender || !ChangeAI::DecideDefenderCount(gameMgr)) return false;
    auto change = ChangeAI::GetDefenderChange(gameMgr);
    return alreadyChangedDefender = change && Propose(gameMgr.defenseTeam(), *change.in, *change.out);
}

bool Change::CheckBatter() {
    auto change = ChangeAI::DecideBatter(gameMgr);
    return change && Propose(gameMgr.attackTeam(), *change.in, *change.out);
}

bool Change::CheckRunner() {
    auto change = ChangeAI::DecideRunner(gameMgr);
    return change && Propose(gameMgr.attackTeam(), *change.in, *change.out, CardsOnBase());
}

bool Change::Propose(Team& team, const Player& in, const Player& out, const RunnerIDs& runnerIDs) {
    manager.Start(&team == &gameMgr.attackTeam());
    manager.Change(in.cardTID(), out.cardTID());
    const std::vector<ChangeData> changes = manager.ChangeComplete();
    if (changes.empty()) return false;
    Commit(team, changes, runnerIDs);
    return true;
}

// Where a server keeps the match, it is its answer that makes the change.
void Change::Commit(Team& team, std::span<const ChangeData> changes, const RunnerIDs& runnerIDs) {
    (team.isMyTeam() ? gameMgr.gameInfo->isMyPause : gameMgr.gameInfo->isOtherPause) = true;
    if (gameMgr.isNetworkGame()) {
        const bool isAway = team.fieldType() == FieldType::Away;
        Instance::matchProtocol->OnSend_N_MATCH_PAUSE(true, isAway, false);
        Instance::matchProtocol->OnSend_N_MATCH_PLAYER_CHANGE(isAway, changes);
        return;
    }
    Instance::PlaySound(EffectSoundType::CallTime);
    if (!gameMgr.gameKeeper) {
        ChangePlayer(team, changes, runnerIDs);
        gameMgr.SetGameState(GameStateType::ChangePlayer);
    } else {
        GameKeeper::OnSend_INGAME_PLAYER_CHANGE(team.fieldType(), changes);
        gameMgr.SetGameState(GameStateType::Pause, true);
    }
}
}  // namespace Match
