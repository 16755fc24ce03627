#include "facts/lobby/MainMenuRanker.h"

#include <algorithm>
#include <tuple>

#include "runtime/base/Format.h"

namespace MainMenu {
bool Ranker::CompareByRank(const Ranker& left, const Ranker& right) {
    return std::tuple(left.ranking, -left.accountID) < std::tuple(right.ranking, -right.accountID);
}

const std::vector<Ranker>* RankerEx::Get(int tabNo) const {
    auto tab = rankers.find(tabNo);
    return tab == rankers.end() ? nullptr : &tab->second;
}

std::vector<Ranker>& RankerEx::Get(int tabNo, bool& isCreate) {
    isCreate = !rankers.contains(tabNo);
    return rankers[tabNo];
}

const Ranker* RankerEx::Get(int tabNo, int ranking) const {
    auto* tab = Get(tabNo);
    if (!tab) return nullptr;
    auto found = std::ranges::find(*tab, ranking, &Ranker::ranking);
    return found == tab->end() ? nullptr : &*found;
}

void RankerEx::Sort() {
    for (auto& [tabNo, tab] : rankers) std::ranges::sort(tab, Ranker::CompareByRank);
}

std::string RankerEx::ToString() const {
    std::string text = Format("count({0})", rankers.size());
    for (auto& [tabNo, tab] : rankers) text += Format(", key({0}):cnt({1})", tabNo, tab.size());
    return text;
}
}  // namespace MainMenu
