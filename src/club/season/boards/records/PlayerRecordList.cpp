#include "club/season/boards/records/PlayerRecordList.h"

#include "cards/Roster.h"
#include "cards/records/RecordOrder.h"
#include "cards/records/RecordUtility.h"
#include "facts/season/schedule/ScheduleManager.h"

namespace MyClub::Season {
static bool ComesFirst(UnitEnum::PlayerRecord column, const IRecord& a, const IRecord& b) {
    if (Manage::Record::Utility::IsBatterRecord(column))
        return RecordOrder::CompareBy(column, static_cast<const BatterRecord&>(a), static_cast<const BatterRecord&>(b));
    return RecordOrder::CompareBy(column, static_cast<const PitcherRecord&>(a), static_cast<const PitcherRecord&>(b));
}

PlayerRecordList::PlayerRecordList(RecordType kind)
    : isBatter(kind == RecordType::Batter), sortColumn(isBatter ? Column::B_AVG : Column::P_ERA) {}

PlayerRecordList::PlayerRecordList(const ScheduleManager& league, RecordType kind) : PlayerRecordList(kind) {
    for (auto& team : league.teamMgr.teams)
        Add(team->seasonRecords(), *team->teamRoster, team->teamTID, team->teamTID == league.userTeamTID(),
            team->rankInfo->gameCount());
}

PlayerRecordList::PlayerRecordList(const TeamRecord& team, const Roster& roster, RecordType kind)
    : PlayerRecordList(kind) {
    constexpr int everybodyQualifies = 0;
    Add(team, roster, team.teamTID, true, everybodyQualifies);
    isByRank = true;
}

void PlayerRecordList::Add(const TeamRecord& team, const Roster& roster, int teamTID, bool isOwn, int teamGames) {
    std::vector<Shared<IRecord>> records;
    isBatter ? team.GatherBatterLineupRecord(records) : team.GatherPitcherLineupRecord(records);
    for (auto& record : records)
        if (auto card = roster.FindCard(record->uniqueID))
            entries.push_back(
                {teamTID, isOwn, Manage::Record::Utility::IsRegulation(*record, teamGames), card, record});
}

std::span<const PlayerRecordList::Column> PlayerRecordList::columns() const {
    using enum UnitEnum::PlayerRecord;
    using Columns = std::span<const Column>;
    static constexpr Column batting[] = {B_AVG, B_Game, B_Bat, B_HIT, B_Hit2, B_Hit3, B_Homerun, B_RBI, B_Runs};
    static constexpr Column moreBatting[] = {B_AVG, B_StrikeOut, B_Balls, B_SB, B_Error, B_OBP, B_SLG, B_OPS};
    static constexpr Column pitching[] = {P_ERA, P_Game, P_Win, P_Lose, P_Hold, P_Save, P_Inning, P_PHit, P_PHomerun};
    static constexpr Column morePitching[] = {P_ERA, P_PStrikeOut, P_Balls, P_BallD, P_CG, P_SHO, P_OBA, P_WHIP};
    if (isSecondPage) return isBatter ? Columns(moreBatting) : Columns(morePitching);
    return isBatter ? Columns(batting) : Columns(pitching);
}

void PlayerRecordList::ChangeSort(Column column) {
    isReversed = column == sortColumn && !isReversed;
    sortColumn = column;
}

bool PlayerRecordList::isAscending() const {
    using enum UnitEnum::PlayerRecord;
    constexpr Column lowestFirst[] = {B_StrikeOut, B_Error, P_Lose,  P_PHit, P_PHomerun,
                                      P_PRuns,     P_Balls, P_BallD, P_ERA,  P_Error};
    return bool(std::ranges::count(lowestFirst, sortColumn)) != isReversed;
}

std::vector<PlayerRecordList::Entry> PlayerRecordList::Select(bool isQualifiedOnly) const {
    std::vector<Entry> shown;
    for (auto& entry : entries)
        if ((entry.isQualified || !isQualifiedOnly) && (entry.isOwn || isAllTeams)) shown.push_back(entry);
    if (isByRank) {
        std::ranges::stable_sort(
            shown, [this](const Entry& a, const Entry& b) { return ComesFirst(sortColumn, *a.record, *b.record); });
        if (isReversed) std::ranges::reverse(shown);
        return shown;
    }
    std::ranges::stable_sort(shown, {}, [this, sign = isAscending() ? 1.f : -1.f](const Entry& entry) {
        return sign * Manage::Record::Utility::GetRecordValue(sortColumn, entry.record.get());
    });
    return shown;
}
}  // namespace MyClub::Season
