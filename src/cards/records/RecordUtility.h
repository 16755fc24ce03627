#pragma once
#include <string>

#include "cards/records/GameSituationType.h"
#include "cards/records/IRecord.h"
#include "cards/records/PlayerRecord.h"
#include "runtime/object/Shared.h"

// What records are called, and what stands in them, whatever kind they are. A missing record reads as an empty one.
namespace Manage::Record::Utility {
std::string GetRecordName(UnitEnum::PlayerRecord type);
std::string GetSituationName(Match::GameSituationType type);

bool IsBatterRecord(UnitEnum::PlayerRecord type);
float GetRecordValue(UnitEnum::PlayerRecord type, const IRecord* record);  // 0 for what it doesn't hold
std::string GetRecordValueString(UnitEnum::PlayerRecord type, const IRecord* record);

// He played enough to be ranked by an average.
bool IsRegulation(const IRecord& record, int teamGames);
}  // namespace Manage::Record::Utility
