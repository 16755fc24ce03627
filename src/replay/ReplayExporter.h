#pragma once
#include <vector>

#include "foundation/Singleton.h"
#include "replay/ClipType.h"

ENUM(ReplayCommandType, RecStart, RecEnd, Insert_GameState, Insert_Pitching, Insert_ThrowEnd, Insert_Swing, Insert_Bunt,
     Insert_Hit, Insert_SwingDef, Insert_Run, Insert_RunReach, Insert_Def_Throw, Insert_Def_RunBase, Insert_Def_Tag,
     Insert_Def_Judge, Insert_Steal, Insert_Def_Formation, Insert_Formation, total)

// Takes down the present play, step by step.
class ReplayExporter : public Singleton<ReplayExporter> {
public:
    struct Step {
        ReplayCommandType type;
        int value;  // the state or the formation
        double time;
    };

    void Insert(ReplayCommandType type, int value = 0);                              // a pitch begins a new play
    void OpenFile(bool isContinue) { isFileOpen = true, isContinued = isContinue; }  // the match's own
    void TimerStart() { recordTime = 0; }
    void TimerUpdate();
    void SetClipType(ClipType type) { clipType = type; }

    std::vector<Step> steps;
    ClipType clipType = ClipType::None;
    bool isFileOpen = false, isContinued = false;  // it adds to the plays of an earlier sitting
    double recordTime = 0;                         // since the pitch left the hand
};
