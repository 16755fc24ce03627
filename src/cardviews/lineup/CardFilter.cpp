/*
 * Keeps the cards of a position and orders them by a numbered sort. PositionOf turns the filter
 * into a position through filterRows, and the number, names and values of the sorts follow from
 * the filter, so one sort number can mean different ratings. FilterAndSort runs both steps in
 * turn, and the graph functions reuse the sorts by letting one position speak for its whole side.
 */
#include "cardviews/lineup/CardFilter.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "texts/Lineup.h"
#include "texts/String.h"

namespace LineupUI {
namespace {
struct FilterRow {
    PlayerPosition position;
    int text;
};
// Indexed by InvenFilter, so the rows must keep the order of that enum; Max as a position means no
// restriction.
constexpr FilterRow filterRows[] = {
    {PlayerPosition::Max, Texts::allPositions},   {PlayerPosition::SP, Texts::filterSP},
    {PlayerPosition::RP, Texts::filterRP},        {PlayerPosition::CP, Texts::slotCP},
    {PlayerPosition::C, Texts::catcher},          {PlayerPosition::FB, Texts::firstBase},
    {PlayerPosition::SB, Texts::secondBase},      {PlayerPosition::TB, Texts::thirdBase},
    {PlayerPosition::SS, Texts::shortstop},       {PlayerPosition::LF, Texts::leftField},
    {PlayerPosition::CF, Texts::centreField},     {PlayerPosition::RF, Texts::rightField},
    {PlayerPosition::DH, Texts::designatedHitter}};

constexpr int ratingsOfASide = 4;
// The batters' four come first, because RatingOf skips ratingsOfASide entries for a pitchers'
// filter.
constexpr PlayerStat sortedRatings[] = {PlayerStat::B_Contact, PlayerStat::B_Power,   PlayerStat::B_BattingEye,
                                        PlayerStat::R_Sense,   PlayerStat::P_Control, PlayerStat::P_BallPower,
                                        PlayerStat::P_Stamina, PlayerStat::P_Mental};

bool IsFilter(InvenFilter filter) { return filter >= InvenFilter::None && filter < InvenFilter::Max; }
bool IsRatingSort(InvenFilter filter, int sort) { return sort > 0 && sort < SortCount(filter); }
InvenFilter AnyOfSide(bool isBatter) { return isBatter ? InvenFilter::DH : InvenFilter::SP; }

// Callers check IsRatingSort first: sort 0 would give index -1 under a batters' filter.
PlayerStat RatingOf(InvenFilter filter, int sort) {
    bool isPitchers = filter >= InvenFilter::SP && filter <= InvenFilter::CP;
    // Sort 2 is index 1, the batters' power, but under SP it is 2 - 1 + 4 = 5, the pitchers' ball
    // power. Without a filter, sort 5 reaches index 4, the first of the pitchers' ratings.
    return sortedRatings[sort - 1 + (isPitchers ? ratingsOfASide : 0)];
}
}  // namespace

PlayerPosition PositionOf(InvenFilter filter) {
    return IsFilter(filter) ? filterRows[+filter].position : PlayerPosition::Max;
}

InvenFilter FilterOf(PlayerPosition position) {
    // A position without a row comes out as 13, the number of rows.
    return InvenFilter(std::ranges::find(filterRows, position, &FilterRow::position) - filterRows);
}

bool PassesFilter(const PlayerBase& card, InvenFilter filter) {
    PlayerPosition wanted = PositionOf(filter);
    return wanted == PlayerPosition::Max || card.mainPosition() == wanted;
}

std::string FilterName(InvenFilter filter) {
    return IsFilter(filter) ? Manage::Utility::GetString(filterRows[+filter].text) : "-";
}

std::vector<std::string> FilterNames() {
    std::vector<std::string> names;
    for (int filter = 0; filter < +InvenFilter::Max; ++filter) names.push_back(FilterName(InvenFilter(filter)));
    return names;
}

// Overall and one side make 1 + 4 = 5; overall and both sides make 1 + 4 * 2 = 9.
int SortCount(InvenFilter filter) { return 1 + ratingsOfASide * (PositionOf(filter) == PlayerPosition::Max ? 2 : 1); }

int SortValue(const PlayerBase& card, InvenFilter filter, int sort) {
    if (sort == 0) return card.overall();
    return IsRatingSort(filter, sort) ? card.GetStat(RatingOf(filter, sort)) : 0;
}

std::string SortName(InvenFilter filter, int sort) {
    if (sort == 0) return Manage::Utility::GetString(Texts::overall);
    return IsRatingSort(filter, sort) ? Manage::Utility::GetStatName(RatingOf(filter, sort)) : "-";
}

std::string SortOption(std::string_view name) { return Manage::Utility::GetStringFormat(Texts::sortedBy, name); }

void SortByValue(PlayerList& cards, const std::function<int(const PlayerBase&)>& value) {
    std::ranges::sort(cards, std::greater(), [&](const Shared<PlayerBase>& card) {
        // The ids settle ties, which the sort itself would leave in no fixed order. value runs
        // again and again during the sort, so it must give the same answer for the same card.
        return std::tuple(value(*card), card->cardTID(), card->cardUID);
    });
}

// The list is taken by value, so the caller's own keeps its order and its cards.
PlayerList FilterAndSort(PlayerList cards, InvenFilter filter, int sort) {
    std::erase_if(cards, [&](auto& card) { return !PassesFilter(*card, filter); });
    SortByValue(cards, [&](const PlayerBase& card) { return SortValue(card, filter, sort); });
    return cards;
}

int GetGraphStat(GraphType type, const PlayerBase& card, bool isBatter) {
    // GraphType's numbers serve as sort numbers, so they must follow the order of the sorts.
    return SortValue(card, AnyOfSide(isBatter), +type);
}

std::string GetGraphTypeName(GraphType type, bool isBatter) {
    if (type == GraphType::Overall) return Manage::Utility::GetString(Texts::overallGraph);
    return SortName(AnyOfSide(isBatter), +type);
}
}  // namespace LineupUI
