#include "lobby/account/UserPlayPattern.h"

#include <algorithm>

float UserPlayPattern::LocationHotCold::operator[](int location) const {
    auto at = size_t(location);
    return total[at] ? float(count[at]) / float(total[at]) : 0;
}

UserPlayPattern::LocationHotCold& UserPlayPattern::GetHotColdData(bool isPitcher, bool isLeft) {
    for (auto& data : locationHotCold)
        if (data.isPitcher == isPitcher && data.isLeft == isLeft) return data;
    return locationHotCold.emplace_back(LocationHotCold{isPitcher, isLeft});
}

void UserPlayPattern::SetHotColdCount(bool isPitcher, bool isLeft, std::span<const int> totals,
                                      std::span<const int> counts) {
    auto& data = GetHotColdData(isPitcher, isLeft);
    size_t known = std::min({data.count.size(), totals.size(), counts.size()});
    std::copy_n(totals.begin(), known, data.total.begin());
    std::copy_n(counts.begin(), known, data.count.begin());
}

void UserPlayPattern::AddHotColdCount(bool isPitcher, bool isLeft, std::span<const int> counts) {
    auto& known = GetHotColdData(isPitcher, isLeft).count;
    for (size_t i = 0; i < std::min(known.size(), counts.size()); ++i) known[i] += counts[i];
}

void UserPlayPattern::AddHotColdCount(bool isPitcher, bool isLeft, int location, int amount, bool isOut) {
    auto& data = GetHotColdData(isPitcher, isLeft);
    if (size_t(location) >= data.total.size()) return;
    data.total[size_t(location)] += amount;
    if (!isOut) data.count[size_t(location)] += amount;
}
