#include "cards/CardStatus.h"

#include "engine/core/GameGlobal.h"

using GameGlobal::LimitStat;

CardStatus& CardStatus::operator=(const CardStatus& other) {
    cardTID = other.cardTID;
    overallFlag = other.overallFlag;
    statusFlag = other.statusFlag;
    baseOverallFlag = other.baseOverallFlag;
    units = other.units;
    for (auto& [key, unit] : units) unit.changeMark = &isUpdate;
    isUpdate = true;
    return *this;
}

StatUnit* CardStatus::operator[](int key) {
    auto found = units.find(key);
    return found == units.end() ? nullptr : &found->second;
}

void CardStatus::Add(int key, bool bOver, bool bBaseOverall) {
    if (!units.contains(key)) units.emplace(key, StatUnit::Build(cardTID)).first->second.changeMark = &isUpdate;
    statusFlag.Active(key);
    if (bOver) overallFlag.Active(key);
    if (bBaseOverall) baseOverallFlag.Active(key);
    isUpdate = true;
}

void CardStatus::Remove(int key) { overallFlag.Remove(key); }

void CardStatus::CopyToDictionary(std::map<int, StatUnit>& dic, Bit32Flag& ovrFlag, Bit32Flag& statFlag) const {
    for (auto& [key, unit] : units) dic.insert_or_assign(key, unit);
    ovrFlag = overallFlag;
    statFlag = statusFlag;
}

template <class Get>
int CardStatus::SumUp(Bit32Flag flag, Get get) const {
    int sum = 0;
    for (auto& [key, unit] : units)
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
    for (auto& [key, unit] : units) {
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
