#pragma once
#include "engine/defense/MPlaySetter.h"
#include "match/data/GameStateType.h"
#include "match/replay/ReplayExporter.h"

// How the match tells the recorder what happens. While a replay plays, nothing is taken down.
namespace ReplayCommand {
void Type(ReplayCommandType type);
void GameState(Match::GameStateType state);
void Def_Formation(int TID);

// What runners and fielders do, in the form in which MPlaySetter plays it again.
void Off_Run(const Engine::OChangeToBaseInfo& plan);
void Off_RunReach(const Engine::EventRunnerBaseReach& reach);
void Def_RunBase(const Engine::EventDefenderRunToBase& plan);
void Def_Throw(const Engine::EventDefenderThrow& plan);
void Def_Tag(const Engine::EventDefenderTag& plan);
void Def_Judge(Match::E_PLAYER_POSITION runner, bool isOut, bool isTag);
}  // namespace ReplayCommand
