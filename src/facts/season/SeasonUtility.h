#pragma once
#include <string>
#include <vector>

#include "cards/records/IRecord.h"
#include "facts/match/FieldType.h"
#include "facts/match/PlayModuleType.h"
#include "runtime/object/Shared.h"

class PlayerBase;
class SeasonManager;

namespace Match {
class DataManager;
}

namespace MyClub {
namespace Season {
class ScheduleManager;
}

struct SeasonPlayerRecord {
    int teamTID = 0;
    Shared<PlayerBase> pBase;
    Shared<IRecord> record;
};

namespace Utility {
SeasonManager& seasonMgr();
Season::ScheduleManager& scheduleMgr();

std::string GetSeriesName(int seriesType);  // MyClub::Season::SeriesType
int NextStarter();                          // whose turn of the rotation the club's next game is
int GetAllStarTeamTID(int teamTID);         // the side that its division sends; 0 for an unknown team
Match::PlayModuleType GetModuleType(Match::PlayType playType);

// Before the player's game: his players go on with their streaks, and a side with the figures of its season.
void BuildUserStreakRecords(Match::DataManager& matchMgr);
void BuildSeasonPlayerRecords(Match::DataManager& matchMgr, FieldType fieldType);

// Of all teams, those who are still there; with isRequire only who has played enough.
std::vector<SeasonPlayerRecord> GatherPlayerRecordList(RecordType recType, bool isRequire = true);
}  // namespace Utility
}  // namespace MyClub
