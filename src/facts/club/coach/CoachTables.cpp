#include "facts/club/coach/CoachTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(MyClubHeadCoachKindTBL)
TABLE(MyClubHeadCoachEffectTBL)
TABLE(MyClubHeadCoachStatTBL)
TABLE(MyClubHeadCoachGradeTBL)
TABLE(MyClubHeadCoachCostTBL)
TABLE(MyClubHeadCoachCardResouceTBL)

Row<MyClubHeadCoachEffectData> MyClubHeadCoachEffectTBL::GetData(int headCoachTID, int preferID) {
    for (auto& effect : GetDatas(headCoachTID))
        if (effect.preferID == preferID) return &effect;
    return {};
}

std::string MyClubHeadCoachGradeTBL::GetGradeName(int grade) {
    auto row = GetData(grade);
    return row ? row->gradeName : "";
}

std::string MyClubHeadCoachGradeTBL::GetGradeColor(int grade) {
    auto row = GetData(grade);
    return row ? row->mainColor : "FFFFFF";
}

int MyClubHeadCoachGradeTBL::GetMaxGrade() {
    int best = 0;
    for (auto& row : GetDatas()) best = std::max(best, row.grade);
    return best;
}

std::vector<Row<MyClubHeadCoachCostData>> MyClubHeadCoachCostTBL::GetNextStepDatas(MyClub::RecruitType type, int step,
                                                                                   int grade) {
    std::vector<Row<Data>> rows;
    int lastStep = 0;
    for (auto& row : GetDatas()) {
        if (row.recrruitType != type || (row.grade != grade && row.grade != 0)) continue;
        rows.push_back(&row);
        lastStep = std::max(lastStep, row.recruitStep);
    }
    int nextStep = std::min(step + 1, lastStep);
    std::erase_if(rows, [&](auto& row) { return row->recruitStep != nextStep; });
    return rows;
}

Row<MyClubHeadCoachCostData> MyClubHeadCoachCostTBL::GetNextStepData(MyClub::RecruitType type, int step, int grade) {
    auto rows = GetNextStepDatas(type, step, grade);
    return rows.empty() ? Row<Data>() : rows.front();
}
