#include "engine/core/Chance.h"
#include "foundation/tables/TableRegister.h"
#include "match/rules/tables/AILevelTables.h"
#include "match/rules/tables/AISituationTables.h"
#include "match/rules/tables/CorrectionScoreConfirmTBL.h"
#include "match/rules/tables/CorrectionStatValueTBL.h"
#include "match/rules/tables/CorrectionTables.h"
#include "match/rules/tables/GameDelayPolicyTBL.h"
#include "match/rules/tables/OverStatValueTBL.h"
#include "match/rules/tables/PitchingTables.h"

TABLE(OverStatValueTBL)
TABLE(CorrectionStatValueTBL)
TABLE(CorrectionScoreConfirmTBL)
TABLE(CorrectionStatVSTBL)
TABLE(CorrectionScoreBallanceTBL)
TABLE(AIBatterPlayTBL)
TABLE(AIPitcherPlayTBL)
TABLE(AIRunnerTBL)
TABLE(AISituationTBL)
TABLE(AIBuntConditionTBL)
TABLE(AIRunnerConditionTBL)
TABLE(AutoDefenseFormationTBL)
TABLE(GameDelayPolicyTBL)
TABLE(PitchingReleaseZoneTBL)
TABLE(PatternHitTBL)

Row<CorrectionScoreBallanceData> CorrectionScoreBallanceTBL::GetData(int gap, Type target) {
    return FirstThat([&](auto& row) { return row.scoreDiff <= gap && row.target == +target; });
}

bool AISituationData::FitsCounts(const AISituation& now) const {
    auto fits = [](int wanted, int value) { return wanted == any || wanted == value; };
    return fits(outCount, now.outCount) && fits(strikeCount, now.strikeCount) && fits(ballCount, now.ballCount) &&
           fits(scoreType, +now.scoreType);
}

Row<AISituationData> AISituationTBL::GetData(const AISituation& now) {
    return FirstThat([&](const Data& row) {
        const bool isForAnyLead = row.scoreUnitMin == row.any && row.scoreUnitMax == row.any;
        return row.runnerState == now.runnerState && row.FitsCounts(now) && (isForAnyLead || row.FitsLead(now.lead));
    });
}

Row<AIBuntConditionData> AIBuntConditionTBL::GetData(float contact, float power, float speed, int inning,
                                                     int situationID) {
    return FirstThat([&](const Data& row) {
        return row.situationID == situationID && contact >= row.contactMin && contact <= row.contactMax &&
               power <= row.powerMax && speed > row.speedMin && inning <= row.inning;
    });
}

Row<AIRunnerConditionData> AIRunnerConditionTBL::GetData(int runnerBase, int speed, StealChance chance,
                                                         int situationID) {
    return FirstThat([&](const Data& row) {
        return row.situationID == situationID && row.runnerBase == runnerBase && speed >= row.runnerSpeedMin &&
               speed <= row.runnerSpeedMax && (row.stealChance == +chance || row.stealChance == +StealChance::Any);
    });
}

int GameDelayPolicyTBL::GetLimit(GameDelayPolicyType type) {
    int limit = 0;
    for (auto& row : GetDatas())
        if (row.type == type) limit = row.limit;
    return limit;
}

Row<GameDelayPolicyData> GameDelayPolicyTBL::GetData(GameDelayPolicyType type, int count) {
    return FirstThat([&](auto& row) { return row.type == type && row.PopupNoticeCount == count; });
}

PitchingReleaseZoneRange PitchingReleaseZoneData::GetRange(Match::PitchRelease release) const {
    if (+release < 1 || +release > int(widths.size())) return {};
    PitchingReleaseZoneRange range{+release};
    for (float width : std::span(widths).first(size_t(release)))
        range.min = std::exchange(range.max, range.max + width * 0.01f);
    return range;
}

Match::PitchRelease PitchingReleaseZoneData::GetPitchRelease(float value) const {
    for (int id = 1; id <= int(widths.size()); ++id)
        if (auto range = GetRange(Match::PitchRelease(id)); value >= range.min && value < range.max)
            return Match::PitchRelease(id);
    return Match::PitchRelease::Missing;
}

PatternHitData PatternHitTBL::GetRandomData(ForcedType type) {
    auto rows = GetDatas(+type);
    return rows.empty() ? PatternHitData{+type} : rows[size_t(Match::Chance::rules().Int(0, int(rows.size())))];
}
