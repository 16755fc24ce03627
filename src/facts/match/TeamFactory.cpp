/*
 * Builds the two sides of a match and hands them to its teamMgr. A builder gathers cards from
 * tables, rosters or a lineup, NewTeam makes the TeamInfo from a Side, and BuildPlayers puts the
 * cards in, pitchers first. EnterMatch joins these last steps for most modes; club matches and the
 * derby add their team themselves, because they fill or change its places first. Cards from a
 * lineup or the user's roster are copied on the way, so that a match doesn't alter the originals.
 */
#include "facts/match/TeamFactory.h"

#include "account/UserEmblemListTBL.h"
#include "account/UserInfo.h"
#include "cards/PlayerFactory.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/tables/UniformListTBL.h"
#include "cards/utility/StatUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/RosterFactory.h"
#include "facts/match/TutorialMatchTables.h"
#include "facts/quickmatch/QuickMatchTeamTables.h"
#include "facts/season/events/AllStarTeam.h"
#include "facts/season/schedule/SeasonCalendarRules.h"
#include "foundation/app/DataCenter.h"

namespace {
constexpr size_t maxPlayers = 25;

// Of cards that are somebody's: a match changes its own.
PlayerList CopiesForMatch(const PlayerList& lineup) {
    PlayerList copies;
    for (auto& card : lineup) {
        // A new card with the same data, filled by CopyTo; condition and fatigue are then set
        // separately.
        auto& copy = copies.emplace_back(MakeShared<PlayerBase>(card->cardTID(), card->playerData()));
        card->CopyTo(*copy);
        copy->SetCondition(card->conditionState());
        copy->fatigue = card->fatigue;
    }
    return copies;
}

// Without a designated hitter, the pitcher who begins bats in his place.
void LetPitcherBat(Match::TeamInfo& team, const PlayerBase& hitter) {
    // With starter 2 and a hitter at batterIndex 4, the pitcher whose pitcherIndex is 2 bats at 4,
    // in the hitter's condition. When no pitcher has that index, the team stays as it is. The
    // search reads each card without a null check, so it has to run before the list is padded.
    auto pitcher = std::ranges::find(team.players, team.starter, [](auto& card) { return card->pitcherIndex; });
    if (pitcher == team.players.end()) return;
    (*pitcher)->batterPosition = PlayerPosition::DH;
    (*pitcher)->batterIndex = hitter.batterIndex;
    (*pitcher)->SetCondition(hitter.conditionState());
}

// Pitchers first.
void BuildPlayers(const PlayerList& cards, Match::TeamInfo& team) {
    team.players.reserve(maxPlayers);
    // The order of the passes matters: LetPitcherBat looks among the cards already added, so the
    // pitchers have to be in before a batter's place is handled.
    for (bool isBatter : {false, true}) {
        for (auto& card : cards) {
            PlayerPosition position = card->position();
            if (PlayerDefinePositionIdTBL::IsBatter(position) != isBatter) continue;
            // A card without player data isn't added. At DH it marks a lineup without a designated
            // hitter and sends the starter to bat; at other positions it is dropped.
            if (card->playerData()) {
                if (isBatter) card->batterPosition = position;
                team.players.push_back(card);
            } else if (position == PlayerPosition::DH) {
                LetPitcherBat(team, *card);
            }
        }
    }
    // Fills up with empty pointers, or cuts what is over, so the list has 25 places. Code that
    // walks it has to expect empty ones.
    team.players.resize(maxPlayers);
}

// The cards belong to the match from now on.
bool EnterMatch(Match::DataManager& dataMgr, const PlayerList& cards, const TeamFactory::Side& side) {
    auto team = TeamFactory::NewTeam(side);
    // An unknown team or club ends here, before anything is added to the match.
    if (!team) return false;
    BuildPlayers(cards, *team);
    dataMgr.teamMgr.AddTeam(team);
    return true;
}

// The cards of a table, where they stand in it.
template <class Rows, class ConditionOf>
PlayerList BuildLineup(const Rows& rows, ConditionOf conditionOf) {
    PlayerList cards;
    for (auto& row : rows) {
        auto card = PlayerFactory::BuildNewCard(row.cardTID, row.position, row.lineupIndex);
        // A row that gives no card is left out, and the team goes on with the rest.
        if (!card) continue;
        Manage::Utility::SetPlayerBaseCondition(card, conditionOf(row.cardTID));
        cards.push_back(card);
    }
    return cards;
}

// The result is the player himself, standing in the order and the rotation where the other card
// stood.
Shared<PlayerBase> CloneLineupInfo(const PlayerBase& player, const PlayerBase& place) {
    auto clone = player.Clone();
    clone->batterIndex = place.batterIndex;
    clone->batterPosition = place.batterPosition;
    clone->pitcherIndex = place.pitcherIndex;
    clone->pitcherPosition = place.pitcherPosition;
    return clone;
}

// Puts a player into the places that pass: the first, or all. False when there is none.
template <class Test>
bool TakePlace(Match::TeamInfo& team, const PlayerBase& player, bool isOnce, Test test) {
    bool isDone = false;
    for (auto& card : team.players) {
        // Skips the empty places that BuildPlayers pads with. With isOnce, later matches are left
        // alone after the first.
        if (!card || !test(*card) || (isOnce && isDone)) continue;
        // The old card still gives its places to the clone before the pointer is replaced.
        card = CloneLineupInfo(player, *card);
        isDone = true;
    }
    return isDone;
}
}  // namespace

Shared<Match::TeamInfo> TeamFactory::NewTeam(const Side& side) {
    auto team = TeamListTBL::GetData(side.teamTID);
    // A missing team gives an empty club, so one check below covers both lookups.
    auto club = team ? team->teamGroupData() : Row<TeamGroupData>();
    if (!club) return {};
    auto info = MakeShared<Match::TeamInfo>();
    info->myTeam = side.bPlay;
    info->userCode = side.uniqueCode;
    info->userEmblemTID = side.emblemTID;
    info->fieldType = side.fieldType;
    info->teamName = side.name.empty() ? Manage::Utility::GetString(club->teamNameFullNo) : side.name;
    info->teamTID = side.teamTID;
    info->teamGroupTID = team->teamGroupTID;
    info->starter = std::clamp(side.starter, 0, 11);
    // 0 stands for no choice and takes the team's own uniform. If that has no row, the away and
    // home uniforms keep their defaults.
    info->teamUniformTID = side.uniformTID ? side.uniformTID : team->teamUniform;
    if (auto uniform = UniformListTBL::GetData(info->teamUniformTID)) {
        info->awayUniformTID = uniform->awayTID;
        info->homeUniformTID = uniform->homeTID;
    }
    return info;
}

bool TeamFactory::BuildMatchTeam(Match::DataManager& dataMgr, const PlayerList& lineups, const Side& side) {
    return EnterMatch(dataMgr, CopiesForMatch(lineups), side);
}

bool TeamFactory::BuildQuickMatchTeam(Match::DataManager& dataMgr, const Side& side) {
    // Only the last two digits choose the lineup: 1203 reads team 3. NewTeam still gets the full
    // number from side.
    auto rows = QuickMatchTeamLineupTBL::GetDatas(side.teamTID % 100);
    return !rows.empty() && EnterMatch(dataMgr, BuildLineup(rows, QuickMatchPlayerinfoTBL::GetConditionTID), side);
}

bool TeamFactory::BuildTutorialTeam(Match::DataManager& dataMgr, const Side& side) {
    auto rows = TutorialMatchTeamLineupTBL::GetDatas(side.teamTID);
    return !rows.empty() && EnterMatch(dataMgr, BuildLineup(rows, TutorialMatchPlayerInfoTBL::GetConditionTID), side);
}

bool TeamFactory::BuildMyClubMatchTeam(Match::DataManager& dataMgr, const PlayerList& lineups, const Side& side) {
    auto team = NewTeam(side);
    if (!team) return false;
    // All places exist from the start, so a card keeps the index it has in the lineup. One that
    // isn't in the roster leaves its place empty and doesn't move the others up. Unlike
    // BuildPlayers, this doesn't put pitchers first.
    team->players.resize(maxPlayers);
    for (size_t i = 0; i < std::min(lineups.size(), maxPlayers); ++i)
        if (auto card = DataCenter::Inst::myClubMgr->roster->FindCard(lineups[i]->cardUID))
            team->players[i] = card->MyClubPlayerClone();  // the board tells of his skills and bonuses
    dataMgr.teamMgr.AddTeam(team);
    return true;
}

bool TeamFactory::BuildMyClubSeasonMatchTeam(Match::DataManager& dataMgr, FieldType fieldType,
                                             const MyClub::Season::SeasonCalendar& season, int teamTID, int starter,
                                             bool bPlay) {
    auto rows = season.lineup(teamTID);
    if (rows.empty()) return false;
    PlayerList cards;
    for (auto& row : rows) {
        auto card = PlayerFactory::BuildNewCard(row.cardTID, row.position, row.lineupIndex);
        if (!card) continue;
        RosterFactory::SetSeasonPlayer(card, row, season.level);
        cards.push_back(card);
    }
    // Starts as the computer's side, with the team's number as its code. When the user plays it,
    // his account's code, emblem and name replace those, while starter and team stay.
    Side side{teamTID, fieldType, teamTID, UserEmblemListTBL::GetAITID(), 0, "COM", starter, bPlay};
    if (bPlay) {
        auto& user = UserInfo::Inst();
        side.uniqueCode = user.account.accountID;
        side.emblemTID = user.emblemTID();
        side.name = user.account.accountName;
    }
    return EnterMatch(dataMgr, cards, side);
}

bool TeamFactory::BuildMyClubSeasonAllStarTeam(Match::DataManager& dataMgr, FieldType fieldType,
                                               const Roster& userRoster, const MyClub::Season::AllStarTeam& team,
                                               bool bPlay) {
    PlayerList lineups;
    for (auto& star : team.players) {
        auto own = star.cardUID > 0 ? userRoster.FindCard(star.cardUID) : Shared<PlayerBase>();
        // A star with a cardUID comes from the user's roster and is cloned, so the changes below
        // don't reach his card. If the roster lacks it, card 0 is asked for and the star's cardTID
        // isn't used. Stars without a cardUID are built from cardTID.
        auto card = own ? own->Clone() : PlayerFactory::BuildNewCard(star.cardUID > 0 ? 0 : star.cardTID);
        if (!card) continue;
        card->SetCondition(ConditionState::Normal);
        bool isPitcher = PlayerDefinePositionIdTBL::IsPitcher(star.position);
        // A clone brings along the places of the user's lineup, so all four fields are set again.
        // A star is either a pitcher or a batter here, and the other role is cleared to Max and
        // -1.
        card->pitcherPosition = isPitcher ? star.position : PlayerPosition::Max;
        card->pitcherIndex = isPitcher ? star.lineup : -1;
        card->batterPosition = isPitcher ? PlayerPosition::Max : star.position;
        card->batterIndex = isPitcher ? -1 : star.lineup;
        lineups.push_back(card);
    }
    // The empty name below makes NewTeam take the club's full name, and the zero uniform the
    // team's own.
    int code = bPlay ? UserInfo::Inst().account.accountID : team.teamID;
    return BuildMatchTeam(dataMgr, lineups, {code, fieldType, team.teamID, 0, 0, "", 0, bPlay});
}

bool TeamFactory::BuildMyClubSeasonHRDerby(Match::DataManager& dataMgr, FieldType fieldType, int teamTID,
                                           const Roster& userRoster, const Shared<PlayerBase>& player, bool bPlay,
                                           int pitcherID) {
    // The two codes tell the sides apart even when both use the same teamTID.
    int code = fieldType == FieldType::Away ? 101 : 102;
    auto team = NewTeam({code, fieldType, teamTID, 0, 0, "", 0, bPlay});
    if (!team || !player) return false;
    // Copies, since the places are taken over below and the user's roster has to stay as it is.
    BuildPlayers(CopiesForMatch(userRoster.GetMainRosterPlayers()), *team);
    if (auto pitcher = PlayerFactory::BuildNewCard(INT32_MAX, pitcherID))
        TakePlace(*team, *pitcher, true, [](auto& card) { return card.pitcherIndex == 0; });
    // If the player is already on the team, he is put into his own place, so he doesn't appear
    // twice. Otherwise he takes over whoever bats first, at batterIndex 0.
    if (!TakePlace(*team, *player, true, [&](auto& card) { return card.playerTID() == player->playerTID(); }))
        TakePlace(*team, *player, false, [](auto& card) { return card.batterIndex == 0; });
    dataMgr.teamMgr.AddTeam(team);
    return true;
}

PlayerPosition TeamFactory::GetPitcherPositionByLineup(int index) {
    // 0 to 4 start, 5 to 9 relieve and 10 onwards close; 4 gives SP, 5 gives RP.
    return index < 5 ? PlayerPosition::SP : index < 10 ? PlayerPosition::RP : PlayerPosition::CP;
}
