/*
 * Keeps detail ratings and pitch ratings side by side, and works main ratings out on demand as the
 * mean of two neighbouring details. Detail writes end in OnRefresh, which raises the owner's flag,
 * so a write straight into detailStats has to call it too. The pitch setters go through Pitch,
 * which turns away empty places, and leave the flag alone.
 */
#include "cards/StatUnit.h"

#include "cards/tables/PlayerBallStatTBL.h"

// A null row ends the loop before its first step, which leaves a unit with zero ratings and no
// pitches filled in. Only the pitch ids are taken from the row.
StatUnit StatUnit::Build(Row<PlayerBallStatData> pitches) {
    StatUnit unit;
    for (size_t i = 0; pitches && i < unit.pitchStats.size(); ++i)
        unit.pitchStats[i].pitchTID = pitches->ballStat[i].pitchTID;
    return unit;
}

// changeMark is not assigned, so the unit keeps reporting to its own owner, who is told of the new
// values at once.
StatUnit& StatUnit::operator=(const StatUnit& other) {
    detailStats = other.detailStats;
    pitchStats = other.pitchStats;
    OnRefresh();
    return *this;
}

int StatUnit::Get(PlayerDetailStat type) const {
    return size_t(type) < detailStats.size() ? detailStats[size_t(type)] : -1;
}

void StatUnit::Set(PlayerDetailStat type, int value) {
    if (size_t(type) >= detailStats.size()) return;
    detailStats[size_t(type)] = value;
    OnRefresh();
}

// For a type out of range Get gives -1, but Set then drops the write, so nothing changes.
void StatUnit::Add(PlayerDetailStat type, int value) { Set(type, Get(type) + value); }

void StatUnit::Set(int value) {
    detailStats.fill(value);
    OnRefresh();
}

void StatUnit::Add(int value) {
    for (int& stat : detailStats) stat += value;
    OnRefresh();
}

// Main rating n is the mean of details 2n and 2n + 1, rounded towards zero: 70 and 75 give 72. The
// range test comes before the array is read, and a type outside it gives 0.
int StatUnit::Get(PlayerStat type) const {
    size_t first = size_t(type) * 2;
    return type < PlayerStat::Max && +type >= 0 ? (detailStats[first] + detailStats[first + 1]) / 2 : 0;
}

int StatUnit::CalcStat(PlayerDetailStat type) const {
    PlayerStat stat = ConvertToType(type);
    return stat == PlayerStat::Max ? -1 : Get(stat);
}

// Halving undoes the pairing, so details 6 and 7 both give main rating 3. From R_Speed on the
// answer is Max, which CalcStat turns into -1.
PlayerStat StatUnit::ConvertToType(PlayerDetailStat type) {
    return +type >= 0 && type < PlayerDetailStat::R_Speed ? PlayerStat(+type / 2) : PlayerStat::Max;
}

std::array<int, +PlayerStat::Max> StatUnit::GetPlayerStats() const {
    std::array<int, +PlayerStat::Max> stats;
    for (size_t i = 0; i < stats.size(); ++i) stats[i] = Get(PlayerStat(i));
    return stats;
}

// The pointer leads into this unit's own array, so writes through it change the unit.
PlayerPitchStat* StatUnit::Pitch(PitchType pitch) {
    bool isThere = size_t(pitch) < pitchStats.size() && pitchStats[size_t(pitch)].isValid();
    return isThere ? &pitchStats[size_t(pitch)] : nullptr;
}

int StatUnit::Get(PitchType pitch) const {
    return size_t(pitch) < pitchStats.size() ? pitchStats[size_t(pitch)].average() : -1;
}

int StatUnit::Get(PitchType pitch, PitchStatType type) const {
    auto stat = Pitch(pitch);
    return stat ? stat->stats[size_t(type)] : 0;
}

int StatUnit::Get(PitchStatType) const {
    int sum = 0, count = 0;
    for (auto& pitch : pitchStats) {
        if (!pitch.isValid()) continue;
        sum += pitch.movement() + pitch.velocity();
        ++count;
    }
    return count ? sum / count : 0;
}

void StatUnit::Set(PitchType pitch, int value) {
    if (auto stat = Pitch(pitch)) stat->stats.fill(value);
}

void StatUnit::Set(PitchType pitch, PitchStatType type, int value) {
    if (auto stat = Pitch(pitch)) stat->stats[size_t(type)] = value;
}

// Does nothing when no place holds a valid pitch.
void StatUnit::Set(PitchStatType type, int value) {
    auto first = std::ranges::find_if(pitchStats, &PlayerPitchStat::isValid);
    if (first != pitchStats.end()) first->stats[size_t(type)] = value;
}

void StatUnit::Add(PitchType pitch, int value) {
    Add(pitch, PitchStatType::Movement, value);
    Add(pitch, PitchStatType::Velocity, value);
}

void StatUnit::Add(PitchType pitch, PitchStatType type, int value) {
    if (auto stat = Pitch(pitch)) stat->stats[size_t(type)] += value;
}

void StatUnit::Add(PitchStatType type, int value) {
    for (size_t i = 0; i < pitchStats.size(); ++i) Add(PitchType(i), type, value);
}

void StatUnit::Reset() {
    for (auto& pitch : pitchStats) pitch.Reset();
    Set(0);
}

// Details are summed but pitches are replaced, so when several layers are added in turn, the last
// one decides the pitches.
void StatUnit::AddTo(const StatUnit& statUnit) {
    pitchStats = statUnit.pitchStats;
    for (size_t i = 0; i < detailStats.size(); ++i) detailStats[i] += statUnit.detailStats[i];
    OnRefresh();
}
