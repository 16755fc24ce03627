/*
 * Fills rosters from the lineup rows of quick match, select and season teams. Each builder fetches
 * its rows, gives up when there are none, and puts one card per row into the lineup through
 * BuildToLineup. What follows differs by mode: quick match cards get a condition and team decks,
 * select team cards only their club info, and season cards go through SetSeasonPlayer.
 */
#include "facts/match/RosterFactory.h"

#include "cards/club/MyClubInfo.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/utility/StatUtility.h"
#include "facts/club/MyClubCreateTeamLineupTBL.h"
#include "facts/quickmatch/QuickMatchTeamTables.h"
#include "facts/season/schedule/SeasonCalendarRules.h"
#include "facts/season/tables/SeasonPlayerTrainingTBL.h"

using Manage::Utility::SetPlayerBaseCondition;

bool RosterFactory::BuildRoster_QuickMatch(Shared<Roster>& roster, int teamListTID, int quickTeamTID) {
    if (!roster) roster = MakeShared<Roster>();
    auto rows = QuickMatchTeamLineupTBL::GetDatas(quickTeamTID);
    // Comes before Cleanup, so an unknown team leaves the old contents alone. A card that fails
    // later leaves the roster empty, not half filled.
    if (rows.empty()) return false;
    auto decks = QuickMatchTeamDeckTBL::GetData(teamListTID);
    roster->Cleanup();
    for (auto& row : rows) {
        auto card = roster->BuildToLineup(row.cardTID, row.cardTID, row.lineupIndex, row.position);
        if (!card) {
            roster->Cleanup();
            return false;
        }
        SetPlayerBaseCondition(card, QuickMatchPlayerinfoTBL::GetConditionTID(row.cardTID));
        card->InitTeamDeck();
        // Deck slots count from 1 and the list from 0, so its first entry goes to slot 1. Without
        // a deck row the loop doesn't run.
        for (int i = 0; decks && i < int(decks->teamDeckTIDs.size()); ++i)
            card->SetTeamDeck(i + 1, decks->teamDeckTIDs[size_t(i)]);
    }
    return true;
}

Shared<Roster> RosterFactory::BuildRoster_MyClubSelectTeamByGroupTID(int teamGroupTID) {
    auto team = TeamListTBL::GetDataByTeamGroupTID(teamGroupTID);
    // A group without a team is looked up as team 0.
    return BuildRoster_MyClubSelectTeam(team ? team->teamTID : 0);
}

Shared<Roster> RosterFactory::BuildRoster_MyClubSelectTeam(int teamTID) {
    auto rows = MyClubCreateTeamLineupTBL::GetDatas(teamTID);
    if (rows.empty()) return {};
    auto roster = MakeShared<Roster>();
    for (auto& row : rows)
        if (auto card = roster->BuildToLineup(row.cardTID, row.cardTID, row.lineupIndex, row.position))
            card->MyClubInfoInit();
    return roster;
}

Shared<Roster> RosterFactory::BuildRoster_MyClubSeasonAITeam(const MyClub::Season::SeasonCalendar& season,
                                                             int teamTID) {
    auto rows = season.lineup(teamTID);
    if (rows.empty()) return {};
    auto roster = MakeShared<Roster>();
    for (auto& row : rows) {
        auto card = roster->BuildToLineup(row.cardTID, row.cardTID, row.lineupIndex, row.position);
        // One missing card gives up the whole team; the roster built so far is dropped with its
        // pointer.
        if (!card) return {};
        SetSeasonPlayer(card, row, season.level);
    }
    return roster;
}

void RosterFactory::SetSeasonPlayer(const Shared<PlayerBase>& card, const SeasonLineupData& row, int seasonLevel) {
    SetPlayerBaseCondition(card, row.conditionTID);
    // Has to come before myClubInfo is used below. The attributes are then all built before
    // GetStat is asked for what they add.
    card->MyClubInfoInit();
    auto& attribute = card->myClubInfo->attribute;
    for (int i = 0; i < int(row.attributeTIDs.size()); ++i) attribute.Build(i, row.attributeTIDs[size_t(i)]);
    card->MyClubAddStat(MyClub::PlayerStatus::Attribute, attribute.GetStat());

    auto training = SeasonPlayerTrainingTBL::GetTraining(seasonLevel, card->isPitcher());
    // Without a training row for this level and role, the card keeps its condition and attributes
    // alone.
    if (!training) return;
    card->myClubInfo->training.SetCount(training->trainingCount);
    StatUnit& trained = *card->myClubTrainingStatus();
    // Replaces the trained stats instead of adding to them. They are written straight into the
    // unit, so OnRefresh has to follow.
    trained.detailStats = training->addStats;
    trained.OnRefresh();
}
