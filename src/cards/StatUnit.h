#pragma once
#include "cards/PlayerPitchStat.h"
#include "cards/PlayerStat.h"
#include "runtime/object/Shared.h"

struct PlayerBallStatData;

// One layer of a card's ratings: what it was born with, what training added, a bonus. The main ratings are worked out
// of the detail ratings. A copy takes the values alone: the mark of its owner stays with the unit.
class StatUnit {
public:
    StatUnit() = default;
    static StatUnit Build(Row<PlayerBallStatData> pitches);  // without ratings, but with these pitches
    StatUnit(const StatUnit& other) : detailStats(other.detailStats), pitchStats(other.pitchStats) {}
    StatUnit& operator=(const StatUnit& other);
    void CopyTo(const StatUnit& source) { *this = source; }

    int Get(PlayerDetailStat type) const;  // -1 for what is no detail rating
    void Set(PlayerDetailStat type, int value);
    void Add(PlayerDetailStat type, int value);
    void Set(int value);  // all of them
    void Add(int value);

    int Get(PlayerStat type) const;
    int CalcStat(PlayerDetailStat type) const;  // the main rating it belongs to; -1 for none
    static PlayerStat ConvertToType(PlayerDetailStat type);
    std::array<int, +PlayerStat::Max> GetPlayerStats() const;

    // The ratings of pitches leave no mark. Empty places stay as they are.
    int Get(PitchType pitch) const;  // its average; -1 for what is no place
    int Get(PitchType pitch, PitchStatType type) const;
    int Get(PitchStatType) const;  // the average of all pitches
    void Set(PitchType pitch, int value);
    void Set(PitchType pitch, PitchStatType type, int value);
    void Set(PitchStatType type, int value);  // of the first pitch
    void Add(PitchType pitch, int value);
    void Add(PitchType pitch, PitchStatType type, int value);
    void Add(PitchStatType type, int value);  // to every pitch

    void Reset();                          // the pitches stay
    void AddTo(const StatUnit& statUnit);  // adds its ratings to these; the pitches become its own
    void OnRefresh() const {
        if (changeMark) *changeMark = true;
    }

    std::array<int, +PlayerDetailStat::Max> detailStats{};
    std::array<PlayerPitchStat, +PitchType::Max> pitchStats;
    bool* changeMark = nullptr;  // its owner's: a detail rating has changed

private:
    PlayerPitchStat* Pitch(PitchType pitch);  // none for an empty place
    const PlayerPitchStat* Pitch(PitchType pitch) const { return const_cast<StatUnit*>(this)->Pitch(pitch); }
};
