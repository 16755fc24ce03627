#pragma once
#include <map>
#include <vector>

#include "cards/StatUnit.h"
#include "foundation/base/BitFlag.h"

// All layers of a card's ratings, each under a key from 0 to 31, and what each of them counts for. What the game reads
// of a card is their sum, within the limits of ratings.
class CardStatus {
public:
    // The club's layers stand under MyClub::PlayerStatus.
    static constexpr int Table = 30;  // what the card was born with

    CardStatus() = default;
    CardStatus(const CardStatus& other) { *this = other; }
    CardStatus& operator=(const CardStatus& other);

    // None where nothing was added. It ends when the status becomes a copy or gets another layer.
    StatUnit* operator[](int key);
    // A layer that is there already keeps its values.
    void Add(int key, bool bOver, bool bBaseOverall);
    void Remove(int key);  // from the overall; its ratings stay
    void CopyToDictionary(std::map<int, StatUnit>& dic, Bit32Flag& ovrFlag, Bit32Flag& statFlag) const;

    int GetStat(PlayerStat type, Bit32Flag flag) const;
    int GetStat(PlayerDetailStat type, Bit32Flag flag) const;
    int GetStat(PitchType pitch, Bit32Flag flag) const;
    int GetStat(PitchType pitch, PitchStatType type, Bit32Flag flag) const;

    // Of the six ratings that make a batter or a pitcher
    int GetBatterTotal(Bit32Flag flag) const { return SumsOf(flag).batterTotal; }
    int GetPitcherTotal(Bit32Flag flag) const { return SumsOf(flag).pitcherTotal; }
    int GetBatterOverall(Bit32Flag flag) const { return SumsOf(flag).batterOverall; }
    int GetPitcherOverall(Bit32Flag flag) const { return SumsOf(flag).pitcherOverall; }

    Bit32Flag overallFlag, statusFlag, baseOverallFlag;  // the layers that count for each
    Row<PlayerBallStatData> pitches;                     // of its card: new layers know them

private:
    struct Layer {
        int key;
        StatUnit unit;
    };
    struct Sums {
        Bit32Flag flag;
        int batterTotal = 0, batterOverall = 0, pitcherTotal = 0, pitcherOverall = 0;
        std::array<int, +PlayerStat::Max> stats{};  // within the limits
        std::array<int, +PlayerDetailStat::Max> details{};
    };
    const Sums& SumsOf(Bit32Flag flag) const {
        if (isUpdate || sums.flag != flag) Refresh(flag);
        return sums;
    }
    void FollowLayers();
    void Refresh(Bit32Flag flag) const;
    template <class Get>
    int SumUp(Bit32Flag flag, Get get) const;

    mutable bool isUpdate = true;  // the sums are old
    mutable Sums sums;             // of the flag that was asked for last
    std::vector<Layer> layers;
};
