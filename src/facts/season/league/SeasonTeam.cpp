/*
 * Applies finished games to a team's records and looks up teams and cards for the season. A
 * pennant game changes the ranking and the regular records, while a post-season game goes only to
 * recordInfoPS. TeamManager holds the teams and searches their rosters.
 */
#include "facts/season/league/SeasonTeam.h"

#include "cards/Roster.h"
#include "cards/utility/TeamUtility.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "facts/season/tables/SeasonTeamDeckTBL.h"

namespace MyClub::Season {
void TeamRecordInfo::ApplyGameRecord(const TeamRecord& game, const Roster* roster) {
    // A player's record counts only while the roster has that very card with the same design.
    // Without a roster all are kept.
    auto isKept = [roster](const IRecord& record) {
        if (!roster) return true;
        auto card = roster->FindCard(record.uniqueID);
        return card && card->cardTID() == record.cardTID;
    };
    // The team's total takes the whole game, including what players no longer on the roster did.
    totalRecord.Add(game);
    for (auto& record : game.batterRecords)
        if (isKept(*record)) AddBatterRecord(*record);
    for (auto& record : game.pitcherRecords)
        if (isKept(*record)) AddPitcherRecord(*record);
    // Streaks are copied without that check.
    for (auto& record : game.streakRecords) CopyStreakRecord(*record, false);
}

Team::Team(int teamTID, Shared<Roster> roster, bool isUserTeam, int level)
    : teamTID(teamTID),
      teamGroupTID(Manage::Utility::GetTeamGroupTIDFromTeamTID(teamTID)),
      teamRoster(std::move(roster)),
      isUserTeam(isUserTeam),
      hasPennantRace(SeasonSettingDifficultTBL::HasPennantRace(level)),
      rankInfo(MakeShared<TeamRankInfo>(teamTID, isUserTeam ? 0 : 1)),
      recordInfo(teamTID, isUserTeam),
      recordInfoPS(teamTID, false) {
    // Decks from the table are for computer teams only. Where the table has none for this level
    // and team, the cards stay as they are.
    auto decks = SeasonTeamDeckTBL::GetData(level, teamTID);
    if (isUserTeam || !decks) return;
    teamDeckTIDs = decks->teamDeckTIDs;
    for (auto& card : teamRoster->GetMainRosterPlayers())
        for (int slot = 1; int deck : teamDeckTIDs) card->SetTeamDeck(slot++, deck);
}

void Team::ApplyPennantGame(const TeamRecord& game, int deltaScore) {
    rankInfo->ApplyGameResult(deltaScore);
    recordInfo.ApplyGameRecord(game, ownCards());
    SetStarterFromRankInfo();
    // These two totals are optional and are skipped when absent.
    if (totalRecord) totalRecord->Add(game);
    if (totalResult) totalResult->Result(deltaScore);
}

void Team::ApplyPostSeasonGame(const TeamRecord& game) { recordInfoPS.ApplyGameRecord(game, ownCards()); }

void TeamManager::AddTeam(Shared<Team> team) {
    // Null is ignored, and of two teams with the same teamTID the first stays.
    if (team && !FindTeam(team->teamTID)) teams.push_back(std::move(team));
}

Shared<PlayerBase> TeamManager::FindPlayer(int teamTID, int cardUID) const {
    auto team = FindTeam(teamTID);
    // An unknown team gives null, just as a caller must expect for an unknown card.
    return team ? team->teamRoster->FindCard(cardUID) : nullptr;
}

Shared<Team> TeamManager::FindTeamOfPlayer(int cardUID) const {
    return Find([cardUID](const Team& team) { return bool(team.teamRoster->FindCard(cardUID)); }, true);
}

void TeamManager::ResetStamina() const {
    // Clears both stamina used and fatigue, for each card on the rosters and not just the main
    // players.
    for (auto& team : teams)
        for (auto& card : team->teamRoster->GetPlayers()) card->useStamina = card->fatigue = 0;
}
}  // namespace MyClub::Season
