#include "facts/season/tables/SeasonLineupTBL.h"
#include "facts/season/tables/SeasonPlayerTrainingTBL.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "foundation/tables/TableReader.h"
#include "foundation/tables/TableRegister.h"

TABLE(SeasonSettingDifficultTBL)
TABLE(SeasonLineupTBL)
TABLE(SeasonPlayerTrainingTBL)

RowList<SeasonLineupData> SeasonLineupTBL::GetLineupList(int level, int teamTID) {
    return Inst().LoadLineup(level) ? GetDatas(teamTID) : RowList<Data>();
}

bool SeasonLineupTBL::LoadLineup(int level) {
    auto setting = SeasonSettingDifficultTBL::GetData(level);
    if (!setting) return false;
    if (setting->lineup == fileName) return true;
    TableReader reader;
    if (!reader.Open(setting->lineup) || !Load(reader)) return false;
    fileName = setting->lineup;
    return true;
}

void SeasonLineupTBL::Destroy() {
    GroupTable::Destroy();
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
