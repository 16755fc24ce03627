#include "service/neighbours/Aims.h"

#include <cmath>
#include <numbers>

#include "runtime/base/Random.h"

namespace Service::Neighbours {
namespace {
const std::vector<int>& Strengths() {
    static const std::vector<int> strengths = [] {
        std::vector<int> all;
        for (auto& neighbour : NeighbourTBL::GetDatas()) all.push_back(neighbour.strength);
        std::ranges::sort(all);
        return all;
    }();
    return strengths;
}
}  // namespace

Aims::Aims(const NeighbourData& owner) {
    for (auto& other : NeighbourTBL::GetDatas())
        home += std::pair(other.strength, other.accountID) < std::pair(owner.strength, owner.accountID);
    Random luck(uint64_t(owner.accountID), "neighbours' fortunes");
    for (float& begin : begins) begin = luck.Value();
}

Aims& Aims::Of(const NeighbourData& owner) {
    static std::map<int, Aims> all;
    return all.try_emplace(owner.accountID, owner).first->second;
}

// His players were signed for the middle of their contracts, some months ago or ahead.
float Aims::InWeek(int week) {
    const auto [known, isNew] = weeks.try_emplace(week);
    if (!isNew) return known->second;
    constexpr std::array<float, 5> middles{-4, -2, 0, 2, 4};
    float sum = 0;
    for (float middle : middles) sum += InMonth(float(week) / weeksOfAMonth + middle);
    return known->second = sum / float(middles.size());
}

float Aims::InMonth(float month) const {
    const std::vector<int>& strengths = Strengths();
    float place = home;
    for (size_t i = 0; i < waves.size(); ++i)
        place += waves[i].places * std::sin(2 * std::numbers::pi_v<float> * (month / waves[i].months + begins[i]));
    const float last = float(strengths.size() - 1);
    place = last - std::abs(last - std::abs(place));  // who can't go further turns round
    const size_t below = std::min(size_t(place), strengths.size() - 2);
    return std::lerp(float(strengths[below]), float(strengths[below + 1]), place - float(below));
}
}  // namespace Service::Neighbours
