#include "replay/ReplayCommand.h"

#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"

namespace ReplayCommand {
namespace {
void Regist(ReplayCommandType type, int value) {
    if (!Match::Instance::gameMgr->isReplayGame()) ReplayExporter::Inst().Insert(type, value);
}
}  // namespace

void Type(ReplayCommandType type) { Regist(type, 0); }
void GameState(Match::GameStateType state) { Regist(ReplayCommandType::Insert_GameState, +state); }

void Def_Formation(int TID) {
    if (TID >= 0) Regist(ReplayCommandType::Insert_Formation, TID);
}
}  // namespace ReplayCommand
