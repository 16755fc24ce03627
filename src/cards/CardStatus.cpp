#include "cards/CardStatus.h"

#include "cards/club/PlayerStatus.h"
#include "engine/core/GameGlobal.h"

using GameGlobal::LimitStat;

static constexpr size_t allLayers = 1 + +MyClub::PlayerStatus::Max;  // what it was born with, and the club's

CardStatus& CardStatus::operator=(const CardStatus& other) {
    pitches = other.pitches;
    overallFlag = other.overallFlag;
    statusFlag = other.statusFlag;
    baseOverallFlag = other.baseOverallFlag;
    layers = other.layers;
    FollowLayers();
    return *this;
}

StatUnit* CardStatus::operator[](int key) {
    auto found = std::ranges::find(layers, key, &Layer::key);
    return found == layers.end() ? nullptr : &found->unit;
}

void CardStatus::Add(int key, bool bOver, bool bBaseOverall) {
    if (!(*this)[key]) {
        if (!layers.empty()) layers.reserve(allLayers);  // a club adds all of its own at once
        layers.emplace_back(key, StatUnit::Build(pitches));
    }
    statusFlag.Active(key);
    if (bOver) overallFlag.Active(key);
    if (bBaseOverall) baseOverallFlag.Active(key);
    FollowLayers();
}

// The sums are old, and will be again whenever a layer changes.
void CardStatus::FollowLayers() {
    for (Layer& layer : layers) layer.unit.changeMark = &isUpdate;
    isUpdate = true;
}

void CardStatus::Remove(int key) { overallFlag.Remove(key); }

void CardStatus::CopyToDictionary(std::map<int, StatUnit>& dic, Bit32Flag& ovrFlag, Bit32Flag& statFlag) const {
    for (auto& [key, unit] : layers) dic.insert_or_assign(key, unit);
    ovrFlag = overallFlag;
    statFlag = statusFlag;
}

template <class Get>
int CardStatus::SumUp(Bit32Flag flag, Get get) const {
    int sum = 0;
    for (auto& [key, unit] : layers)
        if (flag[key]) sum += get(unit);
    return LimitStat(sum);
}

int CardStatus::GetStat(PlayerStat type, Bit32Flag flag) const {
    auto& stats = SumsOf(flag).stats;
    return size_t(type) < stats.size() ? stats[size_t(type)] : LimitStat(0);
}

int CardStatus::GetStat(PlayerDetailStat type, Bit32Flag flag) const {
    auto& details = SumsOf(flag).details;
    return size_t(type) < details.size() ? details[size_t(type)] : LimitStat(0);
}

int CardStatus::GetStat(PitchType pitch, Bit32Flag flag) const {
    return SumUp(flag, [&](const StatUnit& unit) { return unit.Get(pitch); });
}

int CardStatus::GetStat(PitchType pitch, PitchStatType type, Bit32Flag flag) const {
    return SumUp(flag, [&](const StatUnit& unit) { return unit.Get(pitch, type); });
}

void CardStatus::Refresh(Bit32Flag flag) const {
    sums.flag = flag;
    sums.details = {};
    for (auto& [key, unit] : layers) {
        if (!flag[key]) continue;
        for (size_t i = 0; i < sums.details.size(); ++i) sums.details[i] += unit.detailStats[i];
    }
    for (size_t i = 0; i < sums.stats.size(); ++i)
        sums.stats[i] = LimitStat((sums.details[2 * i] + sums.details[2 * i + 1]) / 2);
    for (int& detail : sums.details) detail = LimitStat(detail);
    isUpdate = false;

    auto total = [&](std::initializer_list<PlayerStat> stats) {
        int sum = 0;
        for (PlayerStat stat : stats) sum += sums.stats[size_t(stat)];
        return sum;
    };
    using enum PlayerStat;
    sums.batterTotal = total({B_Contact, B_Power, B_BattingEye, R_Sense, D_Defense, D_Throw});
    sums.pitcherTotal = total({P_Control, P_BallPower, P_Stamina, P_Mental, D_Defense, D_Throw});
    sums.batterOverall = LimitStat(sums.batterTotal / 6);
    sums.pitcherOverall = LimitStat(sums.pitcherTotal / 6);
}
