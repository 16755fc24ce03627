#include "service/neighbours/Stars.h"

#include "runtime/base/Dates.h"
#include "runtime/base/Random.h"
#include "service/club/Rolls.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Handler.h"

namespace Service::Neighbours {
namespace {
const Schema lostStars("neighbourLostStars",
                       {"CREATE TABLE neighbourLostStar (account INTEGER PRIMARY KEY, came INTEGER NOT NULL)"});

const PlayerData& AnyGreatCard(Random& luck) {
    constexpr int awards = 2;  // the group of the greatest cards
    static const auto great = [] {
        std::vector<Row<PlayerData>> cards;
        for (auto& design : PlayerTBL::GetDatas())
            if (design.cardGroupTID == awards) cards.push_back(&design);
        return cards;
    }();
    return *great[size_t(luck.Int(0, int(great.size())))];
}
}  // namespace

int DayOf(int64_t when) { return int(DateTime::FromUnix(double(when)).toLocal().ticks / TimeSpan::perDay); }

Star Star::Of(int account, int day) {
    constexpr int firstCardUID = 1'100'000'000, cardsOfAClub = 100;
    constexpr std::array levels{4, 3, 2, 1};  // how often each is reached
    const int shift = account * 5 % stays, number = (day + shift) / stays;
    Random luck(uint64_t(account) << 32 | uint64_t(number), "neighbours' stars");
    const PlayerData& design = AnyGreatCard(luck);
    Star star;
    star.account = account;
    star.day = day;
    star.came = number * stays - shift;
    star.card.uid = firstCardUID + (account - firstAccount) * cardsOfAClub + number % cardsOfAClub;
    star.card.tid = design.cardTID;
    star.card.growth.skillTIDs = Rolls::Skills(design, luck);
    if (const int level = luck.Pick(levels); day >= star.came + workedOnFor) star.card.growth.enhanceCount = level;
    return star;
}

void Star::Lose(Store& store) const {
    store.Run("INSERT OR REPLACE INTO neighbourLostStar (account, came) VALUES (?, ?)", account, came);
}

bool Star::isLost(Store& store) const {
    return store.Value<int>("SELECT 1 FROM neighbourLostStar WHERE account = ? AND came = ?", account, came)
        .has_value();
}

std::vector<Star> Star::ComingOn(int day) {
    std::vector<Star> coming;
    for (auto& neighbour : NeighbourTBL::GetDatas())
        if ((day + neighbour.accountID * 5) % stays == 0) coming.push_back(Of(neighbour.accountID, day));
    return coming;
}

std::vector<Star> Star::LeavingOn(int day) {
    std::vector<Star> leaving;
    for (auto& next : ComingOn(day)) leaving.push_back(Of(next.account, day - 1));
    return leaving;
}
}  // namespace Service::Neighbours
