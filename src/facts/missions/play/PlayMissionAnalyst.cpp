#include "facts/missions/play/PlayMissionAnalyst.h"

#include "cards/PlayerBase.h"
#include "cards/Roster.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/LineupData.h"
#include "facts/missions/play/PlayMissionRules.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/schedule/GameLengthRules.h"
#include "foundation/app/DataCenter.h"
#include "runtime/base/Random.h"

namespace PlayMissionAnalyst {
namespace {
using Mission::Play::ContentsType, Mission::Play::MissionDefineType;

// How it has gone so far in one mode.
struct Form {
    int wonInARow = 0, lostInARow = 0;
    BatterRecord batting;
    PitcherRecord pitching;
    const TeamRecord* players = nullptr;
    int starter = 0;  // whose turn it is
    int innings = 9;  // of the next match
    bool isUnderWay = false;
};

Form FormOf(ContentsType contentsType) {
    if (contentsType == ContentsType::MyClubVersusAction) {
        auto& ladder = DataCenter::Inst::myClubMgr->ladders.action.record;
        const TeamRecord& players = ladder.playerSeasonRecord;
        constexpr int shortest = 1;  // nobody knows yet how long it will be
        return {ladder.rowWinCount,
                ladder.rowLoseCount,
                players.GetTeamBatterRecord(),
                players.GetTeamPitcherRecord(),
                &players,
                ladder.gameCount() % MyClub::Season::MaxStarter,
                shortest};
    }
    auto& league = DataCenter::Inst::myClubSeasonMgr->scheduleMgr;
    const auto team = league.userTeam();
    if (!team) return {};
    // No game of the post-season ends or extends the streak of the standings, and the ace opens every series.
    const int streak = league.scheduleInfo.isPennantRace() ? team->rankInfo->winContinue : 0;
    const int starter = league.scheduleInfo.isPennantRaceResult() ? 0 : team->starter;
    auto& records = team->seasonRecords();
    const auto length = MyClub::Season::LengthOfGame(league.level(), league.seriesType(), league.roundNumber());
    return {.wonInARow = streak,
            .lostInARow = -streak,
            .batting = records.totalRecord.batterRecords,
            .pitching = records.totalRecord.pitcherRecords,
            .players = &records,
            .starter = starter,
            .innings = length->innings,
            .isUnderWay = league.scheduleInfo.isMatchPlaying()};
}

int TeamTrigger(const MissionPlayTBLData& row, const Form& form) {
    using enum MissionDefineType;
    constexpr int ofLosses = 1;
    switch (row.trigger()) {
        case GAMEPLAY_RECORD_ROW_RESULT:
            return std::max(row.triggerMissionValue == ofLosses ? form.lostInARow : form.wonInARow, 0);
        case GAMEPLAY_TEAM_ATTACK_STEAL: return form.batting.GetRecord(BatterRecordType::StealSuccess);
        case GAMEPLAY_TEAM_ATTACK_RUN: return form.batting.GetRecord(BatterRecordType::Runs);
        case GAMEPLAY_DEFENSE_STRIKEOUT: return form.pitching.GetRecord(PitcherRecordType::PStrikeOut);
        case GAMEPLAY_TEAM_PITCH_COMPLETE: return form.pitching.GetRecord(PitcherRecordType::CG);
        case GAMEPLAY_TEAM_PITCH_SHUTOUT: return form.pitching.GetRecord(PitcherRecordType::SHO);
        default: return 0;
    }
}

int PlayerTrigger(const MissionPlayTBLData& row, const Form& form, const PlayerBase& card) {
    if (!form.players) return 0;
    if (!card.isPitcher()) {
        auto record = form.players->FindBatterRecord(card.cardUID, 0);
        return record ? CountOf(row.trigger(), *record).value_or(0) : 0;
    }
    auto record = form.players->FindPitcherRecord(card.cardUID, 0);
    const bool asksWins = row.trigger() == MissionDefineType::GAMEPLAY_DEFENSE_WIN;
    return record && asksWins ? record->GetRecord(PitcherRecordType::Win) : 0;
}

bool Qualifies(const MissionPlayTBLData& row, int value) {
    return row.trigger() == MissionDefineType::NoTrigger || value >= row.triggerCount;
}

// In the batting order, or one of the pitchers but for the starters of other days.
bool PlaysToday(const PlayerBase& card, const Form& form) {
    if (!card.IsIncludeToRoster(+RosterType::Lineup)) return false;
    if (!card.isPitcher()) return card.batterIndex < Match::battingOrderCount;
    return card.pitcherIndex >= MyClub::Season::MaxStarter || card.pitcherIndex == form.starter;
}

// Who begins on the mound comes first among the pitchers.
int PlaceToday(const PlayerBase& card, const Form& form) {
    if (!card.isPitcher()) return card.batterIndex;
    return card.pitcherIndex == form.starter ? 0 : card.pitcherIndex;
}

struct Candidate {
    const MissionPlayTBLData* row;
    int order;  // the lowest is chosen
    int count = 0, cardUID = 0;
};

std::vector<const MissionPlayTBLData*> OpenRows(const PlayMission& mission, const Form& form) {
    std::vector<const MissionPlayTBLData*> rows;
    for (auto& row : MissionPlayTBL::GetDatas())
        if (row.contentsType == mission.contentsType && row.missionType == mission.missionType &&
            row.leastInnings <= form.innings && !std::ranges::count(mission.items, row.tID, &PlayMissionItem::TID))
            rows.push_back(&row);
    return rows;
}

std::vector<Candidate> ForPlayers(const PlayMission& mission, const Form& form, size_t firstNew) {
    constexpr int pitches = 1, bats = 2;
    const auto rows = OpenRows(mission, form);
    const auto justChosen = std::span(mission.items).subspan(firstNew);
    std::vector<Candidate> candidates;
    for (auto& card : DataCenter::Inst::myClubMgr->roster->GetMainRosterPlayers()) {
        if (!PlaysToday(*card, form) || std::ranges::count(justChosen, card->cardUID, &PlayMissionItem::targetCardUID))
            continue;
        for (auto* row : rows)
            if (row->positionGroup == (card->isPitcher() ? pitches : bats) &&
                Qualifies(*row, PlayerTrigger(*row, form, *card)))
                candidates.push_back({.row = row, .order = PlaceToday(*card, form), .cardUID = card->cardUID});
    }
    return candidates;
}

void KeepEarliestInning(std::vector<Candidate>& candidates) {
    int earliest = INT32_MAX;
    for (auto& each : candidates) earliest = std::min(earliest, each.row->inning);
    std::erase_if(candidates, [&](auto& each) { return each.row->inning != earliest && each.row->inning != 0; });
}

// A goal that carries its trigger on begins where that stands. Any other would be cleared by what it doesn't count.
std::vector<Candidate> ForTheClub(const PlayMission& mission, const Form& form) {
    std::vector<Candidate> candidates;
    for (auto* row : OpenRows(mission, form))
        if (int value = TeamTrigger(*row, form); Qualifies(*row, value))
            candidates.push_back({row, row->priority, row->goal() == row->trigger() ? value : 0});
    if (mission.missionType == Mission::Play::MissionType::Team) KeepEarliestInning(candidates);
    return candidates;
}
}  // namespace

bool DropOfBenched(PlayMission& mission) {
    const Form form = FormOf(mission.contentsType);
    const bool hasCounted = std::ranges::any_of(mission.items, [](auto& item) { return item.currentCount > 0; });
    if (form.isUnderWay || hasCounted) return false;
    return std::erase_if(mission.items, [&](auto& item) {
               const auto card = item.TargetPb();
               return item.isForPlayer() && (!card || !PlaysToday(*card, form));
           }) > 0;
}

std::optional<PlayMissionItem> Choose(const PlayMission& mission, size_t firstNew) {
    const Form form = FormOf(mission.contentsType);
    auto candidates = mission.missionType == Mission::Play::MissionType::Player ? ForPlayers(mission, form, firstNew)
                                                                                : ForTheClub(mission, form);
    if (candidates.empty()) return {};
    Random::Stream("goals").Shuffle(candidates);
    const Candidate chosen = std::ranges::min(candidates, {}, &Candidate::order);
    return PlayMissionItem(*chosen.row, chosen.count, chosen.cardUID);
}
}  // namespace PlayMissionAnalyst
