#pragma once
#include <span>

#include "cards/PlayerPitchStat.h"
#include "cards/PlayerStat.h"
#include "cards/tables/DefineActionBatterTBL.h"
#include "cards/tables/DefineActionPitcherTBL.h"
#include "cards/tables/DefineActionRunnerTBL.h"
#include "match/data/TurnRecords.h"

namespace Match {
// What the tendencies that show at this pitch change. The rules pass their numbers through it.
class PlayerTendencyEffect {
public:
    void Reset() { *this = {}; }
    void AddStat(std::span<const int> abilityTIDs);
    void AddAction(E_PLAYER_POSITION role, std::span<const int> actionTIDs);  // in place of those that he had

    void Accept_HitPos(bool isBunt, HitInfo& hit) const;
    SwingTiming Accept_SwingTiming(bool isBunt, float timing) const;
    float Accept_StealDelay(float delay) const;
    PitchRelease Accept_PitchRelease(PitchRelease release) const;
    static float CalcTendencyValue(float value, const DefineActionBatterValue& change, bool checkRange);

    std::array<int, +PlayerDetailStat::Max> playerStat{};
    std::array<int, +PitchType::Max> pitchStat{};

private:
    bool HasBatterAction(DefineActionBatterType type, bool isBunt) const {
        return actionBatter && actionBatter->type == type && actionBatter->IsBunt == isBunt;
    }

    Row<DefineActionBatterData> actionBatter;
    Row<DefineActionPitcherData> actionPitcher;
    Row<DefineActionRunnerData> actionRunner;
};
}  // namespace Match
