/*
 * Fetches what a season level needs from the files that its settings row names: the lineup of a
 * computer team, and the training of its batters or pitchers. Both tables hold one file at a time
 * and remember its name, so asking for that file again reads nothing. Lineups also go into a map
 * by file name, which Destroy leaves alone.
 */
#include "facts/season/tables/SeasonLineupTBL.h"
#include "facts/season/tables/SeasonPlayerTrainingTBL.h"
#include "facts/season/tables/SeasonScheduleTBL.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "foundation/tables/TableReader.h"
#include "foundation/tables/TableRegister.h"

TABLE(SeasonSettingDifficultTBL)
TABLE(SeasonLineupTBL)
TABLE(SeasonPlayerTrainingTBL)

namespace {
// By file, what was asked for: its rows stay when the table goes on to another year.
std::map<std::string, RowLists<SeasonLineupData>> knownLineups;
}  // namespace

RowList<SeasonLineupData> SeasonLineupTBL::GetLineupList(int calendar, int level, int teamTID) {
    auto setting = SeasonSettingDifficultTBL::GetData(level);
    if (!setting) return {};
    const int year = SeasonSpecData::firstYear + calendar;
    const bool hasOwn = year > SeasonSpecData::foundingYear;
    // Up to foundingYear the level's plain file serves. After it the year is put behind the name:
    // "L" and 2030 give "L2030".
    const std::string file = hasOwn ? Format("{0}{1}", setting->lineup, year) : setting->lineup;
    auto known = knownLineups.find(file);
    if (known == knownLineups.end()) {
        if (!Inst().LoadLineup(file)) return {};
        known = knownLineups.try_emplace(file).first;
        for (auto& row : GetDatas()) known->second.Add(row.teamTID, row);
    }
    return known->second.Find(teamTID);
}

bool SeasonLineupTBL::LoadLineup(const std::string& file) {
    if (file == fileName) return true;
    TableReader reader;
    if (!reader.Open(file) || !Load(reader)) return false;
    // Set only after a load that worked, so a file that failed is tried again.
    fileName = file;
    return true;
}

void SeasonLineupTBL::Destroy() {
    GroupTable::Destroy();
    // With the old name left, LoadLineup would take the emptied table for a loaded one.
    fileName.clear();
}

Row<SeasonPlayerTrainingData> SeasonPlayerTrainingTBL::GetTraining(int level, bool bPitcher) {
    if (!Inst().LoadTraining(level)) return {};
    auto rows = GetDatas();
    auto found = std::ranges::find(rows, bPitcher, &Data::isPitcher);
    return found == rows.end() ? Row<Data>() : Row<Data>(&*found);
}

bool SeasonPlayerTrainingTBL::LoadTraining(int level) {
    auto setting = SeasonSettingDifficultTBL::GetData(level);
    if (!setting || setting->training == "0") return false;
    if (setting->training == fileName) return true;
    TableReader reader;
    if (!reader.Open(setting->training) || !Load(reader)) return false;
    fileName = setting->training;
    return true;
}

void SeasonPlayerTrainingTBL::Destroy() {
    ListTable::Destroy();
    fileName.clear();
}
