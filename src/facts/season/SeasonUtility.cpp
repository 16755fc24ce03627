#include "facts/season/SeasonUtility.h"

#include "cards/Roster.h"
#include "cards/records/RecordUtility.h"
#include "cards/tables/TeamDivisionTBL.h"
#include "cards/utility/TextUtility.h"
#include "facts/club/LineupRules.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/DataManager.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/events/AllStarFactory.h"
#include "foundation/app/DataCenter.h"
#include "texts/LobbyPanels.h"

namespace MyClub::Utility {
namespace {
Match::xTeamLoadInfo& LoadInfoOf(Match::DataManager& matchMgr, FieldType side) {
    if (!matchMgr.gameLoader) {
        matchMgr.gameLoader = MakeShared<Match::GameLoader>();
        matchMgr.gameLoader->playType = matchMgr.playType;
        matchMgr.gameLoader->playTypeBegin = matchMgr.playTypeBegin;
    }
    return side == FieldType::Away ? matchMgr.gameLoader->awayTeamInfo : matchMgr.gameLoader->homeTeamInfo;
}
}  // namespace

SeasonManager& seasonMgr() { return *DataCenter::Inst::myClubSeasonMgr; }
Season::ScheduleManager& scheduleMgr() { return seasonMgr().scheduleMgr; }

std::string GetSeriesName(int seriesType) {
    using enum Season::SeriesType;
    auto stringOf = [](Season::SeriesType type) {
        switch (type) {
            case PennantRace:
            case PennantResult: return Texts::regularSeason;
            case PostSeason_C: return Texts::wildCard;
            case PostSeason_B: return Texts::firstRound;
            case PostSeason_A: return Texts::playoff;
            case PostSeason_S: return Texts::seriesFinal;
            case SeriesResult: return Texts::finalSeries;
            default: return 0;
        }
    };
    int stringID = stringOf(Season::SeriesType(seriesType));
    return stringID ? Manage::Utility::GetString(stringID) : "";
}

// The ace opens every season and every series.
int NextStarter() {
    using enum Season::SeriesType;
    auto isUnderWay = [](auto stage) { return stage != None && stage != PennantResult && stage < SeriesResult; };
    auto& league = scheduleMgr();
    if (auto team = league.userTeam()) return isUnderWay(league.seriesType()) ? team->starter : 0;
    auto& brief = DataCenter::Inst::myClubMgr->briefSeasonInfo;
    const bool isKnown = isUnderWay(Season::SeriesType(brief.seriesType));
    return isKnown ? std::max(brief.leagueRound - 1, 0) % LineupRules::rotation : 0;
}

int GetAllStarTeamTID(int teamTID) { return TeamDivisionTBL::GetAllStarTeamTID(teamTID); }

Match::PlayModuleType GetModuleType(Match::PlayType playType) {
    using enum Match::PlayModuleType;
    switch (playType) {
        case Match::PlayType::Play: return SinglePlay;
        case Match::PlayType::Quick: return None;
        case Match::PlayType::Simulation: return SingleSimulation;
        default: return SingleView;
    }
}

void BuildUserStreakRecords(Match::DataManager& matchMgr) {
    auto team = scheduleMgr().userTeam();
    auto side = matchMgr.userTeamInfo();
    if (!scheduleMgr().scheduleInfo.isPennantRace() || !team || !side) return;
    std::vector<Match::xStreakRecord> streaks;
    for (auto& card : side->players) {
        auto record = card ? team->recordInfo.FindStreakRecord(card->cardUID, 0) : nullptr;
        for (int kind = 0; record && kind < +StreakRecord::Type::RecordMax; ++kind)
            if (uint16_t ongoing = record->record[size_t(kind)].ongoing)
                streaks.push_back({record->cardTID, kind, {ongoing}});
    }
    if (!streaks.empty()) LoadInfoOf(matchMgr, side->fieldType).streakRecords = std::move(streaks);
}

void BuildSeasonPlayerRecords(Match::DataManager& matchMgr, FieldType fieldType) {
    auto side = matchMgr.teamMgr.GetTeam(fieldType);
    if (!side) return;
    const Season::TeamManager& teams = scheduleMgr().teamMgr;
    auto& records = LoadInfoOf(matchMgr, fieldType).seasonRecords = {};
    auto add = [&](int teamTID, int cardUID, int cardTID) {
        auto team = teams.FindTeam(teamTID);
        if (!team) return;
        if (auto batter = team->seasonRecords().FindBatterRecord(cardUID, cardTID)) records.push_back(batter);
        if (auto pitcher = team->seasonRecords().FindPitcherRecord(cardUID, cardTID)) records.push_back(pitcher);
    };
    if (matchMgr.setInfo.isAllStar) {  // new cards, each with the season of his club
        if (auto stars = Season::AllStarFactory::BuildTeam(teams, side->teamTID))
            for (auto& star : stars->players) add(star.teamTID, 0, star.cardTID);
        return;
    }
    for (auto& card : side->players)
        if (card) add(side->teamTID, card->cardUID, 0);
}

std::vector<SeasonPlayerRecord> GatherPlayerRecordList(RecordType recType, bool isRequire) {
    std::vector<SeasonPlayerRecord> list;
    std::vector<Shared<IRecord>> records;
    for (auto& team : scheduleMgr().teamMgr.teams) {
        recType == RecordType::Batter ? team->recordInfo.GatherBatterLineupRecord(records)
                                      : team->recordInfo.GatherPitcherLineupRecord(records);
        for (auto& record : records)
            if (auto card = team->teamRoster->FindCard(record->uniqueID);
                card && (!isRequire || Manage::Record::Utility::IsRegulation(*record, team->rankInfo->gameCount())))
                list.push_back({team->teamTID, card, record});
    }
    return list;
}
}  // namespace MyClub::Utility
