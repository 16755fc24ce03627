#pragma once
#include "foundation/Singleton.h"
#include "match/replay/Clip.h"

ENUM(ReplayCommandType, RecStart, RecEnd, Insert_GameState, Insert_Pitching, Insert_ThrowEnd, Insert_Swing, Insert_Bunt,
     Insert_Hit, Insert_SwingDef, Insert_Run, Insert_RunReach, Insert_Def_Throw, Insert_Def_RunBase, Insert_Def_Tag,
     Insert_Def_Judge, Insert_Steal, Insert_Def_Formation, Insert_Formation, total)

// Takes down the present play, from the runners' leads to the end of the turn.
class ReplayExporter : public Singleton<ReplayExporter> {
public:
    void RecordStart();
    void RecordEnd();  // once a play
    void SetClipType(ClipType type) { clip.type = type; }

    // Who stands where once the play is over, as a BaseRunnerState. Until the turn ends everybody keeps the role in
    // which he began it.
    static int BasesTaken();

    // Its clock runs while something is played, not while something is only shown: how long that takes is the play
    // module's affair. A step has two halves, before and after the module's own work, so that what is recorded in
    // between keeps its place.
    static bool IsPlaying(Match::GameStateType state);
    void TimerStart() { recordTime = 0; }
    void TimerUpdate(Match::GameStateType state);

    void InsertRecord_Pitching();
    void InsertRecord_Steal();
    void InsertRecord_Swing();
    void InsertRecord_SwingDef();
    void InsertRecord_Bunt();
    void InsertRecord_Hit() { clip.batter.hitTime = recordTime; }
    void InsertRecord_ThrowEnd();
    void Insert_Formation(int TID) { clip.common.formationTID = TID; }
    void InsertRecord_GameState(Match::GameStateType state) { Append(clip.playState, state); }
    void InsertRecord_Run(const Engine::OChangeToBaseInfo& plan) { AppendRun(plan.runnerRole, plan); }
    void InsertRecord_RunReach(const Engine::EventRunnerBaseReach& reach) { AppendRun(reach.position, reach); }
    template <class Plan>
    void InsertRecord_Defender(const Plan& plan) {
        Append(clip.defender.throwList, plan);
    }

private:
    template <class List, class What>
    void Append(List& list, const What& what) {
        if (list.size() < Replay::mostEvents) list.push_back(Replay::Timed<What>{recordTime, what});
    }
    template <class What>
    void AppendRun(Engine::E_PLAYER_POSITION role, const What& what) {
        const auto slot = size_t(+role - +Engine::ePP_BATTER);
        if (slot < clip.runner.size()) Append(clip.runner[slot].baserunList, what);
    }

    Replay::Clip clip;
    bool isTurnRecord = true;  // the clip is complete
    double recordTime = 0;     // since the pitch left the hand
};
