#pragma once
#include <string>

#include "foundation/app/DataCenter.h"
#include "replay/ReplayData.h"
#include "replay/ReplayKeepData.h"
#include "replay/ReplayPlayer.h"

namespace DataCenter {
// Owns the record of the present match, and says which of its plays are worth a replay.
class ReplayManager {
public:
    void SetCurrentReplay(Shared<ReplayData> record) { currRec = std::move(record); }
    Shared<Replay::Clip> GetLastClip() const { return currRec ? currRec->GetLastClip() : Shared<Replay::Clip>(); }
    // The orders of a half inning's best clips. One alone is worth it only as a home run.
    std::vector<int> GetClipIndex_Replay(Engine::InningType half, int inning, bool onlyEndScene) const;
    static std::string Clip2String(ClipType type);

    Shared<ReplayData> currRec = MakeShared<ReplayData>();
    ReplayPlayer replayPlayer;
    ReplayKeepData keepData;
    bool isDevPause = false;
};
}  // namespace DataCenter
