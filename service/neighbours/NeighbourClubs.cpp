/*
 * Puts together the club of a neighbour: the cards signed for each post in a month, the star of
 * the day, a coach, and the decks that the lineup fulfils. Build makes this from account and day
 * alone, and the first ClubOf keeps the results for some days around the one asked for. The second
 * ClubOf starts from such a club and adds what only the store knows: whether the star is lost, and
 * which cards have been bought. StrengthOf and Needs take shortcuts that don't build a whole club.
 */
#include "service/neighbours/NeighbourClubs.h"

#include <set>

#include "cards/teamdeck/TeamDeckRules.h"
#include "cards/teamdeck/TeamDeckSlotTBL.h"
#include "facts/club/MyClubCreateTeamTBL.h"
#include "facts/club/coach/CoachTables.h"
#include "runtime/base/Random.h"
#include "service/neighbours/Aims.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/Neighbours.h"
#include "service/neighbours/Newcomers.h"
#include "service/neighbours/Purchases.h"
#include "service/neighbours/Signing.h"
#include "service/neighbours/Stars.h"
#include "service/server/Handler.h"

namespace Service::Neighbours {
namespace {
// The mean over all posts, cut down to a whole number and reckoned once for each month and
// account. Star and purchases don't enter.
int OverallOf(const NeighbourData& owner, int month) {
    static std::map<std::pair<int, int>, int> known;
    const auto [strength, isNew] = known.try_emplace({month, owner.accountID});
    if (!isNew) return strength->second;
    float sum = 0;
    for (size_t post = 0; post < Posts().size(); ++post) sum += Signing::In(owner, post, month).OverallIn(month);
    return strength->second = int(sum / float(Posts().size()));
}

// The better the club, the better its coach. He stays for a quarter of a year.
Net::MATCH_STAFF CoachOf(const NeighbourData& owner, int overall, int month) {
    // Overalls up to 67 give grade 1, 68 gives 2, and 86 or more gives 5; the clamp catches those
    // below 62.
    constexpr int contract = 3, rookiesUntil = 62, perGrade = 6, best = 5;
    const int grade = std::clamp(1 + (overall - rookiesUntil) / perGrade, 1, best);
    std::vector<int> free;
    for (auto& coach : MyClubHeadCoachKindTBL::GetDatas())
        if (coach.grade == grade) free.push_back(coach.TID);
    // Adding the account before dividing shifts the quarters, so that clubs don't all change
    // coaches in the same month. A club that reaches another grade in between draws from another
    // list, and at() throws if the table has no coach of that grade.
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
    // The highest grade comes first and equals stay in the order of the table, so the first deck
    // of a group to be met below is the one to keep.
    std::ranges::stable_sort(fulfilled, std::greater(), &TeamDeckListTBLData::grade);
    std::vector<Net::MATCH_TEAMDECK> decks;
    std::set<int> groups;
    // The number of decks taken so far picks the next slot, so the best deck gets the first row of
    // the slot table, and no more are taken than there are slots.
    for (auto deck : fulfilled)
        if (decks.size() < TeamDeckSlotTBL::GetDatas().size() && groups.insert(deck->group).second)
            decks.push_back({TeamDeckSlotTBL::GetDatas()[decks.size()].slotNum, true, deck->TID});
    return decks;
}

// The lineup must not be empty, as its size is the divisor.
int MeanOverall(const std::vector<Cards::Owned>& lineup) {
    float sum = 0;
    for (auto& card : lineup) sum += CardOverall(card);
    return int(sum / float(lineup.size()));
}

// The star has to take his place before overall and decks are reckoned, since both read the
// finished lineup. The coach goes by the signed players alone, so he doesn't change with a star
// who comes for days.
Club Build(const NeighbourData& owner, int day, bool hasStar = true) {
    const int month = MonthOf(day);
    Club club{.teamTID = TeamOf(owner.accountID)};
    for (size_t post = 0; post < Posts().size(); ++post)
        club.lineup.push_back(Signing::In(owner, post, month).CardIn(month));
    if (hasStar) TakePlace(club.lineup, Star::Of(owner.accountID, day).card);
    club.overall = MeanOverall(club.lineup);
    club.staff = {CoachOf(owner, OverallOf(owner, month), month)};
    club.decks = DecksOf(club.lineup);
    return club;
}

// Whoever isn't in the table of neighbours is refused here, by an exception, so callers needn't
// check for it.
const NeighbourData& OwnerOf(int account) {
    auto owner = NeighbourTBL::GetData(account);
    if (!owner) throw Refusal{E_VERSUS_NOT_FOUND_USER};
    return *owner;
}
}  // namespace

// Only the account seeds the choice, so no date moves it. A different number of teams in the table
// would, for many at once.
int TeamOf(int account) {
    static const auto teams = MyClubCreateTeamTBL::GetList();
    return teams[size_t(Random(uint64_t(account), "neighbours' clubs").Int(0, int(teams.size())))].TID;
}

// Rankings ask for all of them, so this does without their cards.
int StrengthOf(int account, int64_t when) { return OverallOf(OwnerOf(account), MonthOf(DayOf(when))); }

float AimOf(int account, int week) { return Aims::Of(OwnerOf(account)).InWeek(week); }

// The reference points into the cache. It holds until a later call has to build a club for a day
// more than seven away: day 100 outlasts requests for days 93 to 107.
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

// Works on a copy, so bought cards never get into the cache. Without the star the club is built
// afresh, because cached ones include him. Purchases come in the order of buying, and each must
// beat the lineup that the earlier ones left. If none joins, overall and decks are still right.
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

// Compares the kind of card, not its UID, so another copy of the same card counts too.
bool HasInLineup(Store& store, int account, int cardTID) {
    const Club club = ClubOf(store, account);
    return std::ranges::count(club.lineup, cardTID, &Cards::Owned::tid) > 0;
}

// The market asks this all the time, so it looks only at those who play where he does.
bool Needs(int account, const Cards::Owned& card, int64_t when) {
    // Without a store this knows nothing of purchases or of a lost star; it answers for the club
    // as the date alone makes it.
    const auto& owner = OwnerOf(account);
    const int day = DayOf(when), month = MonthOf(day);
    const PlayerPosition position = card.design()->mainposition;
    std::vector<Cards::Owned> rivals;
    for (size_t post = 0; post < Posts().size(); ++post)
        if (Posts()[post].position == position) rivals.push_back(Signing::In(owner, post, month).CardIn(month));
    // The star joins the rivals first, so that a card has to beat the lineup he leaves behind, not
    // the player he has replaced.
    if (const Star star = Star::Of(account, day); star.card.design()->mainposition == position)
        TakePlace(rivals, star.card);
    return PlaceFor(card, rivals);
}
}  // namespace Service::Neighbours
