/*
 * Registers the two guide tables and finds lesson steps by scanning rows: a state finds a whole
 * group by its first step, a group and an order find one step.
 */
#include "match/tutorial/GuideTables.h"

#include <set>

#include "foundation/tables/TableRegister.h"

TABLE(MatchTutorialTBL)
TABLE(TutorialGuidStringTBL)

RowList<MatchTutorialData> MatchTutorialTBL::GetDatas(Match::GameStateType state) {
    // The group number comes from an existing row, so steps[0] has a row to read.
    for (const MatchTutorialData& step : GetDatas())
        if (auto steps = GetDatas(step.group); steps[0].gameStateType == +state) return steps;
    return {};
}

const MatchTutorialData* MatchTutorialTBL::GetData(int group, int order) {
    for (const MatchTutorialData& step : GetDatas(group))
        if (step.order == order) return &step;
    return {};
}

int MatchTutorialTBL::groupCount() {
    // A set counts a group once: rows of groups 0, 0 and 1 give 2.
    std::set<int> groups;
    for (const MatchTutorialData& step : GetDatas()) groups.insert(step.group);
    return int(groups.size());
}
