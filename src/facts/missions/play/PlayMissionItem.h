#pragma once
#include "facts/missions/MissionItem.h"
#include "facts/missions/play/PlayMissionTables.h"
#include "runtime/object/Shared.h"
#include "runtime/object/Signal.h"

class PlayerBase;

// A goal for the club's next match.
struct PlayMissionItem : MissionItem {
    static inline Signal changed;  // how far he has come

    PlayMissionItem(const MissionPlayTBLData& data, int count, int targetCardUID = 0);

    int TID() const { return data->tID; }
    bool isForPlayer() const { return data->missionType == Mission::Play::MissionType::Player; }
    State state() const;  // a limit holds only once the match is over
    bool isDone() const { return state() == State::Clear || state() == State::CompleteLock; }
    Shared<PlayerBase> TargetPb() const;  // none once the club no longer has him
    Row<MissionPlayRewardTBLData> reward() const { return MissionPlayRewardTBL::GetData(data->rewardTID); }

    void SetCount(int count) override {
        MissionItem::SetCount(count);
        changed.Raise();
    }
    std::string description() const override;  // names its player
    std::string subDescription() const;
    std::string missionProgressDesc() const { return WithProgress(title(), currentCount); }
    std::string WithProgress(const std::string& text, int count) const;

    Row<MissionPlayTBLData> data;
    int targetCardUID;          // of a player's mission
    bool isMatchOver = false;   // it counts no more
    bool playEffected = false;  // the match has shown that it is cleared
};
