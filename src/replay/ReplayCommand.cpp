#include "replay/ReplayCommand.h"

#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"

namespace ReplayCommand {
namespace {
void Regist(ReplayCommandType type, int value = 0) {
    if (!Match::Instance::gameMgr->isReplayGame()) ReplayExporter::Inst().Insert(type, value);
}
}  // namespace

void Type(ReplayCommandType type) { Regist(type); }
void GameState(Match::GameStateType state) { Regist(ReplayCommandType::Insert_GameState, +state); }

void Def_Formation(int TID) {
    if (TID >= 0) Regist(ReplayCommandType::Insert_Formation, TID);
}

void Off_Run(const Engine::OChangeToBaseInfo&) { Regist(ReplayCommandType::Insert_Run); }
void Off_RunReach(const Engine::EventRunnerBaseReach&) { Regist(ReplayCommandType::Insert_RunReach); }
void Def_RunBase(const Engine::EventDefenderRunToBase&) { Regist(ReplayCommandType::Insert_Def_RunBase); }
void Def_Throw(const Engine::EventDefenderThrow&) { Regist(ReplayCommandType::Insert_Def_Throw); }
void Def_Tag(const Engine::EventDefenderTag&) { Regist(ReplayCommandType::Insert_Def_Tag); }
void Def_Judge(Match::E_PLAYER_POSITION, bool, bool) { Regist(ReplayCommandType::Insert_Def_Judge); }
}  // namespace ReplayCommand
