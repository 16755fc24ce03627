#include "service/neighbours/Signing.h"

#include <cmath>

#include "cards/growth/GrowthRules.h"
#include "cards/growth/TrainingTables.h"
#include "cards/tables/MyClubAuctionKindSearchTBL.h"
#include "cards/tables/PlayerDefineEnhanceTBL.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/tables/PlayerMyClubTBL.h"
#include "cards/tables/PlayerStatTBL.h"
#include "facts/club/LineupRules.h"
#include "runtime/base/Random.h"
#include "service/club/Rolls.h"
#include "service/neighbours/Aims.h"
#include "service/neighbours/Neighbours.h"

namespace Service::Neighbours {
namespace {
using enum PlayerPosition;

// The best bats come third to fifth. Anybody may be the designated hitter.
constexpr std::array<Post, LineupRules::batters> batters{{{TB, TB, 0, 0},
                                                          {SS, SS, 1, 0},
                                                          {CF, CF, 2, 3},
                                                          {FB, FB, 3, 3},
                                                          {LF, DH, 4, 3},
                                                          {LF, LF, 5, 0},
                                                          {RF, RF, 6, -1},
                                                          {C, C, 7, -1},
                                                          {SB, SB, 8, -1},
                                                          {C, Max, 9, -4},
                                                          {SS, Max, 10, -4},
                                                          {FB, Max, 11, -4},
                                                          {CF, Max, 12, -4},
                                                          {RF, Max, 13, -4}}};

constexpr float spread = 2;  // of the players whom a club signs, about what it wants
constexpr int firstCardUID = 1'000'000'000, cardsOfAClub = 100, signingsApart = 4;

struct Candidate {
    int overall = 0, cardTID = 0;
    bool isBasic = true;
};

struct Person {
    std::vector<Candidate> cards;  // of his seasons
    std::vector<size_t> posts;     // that he could have; one on the field counts twice
};

std::vector<Person> FindPeople() {
    std::map<int, Person> people;
    for (auto& card : PlayerTBL::GetDatas()) {
        auto ratings = PlayerStatTBL::GetData(card.cardTID);
        if (!ratings || !MyClubAuctionKindSearchTBL::IsActive(card.cardKindTID)) continue;
        auto& person = people[card.playerTID];
        const bool isBasic = !PlayerDefineKindTBL::GetData(card.cardKindTID)->isUpgradeMake;
        person.cards.push_back({ratings->overall, card.cardTID, isBasic});
        if (person.cards.size() > 1) continue;
        for (size_t post = 0; post < Posts().size(); ++post)
            if (Posts()[post].position == card.mainposition)
                person.posts.insert(person.posts.end(), Posts()[post].plays == Max ? 1 : 2, post);
    }
    std::vector<Person> found;
    for (auto& [playerTID, person] : people)
        if (!person.posts.empty()) found.push_back(std::move(person));
    return found;
}

// Each club has its eye on other players for each of its posts: nobody is on two of its lists, so nobody plays twice,
// as himself of another year either.
using ScoutingLists = std::vector<std::vector<Candidate>>;  // by post
const ScoutingLists& ListsOf(int account) {
    static const std::vector<Person> people = FindPeople();
    static std::map<int, ScoutingLists> all;
    auto& lists = all[account];
    if (!lists.empty()) return lists;
    lists.resize(Posts().size());
    constexpr float hasHisBest = 0.2f;  // the cards that he can be upgraded to are rare
    Random taste(uint64_t(account), "neighbours' scouts"), luck(uint64_t(account), "neighbours' best cards");
    for (auto& person : people) {
        auto& list = lists[person.posts[size_t(taste.Int(0, int(person.posts.size())))]];
        std::ranges::copy_if(person.cards, std::back_inserter(list),
                             [&](auto& card) { return card.isBasic || luck.Chance(hasHisBest); });
    }
    return lists;
}

// The stronger the club, the more of it is its own work.
float GrowthOf(float overall) { return std::clamp((overall - 58) / 5, 0.5f, 6.0f); }
}  // namespace

const std::vector<Post>& Posts() {
    static const std::vector<Post> all = [] {
        std::vector<Post> posts(batters.begin(), batters.end());
        for (int slot = 0; slot < LineupRules::pitchers; ++slot)
            posts.push_back({LineupRules::RoleOf(slot), LineupRules::RoleOf(slot), slot, 0});
        return posts;
    }();
    return all;
}

Signing::Signing(const NeighbourData& owner, size_t post, int number) : owner(owner), post(post), number(number) {
    Random luck(Seed(), "neighbours' signings");
    wanted = Aims::Of(owner).InMonth(float(BeginOf(number) + months / 2)) + float(Posts()[post].better) +
             luck.Float(-spread, spread);
    design = PlayerTBL::GetData(Choose(wanted - GrowthOf(wanted), luck));
}

Signing Signing::In(const NeighbourData& owner, size_t post, int month) {
    return {owner, post, (month + Shift(owner, post)) / months};
}

int Signing::Shift(const NeighbourData& owner, size_t post) {
    return int(post) * 3 % months + owner.accountID % months;
}

Cards::Owned Signing::CardIn(int month) const {
    const Post place = Posts()[post];
    const bool isSame = isKept();
    Cards::Owned card;
    card.uid = firstCardUID + (owner.accountID - firstAccount) * cardsOfAClub + int(post) +
               (number - isSame + signingsApart) % signingsApart * (cardsOfAClub / signingsApart);
    card.tid = design->cardTID;
    card.place = {RosterType::Lineup, place.slot, place.plays};
    Train(card, WorkUntil(month));
    return card;
}

float Signing::OverallIn(int month) const {
    const Work work = WorkUntil(month);
    return float(PlayerStatTBL::GetData(design->cardTID)->overall) + float(work.levels) * ofALevel +
           float(work.trainings) * ofATraining;
}

int Signing::Choose(float overall, Random& luck) const {
    std::array<Candidate, 2> nearest;
    auto distance = [=](auto& candidate) {
        return std::pair(std::abs(float(candidate.overall) - overall), candidate.cardTID);
    };
    const auto& list = ListsOf(owner.accountID).at(post);
    const auto end = std::ranges::partial_sort_copy(list, nearest, {}, distance, distance).out;
    return nearest.at(size_t(luck.Int(0, int(end - nearest.begin())))).cardTID;
}

// Who has been kept has been worked on before.
bool Signing::isKept() const { return Signing(owner, post, number - 1).design == design; }

// What he lacks comes with time: in the middle of his contract he is as good as was wanted.
Signing::Work Signing::WorkUntil(int month) const {
    constexpr float atFirst = 0.6f, inAContract = 0.8f, byEnhancing = 0.8f;
    const float missing = std::max(0.0f, wanted - float(PlayerStatTBL::GetData(design->cardTID)->overall));
    if (missing == 0) return {};
    const int worked = month - BeginOf(number) + (isKept() ? months : 0);
    const float gained = missing * std::min(atFirst + inAContract, atFirst + inAContract * float(worked) / months);
    Work work{std::min(PlayerDefineEnhanceTBL::GetData(design->cardKindTID)->maxUpgrade,
                       int(gained * byEnhancing / ofALevel))};
    work.trainings = std::clamp(int((gained - float(work.levels) * ofALevel) / ofATraining), 0,
                                PlayerMyClubTBL::GetData(design->cardTID)->maxTrainingCount);
    return work;
}

void Signing::Train(Cards::Owned& card, Work work) const {
    card.growth.enhanceCount = work.levels;
    card.growth.trainingCount = work.trainings;
    Random luck(Seed(), "neighbours' training");
    card.growth.skillTIDs = Rolls::Skills(*design, luck);
    const auto details = MyClub::Growth::TrainedStats(card.isPitcher(), MyClubTrainingData::random, PlayerStat::Max,
                                                      PlayerDetailStat::Max);
    for (int i = 0; i < work.trainings; ++i)
        ++card.growth.trainingStats[size_t(details[size_t(luck.Int(0, int(details.size())))])];
}
}  // namespace Service::Neighbours
