#pragma once
#include "cards/PlayerPitchStat.h"
#include "cards/PlayerStat.h"
#include "cards/tables/PlayerReportTables.h"
#include "engine/actors/ActorAttribute.h"
#include "engine/core/EngineTypes.h"
#include "match/rules/tables/CorrectionTables.h"
#include "match/rules/tables/OverStatValueTBL.h"
#include "runtime/base/Math.h"

namespace Match {
class Player;

// What a player is worth in this match: his card, his form of the day, and the help that the computer gets. In the duel
// the habits count that show at this pitch; his legs and his glove know nothing of them.
class PlayerAttribute {
public:
    explicit PlayerAttribute(Player& player);

    void RefreshAttributes();
    void RefreshAttributes(Row<CorrectionScoreBallanceData> correction);

    float GetStat(PlayerDetailStat stat, bool isAI) const;
    float GetStat(PlayerStat stat, bool isAI) const;
    float GetAttrib(Engine::ActorAttributeType type) const { return actorAttrib ? actorAttrib->GetAttrib(type) : 0; }

    // A card's rating beyond the normal highest buys a bonus, from its _101 row to its _200 row. Otherwise that is 0.
    bool IsOverStat(PlayerDetailStat stat) const;
    float GetOverStatRatio(PlayerDetailStat stat) const;
    float GetOverStatBonus(PlayerDetailStat stat, OverStatValueData row101) const;
    float GetOverStatFactor(PlayerDetailStat stat, OverStatValueData row101) const {
        return 1 + GetOverStatBonus(stat, row101) * 0.01f;
    }

    // His pitches. An empty slot has the id 0.
    int GetPitchTID(PitchType slot) const { return GetPitch(slot) ? GetPitch(slot)->pitchTID : 0; }
    PitchType GetPitchTypeByID(int pitchTID) const;
    const PlayerPitchStat* GetPitch(int pitchTID) const { return GetPitch(GetPitchTypeByID(pitchTID)); }
    const PlayerPitchStat* GetPitch(PitchType slot) const {
        return size_t(slot) < pitchValue.size() ? &pitchValue[+slot] : nullptr;
    }
    int GetFirstPitchTID() const;
    float GetPitchStat(int pitchTID, PitchStatType type) const;
    float GetConditionPitchStatValue(PitchStatType type) const;

    // As the scouts know him. One whom they don't know throws his first pitch down the middle.
    int GetRandomPitchTID() const;
    strikezoneArea GetRandomPitchCourse(bool isStrike) const;
    Vec2 GetRandomPitchPos(float control) const;

    Engine::ActorAttribute* actorAttrib = nullptr;  // none while he has no body
    float HitZoneWidth = 0.5f, HitZoneHeight = 0.15f;

private:
    // What his form and the computer's help add to both halves of a rating.
    struct Today {
        float form, help;
    };
    Today TodayOf(PlayerStat stat, bool isAI) const;
    float GetConditionStatValue(PlayerStat stat) const;
    float GetCorrectionScoreBalanceValue(PlayerStat stat) const;
    float Rating(PlayerDetailStat stat, Today today) const;  // without his habits, and without a limit
    float GetStat(PlayerDetailStat stat, Today today) const;
    void RefreshBatter();
    void RefreshPitcher();
    void RefreshRunner();
    void RefreshDefender();
    void SetAttribs(PlayerDetailStat stat, std::initializer_list<Engine::ActorAttributeType> slots,
                    float multiplier = 1);

    Player& player;
    std::array<PlayerPitchStat, +PitchType::Max> pitchValue{};
    Row<PlayerReportPitcherData> reportPitcher;
    Row<CorrectionScoreBallanceData> correctionData;
};
}  // namespace Match
