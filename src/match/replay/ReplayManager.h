#pragma once
#include <string>

#include "foundation/app/DataCenter.h"
#include "match/replay/ReplayData.h"
#include "match/replay/ReplayKeepData.h"
#include "match/replay/ReplayPlayer.h"
#include "runtime/base/Files.h"

namespace DataCenter {
// Owns the record of the present match, and says which of its plays are worth a replay.
class ReplayManager {
public:
    // For each match anew. One that is taken up again has its plays back.
    void BeginMatch(const Match::GameManager& game, bool isContinued);
    void Reset();  // a new match is made, and has no plays yet
    void Record(Replay::Clip&& clip);
    bool isRecording = false;
    bool isReelDue() const;  // the match ends with its best plays

    void SetCurrentReplay(Shared<ReplayData> record) { currRec = std::move(record); }
    Shared<Replay::Clip> GetClip(int order) const { return currRec->GetClip(order); }
    Shared<Replay::Clip> GetLastClip() const { return currRec->GetLastClip(); }

    // The orders of the best clips, of a half inning or of the match. One alone is worth a replay only as a home run.
    std::vector<int> GetClipIndex_Replay(Engine::InningType half, int inning, bool onlyEndScene) const;
    std::vector<int> GetClipIndex_Highlight(bool onlyEndScene) const;
    void CalcPoints();  // before the best are asked for
    static std::string Clip2String(ClipType type);

    Shared<ReplayData> currRec = MakeShared<ReplayData>();
    ReplayPlayer replayPlayer;
    ReplayKeepData keepData;
    bool isDevPause = false;

private:
    std::string path;  // where the plays are kept; empty when they can't be
    std::optional<Files::Appender> file;
};
}  // namespace DataCenter
