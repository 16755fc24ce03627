#pragma once
#include "match/data/GameStateType.h"
#include "replay/ReplayExporter.h"

// How the match tells the recorder what happens. While a replay plays, nothing is taken down.
namespace ReplayCommand {
void Type(ReplayCommandType type);
void GameState(Match::GameStateType state);
void Def_Formation(int TID);
}  // namespace ReplayCommand
