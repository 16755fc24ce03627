#include "service/challenge/Candidates.h"

#include <span>

#include "runtime/base/Random.h"
#include "service/club/Club.h"
#include "service/neighbours/Diary.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"

namespace Service::Challenge {
Candidates::Candidates(Session& player) {
    auto& store = player.store();
    for (auto [account] : store.Rows<int>("SELECT account FROM club WHERE account < ?", Neighbours::firstAccount))
        if (Ladder::Entrant::Of(player, account, 0).isComplete())
            players[account] = float(Club::Overall(player, account));
    for (auto [account, season] :
         store.Rows<int, int>("SELECT account, max(season) FROM breakerRanker GROUP BY account"))
        lastSeasons[account] = season;
}

bool Candidates::hasTeam(int account) const { return Neighbours::isOne(account) || players.contains(account); }

int Candidates::LastSeasonOf(int account) const {
    const auto last = lastSeasons.find(account);
    return last == lastSeasons.end() ? 0 : last->second;
}

// As they are in form that week.
std::vector<int> Candidates::Strongest(const Season& season) const {
    constexpr float mood = 2;  // points of strength
    std::vector<std::pair<float, int>> clubs;
    auto add = [&](int account, float strength) {
        Random form(uint64_t(season.number) << 32 | uint64_t(account), "rankers' form");
        clubs.emplace_back(strength + form.Float(-mood, mood), account);
    };
    for (auto [account, strength] : players) add(account, strength);
    const int week = Neighbours::Week::At(season.begin()).number;
    for (auto& who : NeighbourTBL::GetDatas()) add(who.accountID, Neighbours::AimOf(who.accountID, week));
    std::ranges::sort(clubs, std::greater());
    std::vector<int> accounts;
    for (auto& [strength, account] : clubs) accounts.push_back(account);
    return accounts;
}

std::vector<int> Candidates::Choose(const Season& season, size_t wanted) {
    constexpr size_t clubsOfAClass = 5;
    auto lastSeason = [&](int account) { return LastSeasonOf(account); };
    auto clubs = Strongest(season);
    std::erase_if(clubs, [&](int account) { return lastSeason(account) >= season.number; });
    std::vector<int> chosen;
    for (std::span<int> rest = clubs; !rest.empty() && chosen.size() < wanted;) {
        const auto ofAClass = rest.first(std::min(clubsOfAClass, rest.size()));
        chosen.push_back(*std::ranges::min_element(ofAClass, {}, lastSeason));
        rest = rest.subspan(ofAClass.size());
    }
    for (int account : chosen) lastSeasons[account] = season.number;
    return chosen;
}
}  // namespace Service::Challenge
