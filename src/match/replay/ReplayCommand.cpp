/*
 * Passes what happens in a match on to the ReplayExporter, as long as a recording is under way.
 * Each function picks the exporter's method for its event and hands it to Tell, which asks
 * Recorder first and otherwise drops the event, so callers needn't know whether anything is
 * recorded.
 */
#include "match/replay/ReplayCommand.h"

#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/replay/ReplayManager.h"

namespace ReplayCommand {
namespace {
ReplayExporter* Recorder() {
    // The game is asked only once replays exist and are recording, so gameMgr must be set by then.
    // A game that is itself a replay isn't recorded again.
    const auto& replays = DataCenter::Inst::replayMgr;
    const bool isRecording = replays && replays->isRecording && !Match::Instance::gameMgr->isReplayGame();
    return isRecording ? &ReplayExporter::Inst() : nullptr;
}

// Args come from the method's signature alone; type_identity_t keeps the values from being deduced
// too, which could clash, as when the method takes a const reference.
template <class... Args>
void Tell(void (ReplayExporter::*insert)(Args...), std::type_identity_t<Args>... what) {
    if (ReplayExporter* recorder = Recorder()) (recorder->*insert)(what...);
}
}  // namespace

void Type(ReplayCommandType type) {
    using enum ReplayCommandType;
    switch (type) {
        // The start passes through Recorder as well, so isRecording must already be set or it is
        // dropped.
        case RecStart: return Tell(&ReplayExporter::RecordStart);
        case RecEnd: return Tell(&ReplayExporter::RecordEnd);
        case Insert_Pitching: return Tell(&ReplayExporter::InsertRecord_Pitching);
        case Insert_ThrowEnd: return Tell(&ReplayExporter::InsertRecord_ThrowEnd);
        case Insert_Swing: return Tell(&ReplayExporter::InsertRecord_Swing);
        case Insert_Bunt: return Tell(&ReplayExporter::InsertRecord_Bunt);
        case Insert_Hit: return Tell(&ReplayExporter::InsertRecord_Hit);
        case Insert_SwingDef: return Tell(&ReplayExporter::InsertRecord_SwingDef);
        case Insert_Steal: return Tell(&ReplayExporter::InsertRecord_Steal);
        default: return;
    }
}

void GameState(Match::GameStateType state) { Tell(&ReplayExporter::InsertRecord_GameState, state); }

// A negative TID is ignored, while 0 is recorded.
void Def_Formation(int TID) {
    if (TID >= 0) Tell(&ReplayExporter::Insert_Formation, TID);
}

void Off_Run(const Engine::OChangeToBaseInfo& plan) { Tell(&ReplayExporter::InsertRecord_Run, plan); }
void Off_RunReach(const Engine::EventRunnerBaseReach& reach) { Tell(&ReplayExporter::InsertRecord_RunReach, reach); }

// The exporter has one template for the defenders' events, and a pointer to it needs the type
// spelled out.
void Def_RunBase(const Engine::EventDefenderRunToBase& plan) {
    Tell(&ReplayExporter::InsertRecord_Defender<Engine::EventDefenderRunToBase>, plan);
}

void Def_Throw(const Engine::EventDefenderThrow& plan) {
    Tell(&ReplayExporter::InsertRecord_Defender<Engine::EventDefenderThrow>, plan);
}

void Def_Tag(const Engine::EventDefenderTag& plan) {
    Tell(&ReplayExporter::InsertRecord_Defender<Engine::EventDefenderTag>, plan);
}

void Def_Judge(Match::E_PLAYER_POSITION runner, bool isOut, bool isTag) {
    // A call made here names no fielder for an error: errorRole is ePP_NONE.
    Tell(&ReplayExporter::InsertRecord_Defender<Replay::JudgeOnBase>,
         Replay::JudgeOnBase{runner, Match::ePP_NONE, isOut, isTag});
}
}  // namespace ReplayCommand
