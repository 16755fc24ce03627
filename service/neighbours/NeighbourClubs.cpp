#include "service/neighbours/NeighbourClubs.h"

#include <cmath>
#include <numbers>
#include <set>

#include "cards/growth/GrowthRules.h"
#include "cards/growth/TrainingTables.h"
#include "cards/tables/PlayerDefineEnhanceTBL.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/tables/PlayerMyClubTBL.h"
#include "cards/tables/PlayerStatTBL.h"
#include "cards/teamdeck/TeamDeckRules.h"
#include "cards/teamdeck/TeamDeckSlotTBL.h"
#include "facts/club/LineupRules.h"
#include "facts/club/MyClubCreateTeamTBL.h"
#include "facts/club/coach/CoachTables.h"
#include "runtime/base/Random.h"
#include "service/club/Rolls.h"
#include "service/neighbours/Diary.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/neighbours/Newcomers.h"
#include "service/neighbours/Purchases.h"
#include "service/neighbours/Stars.h"
#include "service/server/Handler.h"

namespace Service::Neighbours {
namespace {
using enum PlayerPosition;

// Months have four weeks, so each begins with a season of the ladders.
constexpr int weeksOfAMonth = 4;
int MonthOf(int day) { return Week::At(DateTime{day * TimeSpan::perDay}).number / weeksOfAMonth; }

// A place in a club, and whom the club wants for it.
struct Post {
    PlayerPosition position;  // where the player belongs
    PlayerPosition plays;     // Max on the bench
    int slot;
    int better;  // than the rest of the club
};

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

const std::vector<Post>& Posts() {
    static const std::vector<Post> all = [] {
        std::vector<Post> posts(batters.begin(), batters.end());
        for (int slot = 0; slot < LineupRules::pitchers; ++slot)
            posts.push_back({LineupRules::RoleOf(slot), LineupRules::RoleOf(slot), slot, 0});
        return posts;
    }();
    return all;
}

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
        if (!ratings) continue;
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

// How strong he would like his club to be that month. Each club has its place among the neighbours' clubs, from which
// it wanders up and down over the years; all of them together stay as strong as they are.
class Aims {
public:
    explicit Aims(const NeighbourData& owner) {
        for (auto& other : NeighbourTBL::GetDatas())
            home += std::pair(other.strength, other.accountID) < std::pair(owner.strength, owner.accountID);
        Random luck(uint64_t(owner.accountID), "neighbours' fortunes");
        for (float& begin : begins) begin = luck.Value();
    }
    static Aims& Of(const NeighbourData& owner) {
        static std::map<int, Aims> all;
        return all.try_emplace(owner.accountID, owner).first->second;
    }
    // His players were signed for the middle of their contracts, some months ago or ahead.
    float InWeek(int week) {
        const auto [known, isNew] = weeks.try_emplace(week);
        if (!isNew) return known->second;
        constexpr std::array<float, 5> middles{-4, -2, 0, 2, 4};
        float sum = 0;
        for (float middle : middles) sum += InMonth(float(week) / weeksOfAMonth + middle);
        return known->second = sum / float(middles.size());
    }
    float InMonth(float month) const {
        static const std::vector<int> strengths = [] {
            std::vector<int> all;
            for (auto& neighbour : NeighbourTBL::GetDatas()) all.push_back(neighbour.strength);
            std::ranges::sort(all);
            return all;
        }();
        float place = home;
        for (size_t i = 0; i < waves.size(); ++i)
            place += waves[i].places * std::sin(2 * std::numbers::pi_v<float> * (month / waves[i].months + begins[i]));
        const float last = float(strengths.size() - 1);
        place = last - std::abs(last - std::abs(place));  // who can't go further turns round
        const size_t below = std::min(size_t(place), strengths.size() - 2);
        return std::lerp(float(strengths[below]), float(strengths[below + 1]), place - float(below));
    }

private:
    struct Wave {
        float months, places;
    };
    static constexpr std::array<Wave, 3> waves{{{17, 2}, {41, 4}, {89, 5}}};

    float home = 0;
    std::array<float, waves.size()> begins{};
    std::map<int, float> weeks;  // of which somebody has asked
};

// A player whom a club has signed for one of its posts.
class Contract {
public:
    Contract(const NeighbourData& owner, size_t post, int number) : owner(owner), post(post), number(number) {
        Random luck(Seed(), "neighbours' signings");
        wanted = Aims::Of(owner).InMonth(float(BeginOf(number) + months / 2)) + float(Posts()[post].better) +
                 luck.Float(-spread, spread);
        design = PlayerTBL::GetData(Choose(wanted - GrowthOf(wanted), luck));
    }

    static Contract In(const NeighbourData& owner, size_t post, int month) {
        return {owner, post, (month + Shift(owner, post)) / months};
    }

    Cards::Owned CardIn(int month) const {
        const Post place = Posts()[post];
        const bool isSame = isKept();
        Cards::Owned card;
        card.uid = firstCardUID + (owner.accountID - firstAccount) * cardsOfAClub + int(post) +
                   (number - isSame + contractsApart) % contractsApart * (cardsOfAClub / contractsApart);
        card.tid = design->cardTID;
        card.place = {RosterType::Lineup, place.slot, place.plays};
        Train(card, WorkUntil(month));
        return card;
    }

    float OverallIn(int month) const {
        const Work work = WorkUntil(month);
        return float(PlayerStatTBL::GetData(design->cardTID)->overall) + float(work.levels) * ofALevel +
               float(work.trainings) * ofATraining;
    }

private:
    static constexpr int months = 10;  // of a contract
    static constexpr float spread = 2;
    static constexpr int firstCardUID = 1'000'000'000, cardsOfAClub = 100, contractsApart = 4;

    static int Shift(const NeighbourData& owner, size_t post) {
        return int(post) * 3 % months + owner.accountID % months;
    }
    int BeginOf(int contract) const { return contract * months - Shift(owner, post); }
    uint64_t Seed() const { return uint64_t(owner.accountID) << 32 | post << 16 | uint64_t(uint16_t(number)); }

    // The stronger the club, the more of it is its own work.
    static float GrowthOf(float overall) { return std::clamp((overall - 58) / 5, 0.5f, 6.0f); }

    int Choose(float overall, Random& luck) const {
        std::array<Candidate, 2> nearest;
        auto distance = [=](auto& candidate) {
            return std::pair(std::abs(float(candidate.overall) - overall), candidate.cardTID);
        };
        const auto& list = ListsOf(owner.accountID).at(post);
        const auto end = std::ranges::partial_sort_copy(list, nearest, {}, distance, distance).out;
        return nearest.at(size_t(luck.Int(0, int(end - nearest.begin())))).cardTID;
    }

    // Who has been kept has been worked on before.
    bool isKept() const { return Contract(owner, post, number - 1).design == design; }

    struct Work {
        int levels = 0, trainings = 0;
    };
    // What he lacks comes with time: in the middle of his contract he is as good as was wanted.
    Work WorkUntil(int month) const {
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

    void Train(Cards::Owned& card, Work work) const {
        card.growth.enhanceCount = work.levels, card.growth.trainingCount = work.trainings;
        Random luck(Seed(), "neighbours' training");
        card.growth.skillTIDs = Rolls::Skills(*design, luck);
        const auto details = MyClub::Growth::TrainedStats(card.isPitcher(), MyClubTrainingData::random, PlayerStat::Max,
                                                          PlayerDetailStat::Max);
        for (int i = 0; i < work.trainings; ++i)
            ++card.growth.trainingStats[size_t(details[size_t(luck.Int(0, int(details.size())))])];
    }

    const NeighbourData& owner;
    const size_t post;
    const int number;
    float wanted = 0;
    Row<PlayerData> design;
};

int OverallOf(const NeighbourData& owner, int month) {
    static std::map<std::pair<int, int>, int> known;
    const auto [strength, isNew] = known.try_emplace({month, owner.accountID});
    if (!isNew) return strength->second;
    float sum = 0;
    for (size_t post = 0; post < Posts().size(); ++post) sum += Contract::In(owner, post, month).OverallIn(month);
    return strength->second = int(sum / float(Posts().size()));
}

// The better the club, the better its coach. He stays for a quarter of a year.
Net::MATCH_STAFF CoachOf(const NeighbourData& owner, int overall, int month) {
    constexpr int contract = 3, rookiesUntil = 62, perGrade = 6, best = 5;
    const int grade = std::clamp(1 + (overall - rookiesUntil) / perGrade, 1, best);
    std::vector<int> free;
    for (auto& coach : MyClubHeadCoachKindTBL::GetDatas())
        if (coach.grade == grade) free.push_back(coach.TID);
    Random luck(uint64_t(owner.accountID) << 32 | uint64_t((month + owner.accountID) / contract),
                "neighbours' coaches");
    return {.TID = free.at(size_t(luck.Int(0, int(free.size())))), .grade = uint8_t(grade)};
}

// The best that the lineup fulfils, one of each group.
std::vector<Net::MATCH_TEAMDECK> DecksOf(const std::vector<Cards::Owned>& lineup) {
    std::vector<TeamDeck::Member> members;
    for (auto& card : lineup) members.push_back({card.design(), card.growth.enhanceCount});
    std::vector<const TeamDeckListTBLData*> fulfilled;
    for (auto& deck : TeamDeckListTBL::GetDatas())
        if (TeamDeck::Evaluate(deck, members).isSatisfied) fulfilled.push_back(&deck);
    std::ranges::stable_sort(fulfilled, std::greater(), &TeamDeckListTBLData::grade);
    std::vector<Net::MATCH_TEAMDECK> decks;
    std::set<int> groups;
    for (auto deck : fulfilled)
        if (decks.size() < TeamDeckSlotTBL::GetDatas().size() && groups.insert(deck->group).second)
            decks.push_back({TeamDeckSlotTBL::GetDatas()[decks.size()].slotNum, true, deck->TID});
    return decks;
}

int MeanOverall(const std::vector<Cards::Owned>& lineup) {
    float sum = 0;
    for (auto& card : lineup) sum += CardOverall(card);
    return int(sum / float(lineup.size()));
}

Club Build(const NeighbourData& owner, int day, bool hasStar = true) {
    const int month = MonthOf(day);
    Club club{.teamTID = TeamOf(owner.accountID)};
    for (size_t post = 0; post < Posts().size(); ++post)
        club.lineup.push_back(Contract::In(owner, post, month).CardIn(month));
    if (hasStar) TakePlace(club.lineup, Star::Of(owner.accountID, day).card);
    club.overall = MeanOverall(club.lineup);
    club.staff = {CoachOf(owner, OverallOf(owner, month), month)};
    club.decks = DecksOf(club.lineup);
    return club;
}

const NeighbourData& OwnerOf(int account) {
    auto owner = NeighbourTBL::GetData(account);
    if (!owner) throw Refusal{E_VERSUS_NOT_FOUND_USER};
    return *owner;
}
}  // namespace

int TeamOf(int account) {
    static const auto teams = MyClubCreateTeamTBL::GetList();
    return teams[size_t(Random(uint64_t(account), "neighbours' clubs").Int(0, int(teams.size())))].TID;
}

// Rankings ask for all of them, so this does without their cards.
int StrengthOf(int account, int64_t when) { return OverallOf(OwnerOf(account), MonthOf(DayOf(when))); }

float AimOf(int account, int week) { return Aims::Of(OwnerOf(account)).InWeek(week); }

const Club& ClubOf(int account, int64_t when) {
    static std::map<std::pair<int, int>, Club> clubs;  // by day
    const auto& owner = OwnerOf(account);
    const std::pair key(DayOf(when), account);
    auto known = clubs.find(key);
    if (known != clubs.end()) return known->second;
    constexpr int daysKept = 7;
    std::erase_if(clubs, [&](auto& each) { return std::abs(each.first.first - key.first) > daysKept; });
    return clubs.emplace(key, Build(owner, key.first)).first->second;
}

Club ClubOf(Store& store, int account) {
    const int64_t now = Day::UnixNow();
    const int today = DayOf(now);
    const bool hasStar = !Star::Of(account, today).isLost(store);
    Club club = hasStar ? ClubOf(account, now) : Build(OwnerOf(account), today, hasStar);
    int joined = 0;
    for (auto& card : Purchases::Of(store, account, now)) joined += TakePlace(club.lineup, card);
    if (!joined) return club;
    club.overall = MeanOverall(club.lineup);
    club.decks = DecksOf(club.lineup);
    return club;
}

bool HasInLineup(Store& store, int account, int cardTID) {
    const Club club = ClubOf(store, account);
    return std::ranges::count(club.lineup, cardTID, &Cards::Owned::tid) > 0;
}

// The market asks this all the time, so it looks only at those who play where he does.
bool Needs(int account, const Cards::Owned& card, int64_t when) {
    const auto& owner = OwnerOf(account);
    const int day = DayOf(when), month = MonthOf(day);
    const PlayerPosition position = card.design()->mainposition;
    std::vector<Cards::Owned> rivals;
    for (size_t post = 0; post < Posts().size(); ++post)
        if (Posts()[post].position == position) rivals.push_back(Contract::In(owner, post, month).CardIn(month));
    if (const Star star = Star::Of(account, day); star.card.design()->mainposition == position)
        TakePlace(rivals, star.card);
    return PlaceFor(card, rivals);
}
}  // namespace Service::Neighbours
