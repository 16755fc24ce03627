/*
 * Picks the two sides of the all-star game by the points of the season and sets up the match for
 * them. BuildTeam ranks only the teams that belong to one side and fills a Selection step by step:
 * the nine starters, the bench, then the pitchers. A step that can't find enough men gives up the
 * whole side, and without two sides there is no game. Apply picks first and touches the match data
 * only when both sides stand.
 */
#include "facts/season/events/AllStarFactory.h"

#include "cards/Roster.h"
#include "cards/records/RecordUtility.h"
#include "cards/tables/TeamDivisionTBL.h"
#include "cards/utility/TeamUtility.h"
#include "facts/match/DataManager.h"
#include "facts/match/TeamFactory.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/awards/PlayerPosRanking.h"
#include "facts/season/league/SeasonTeam.h"

namespace MyClub::Season {
namespace {
using Position = PlayerPosition;

// A candidate, and the position for which he is one.
struct AllStarMan {
    Position pos;
    // Leads into the lists of the ranking, which has to live until the side is picked.
    const PlayerPoint* point;
    int playerTID;
};
using Men = std::vector<AllStarMan>;

// One side, while it is picked.
struct Selection {
    const PlayerPosRanking& ranking;
    AllStarTeam side;

    // Everybody gets a new card of his design, the player's own men too.
    void Add(const AllStarMan& man, int slot) {
        const IRecord& record = *man.point->record;
        side.players.push_back({0, record.cardTID, man.playerTID, record.teamTID, man.pos, slot});
    }
    // The best there who isn't on the side yet, nor among those.
    std::optional<AllStarMan> Next(Position position, const Men& taken = {}) const {
        for (const PlayerPoint& point : ranking.FindPlayerPosInfo(position)) {
            // Persons are compared, not cards: two cards with the same playerTID are one man and
            // can't both be on a side. The men in taken are checked too, since they have been
            // chosen but not added yet.
            int person = PlayerTBL::GetData(point.record->cardTID)->playerTID;
            if (!std::ranges::count(side.players, person, &AllStarPlayer::playerTID) &&
                !std::ranges::count(taken, person, &AllStarMan::playerTID))
                return AllStarMan{position, &point, person};
        }
        return {};
    }
    Men GetTopBatters() const {
        using enum Position;
        Men men;
        // A person with cards at two positions goes to the one asked for first. A position without
        // a candidate is left out, so the callers check the size.
        for (Position position : {DH, C, FB, SB, TB, SS, LF, CF, RF})
            if (auto man = Next(position, men)) men.push_back(*man);
        return men;
    }
};

void SortBy(UnitEnum::PlayerRecord kind, std::span<AllStarMan> men) {
    std::ranges::stable_sort(men, std::greater(), [kind](const AllStarMan& man) {
        return std::pair(Manage::Record::Utility::GetRecordValue(kind, man.point->record.get()), man.point->point);
    });
}

// The sluggers bat fourth, third and fifth; the others follow by their hits.
bool PickMajorBatters(Selection& picks) {
    constexpr size_t sluggers = 3;
    // Slots count from 0. The man with the most home runs gets slot 3 and so bats fourth, the next
    // two get 2 and 4. The second sort leaves these three alone, and the best of the rest by hits
    // gets slot 0.
    constexpr std::array slots{3, 2, 4, 0, 1, 5, 6, 7, 8};
    Men men = picks.GetTopBatters();
    if (men.size() != slots.size()) return false;
    SortBy(UnitEnum::PlayerRecord::B_Homerun, men);
    SortBy(UnitEnum::PlayerRecord::B_HIT, std::span(men).subspan(sluggers));
    for (size_t i = 0; i < men.size(); ++i) picks.Add(men[i], slots[i]);
    return true;
}

bool PickMinorBatters(Selection& picks) {
    using enum Position;
    // Five men for the bench: one C, two from FB to SS, two from LF to RF. The ranges rely on the
    // order of the positions in the enum.
    constexpr std::pair<Position, Position> wanted[] = {{C, C}, {FB, SS}, {FB, SS}, {LF, RF}, {LF, RF}};
    Men men = picks.GetTopBatters();
    // The starters are on the side already, so these are the next best. At least six are needed;
    // five are taken out below, so the list never runs empty.
    if (men.size() <= std::size(wanted)) return false;
    SortBy(UnitEnum::PlayerRecord::B_Homerun, men);
    for (int slot = 9; auto range : wanted) {
        auto man =
            std::ranges::find_if(men, [=](auto& each) { return each.pos >= range.first && each.pos <= range.second; });
        // Nobody left in the range: the one with the most home runs among the rest comes instead.
        if (man == men.end()) man = men.begin();
        // He must be added before he is erased, as the iterator is no good afterwards.
        picks.Add(*man, slot++);
        men.erase(man);
    }
    return true;
}

// Each man is added before the next is looked for, which keeps Next from finding him again.
bool PickPitcher(Selection& picks, Position role, int firstSlot, int count) {
    for (int slot = firstSlot; slot < firstSlot + count; ++slot) {
        auto man = picks.Next(role);
        if (!man) return false;
        picks.Add(*man, slot);
    }
    return true;
}
}  // namespace

std::optional<AllStarTeam> AllStarFactory::BuildTeam(const TeamManager& teamMgr, int sideTID) {
    // A copy is thinned out, so the league keeps all its teams.
    auto pool = teamMgr.teams;
    std::erase_if(pool, [=](auto& team) { return Utility::GetAllStarTeamTID(team->teamTID) != sideTID; });
    PlayerPosRanking ranking(pool);
    Selection picks{ranking, {sideTID}};
    // Pitchers have slots of their own: SP 0 to 4, RP 5 to 9, CP 10. The first step that fails
    // ends the chain.
    if (!PickMajorBatters(picks) || !PickMinorBatters(picks) || !PickPitcher(picks, Position::CP, 10, 1) ||
        !PickPitcher(picks, Position::SP, 0, 5) || !PickPitcher(picks, Position::RP, 5, 5))
        return {};
    // Batters have slots 0 to 13 and pitchers 0 to 10, so the slot alone would mix them; the flag
    // puts the batters first.
    std::ranges::sort(picks.side.players, {}, [](const AllStarPlayer& player) {
        return std::pair(PlayerDefinePositionIdTBL::IsPitcher(player.position), player.lineup);
    });
    return picks.side;
}

std::vector<AllStarTeam> AllStarFactory::BuildTeams(const TeamManager& teamMgr) {
    std::vector<AllStarTeam> teams;
    for (const TeamDivisionData& division : TeamDivisionTBL::GetDatas())
        if (auto side = BuildTeam(teamMgr, division.teamTID)) teams.push_back(*side);
    return teams.size() == 2 ? teams : std::vector<AllStarTeam>();
}

// A false before Destroy leaves the match data as they were; a false from entering a side comes
// after they have been reset. The second side is at home, and its stadium is used.
bool AllStarFactory::Apply(const TeamManager& teamMgr, Match::DataManager& dataMgr, int gameNo) {
    auto own = teamMgr.GetUserTeam();
    teams = BuildTeams(teamMgr);
    if (!own || teams.empty()) return false;
    userTeamTID = Utility::GetAllStarTeamTID(own->teamTID);

    dataMgr.Destroy();
    dataMgr.Initialize();
    dataMgr.gameLoader = nullptr;  // nothing of the game before may reach this one
    dataMgr.setInfo.gameNo = gameNo;
    dataMgr.setInfo.stadiumTID = Manage::Utility::GetStadiumTIDFromTeamTID(teams[1].teamID);
    dataMgr.setInfo.isAllStar = true;
    auto enter = [&](FieldType field, const AllStarTeam& side) {
        return TeamFactory::BuildMyClubSeasonAllStarTeam(dataMgr, field, *own->teamRoster, side,
                                                         side.teamID == userTeamTID);
    };
    return enter(FieldType::Away, teams[0]) && enter(FieldType::Home, teams[1]);
}
}  // namespace MyClub::Season
