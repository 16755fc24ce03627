#include "service/neighbours/NeighbourClubs.h"

#include <set>

#include "cards/tables/PlayerStatTBL.h"
#include "facts/club/LineupRules.h"
#include "facts/club/MyClubCreateTeamTBL.h"
#include "runtime/base/Random.h"
#include "service/club/Rolls.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Handler.h"

namespace Service::Neighbours {
namespace {
using enum PlayerPosition;

constexpr int firstCardUID = 1'000'000'000, cardsOfAClub = 100;

struct Candidate {
    int overall = 0, cardTID = 0, playerTID = 0;
    auto operator<=>(const Candidate&) const = default;
};
using Candidates = std::map<PlayerPosition, std::vector<Candidate>>;  // by where they belong, the weakest first

Candidates FindCandidates() {
    Candidates found;
    for (auto& card : PlayerTBL::GetDatas())
        if (auto ratings = PlayerStatTBL::GetData(card.cardTID))
            found[card.mainposition].push_back({ratings->overall, card.cardTID, card.playerTID});
    for (auto& [position, cards] : found) std::ranges::sort(cards);
    return found;
}

class Founder {
public:
    explicit Founder(const NeighbourData& owner) : owner(owner), luck(uint64_t(owner.accountID), "neighbours' clubs") {}

    Club Found() {
        auto teams = MyClubCreateTeamTBL::GetList();
        club.teamTID = teams[size_t(luck.Int(0, int(teams.size())))].TID;
        SignBatters();
        for (int slot = 0; slot < LineupRules::pitchers; ++slot) Sign(LineupRules::RoleOf(slot), slot, 0);
        return std::move(club);
    }

private:
    // The best bats come third to fifth.
    void SignBatters() {
        constexpr std::array order{TB, SS, CF, FB, DH, LF, RF, C, SB};
        constexpr std::array bench{C, SS, FB, CF, RF};
        constexpr int heart = 2, leadOff = 1;
        for (int slot = 0; slot < int(order.size()); ++slot)
            Sign(order[size_t(slot)], slot, slot >= heart && slot < heart + 3 ? 3 : slot > heart + 3 ? -leadOff : 0);
        constexpr int benchIsWeaker = 4;
        for (int slot = int(order.size()); auto position : bench) {
            Sign(position, slot++, -benchIsWeaker);
            club.lineup.back().place.position = Max;
        }
    }

    // Anybody may be the designated hitter.
    void Sign(PlayerPosition position, int slot, int better) {
        const int grown = std::max(0, owner.strength - firstGrown) / strengthOfALevel;  // two levels are worth a point
        const int wanted = owner.strength - grown / 2 + better + luck.Int(-spread, spread + 1);
        auto design = PlayerTBL::GetData(Choose(position == DH ? FB : position, wanted));
        auto& card = club.lineup.emplace_back();
        card.uid = firstCardUID + (owner.accountID - firstAccount) * cardsOfAClub + int(club.lineup.size());
        card.tid = design->cardTID;
        card.place = {RosterType::Lineup, slot, position};
        card.growth.skillTIDs = Rolls::Skills(*design, luck);
        card.growth.enhanceCount = grown;
    }

    // One of the nearest to that overall. Nobody plays twice, as himself of another year either.
    int Choose(PlayerPosition position, int overall) {
        static const Candidates all = FindCandidates();
        constexpr int choice = 3;
        std::vector<Candidate> nearest;
        for (auto& candidate : all.at(position))
            if (!taken.contains(candidate.playerTID)) nearest.push_back(candidate);
        const auto end = nearest.begin() + std::min(choice, int(nearest.size()));
        std::ranges::partial_sort(nearest, end, {}, [=](auto& candidate) {
            return std::pair(std::abs(candidate.overall - overall), candidate.cardTID);
        });
        const Candidate& chosen = nearest.at(size_t(luck.Int(0, int(end - nearest.begin()))));
        taken.insert(chosen.playerTID);
        return chosen.cardTID;
    }

    static constexpr int spread = 2;
    static constexpr int firstGrown = 62, strengthOfALevel = 5;

    const NeighbourData& owner;
    Random luck;
    Club club;
    std::set<int> taken;
};
}  // namespace

const Club& ClubOf(int account) {
    static std::map<int, Club> clubs;
    auto owner = NeighbourTBL::GetData(account);
    if (!owner) throw Refusal{E_VERSUS_NOT_FOUND_USER};
    if (auto known = clubs.find(account); known != clubs.end()) return known->second;
    return clubs[account] = Founder(*owner).Found();
}
}  // namespace Service::Neighbours
