#pragma once
#include <string>
#include <vector>

#include "cards/PlayerPosition.h"
#include "cards/records/GameSituationType.h"
#include "engine/core/EngineTypes.h"

namespace Match {
struct GameSituationInfo {
    int sequence = 0;  // from 1; the log numbers one that has none
    int inning = 0;
    InningType inningType = InningType::Top;
    int cardTID = 0;
    GameSituationType situation = GameSituationType::Max;
    PlayerPosition position = PlayerPosition::Max;
    int index = 0;  // his slot in the lineup
    int overall = 0;
    int extraValue = 0;  // the runs of a play at bat; the count of a fielder's errors
};

// What happened in a match, in its order.
class GameSituation {
public:
    using List = std::vector<GameSituationInfo>;

    void Destroy() {
        lstInfo.clear();
        index = 0;
    }
    int count() const { return int(lstInfo.size()); }
    const GameSituationInfo* operator[](int i) const { return i >= 0 && i < count() ? &lstInfo[size_t(i)] : nullptr; }

    void Happened(GameSituationInfo info);
    void Sort();  // after some have come from elsewhere

    const GameSituationInfo* FindFromDesc(int cardTID, InningType half) const;  // his latest
    List GetListByInning(int inning, InningType half) const;
    List GetListByCardTID(int cardTID, InningType half) const;
    List GetListByType(GameSituationType type, InningType half) const;
    // The latest first, and one more than maxCount where there are more.
    List GetBatterListByInningType(int inning, InningType half, int maxCount) const;
    static bool IsBatterSituation(GameSituationType type);  // it ends a turn at bat
    std::string Story() const;                              // a line for each: to compare two games

    List lstInfo;
    int index = 0;  // the highest sequence so far
};
}  // namespace Match
