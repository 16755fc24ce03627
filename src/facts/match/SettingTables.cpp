/*
 * Finds how long a match is and draws the time of day it is played at. A length in innings and a
 * PlayRuleType are turned into each other through inningsOfRule, whose entries must stay in the
 * order of the enumeration.
 */
#include "facts/match/PlayTypeSettingTBL.h"
#include "facts/match/TimeSettingTBL.h"
#include "foundation/tables/TableRegister.h"
#include "runtime/base/Random.h"

TABLE(PlayTypeSettingTBL)
TABLE(TimeSettingTBL)

static constexpr std::array<int, +PlayRuleType::Max> inningsOfRule{1, 4, 9, 0};

PlayRuleType PlayTypeSettingData::playRuleType() const { return PlayTypeSettingTBL::ConvertPlayType(innings); }

PlayRuleType PlayTypeSettingTBL::ConvertPlayType(int innings) {
    // The place in the array is the rule: 9 is found at 2, Inning9, and 0 at 3, TieBreaking. A 5
    // isn't found and gives the end, 4, which is Max.
    return PlayRuleType(std::ranges::find(inningsOfRule, innings) - inningsOfRule.begin());
}

int PlayTypeSettingTBL::ConvertInning(PlayRuleType playRuleType) {
    return size_t(playRuleType) < inningsOfRule.size() ? inningsOfRule[size_t(playRuleType)] : 0;
}

Row<PlayTypeSettingData> PlayTypeSettingTBL::GetData(PlayRuleType playRuleType) {
    return FirstThat([&](auto& row) { return row.playRuleType() == playRuleType; });
}

Row<PlayTypeSettingData> PlayTypeSettingTBL::GetDataByStartInning(int startInning) {
    return FirstThat([&](auto& row) { return row.startInning == startInning; });
}

Row<TimeSettingData> TimeSettingTBL::GetRadomData() {
    int probMax = 0;
    for (auto& row : GetDatas()) probMax += row.prob;
    int left = probMax > 0 ? Random::Stream("setup").Int(0, probMax) : 0;
    // With weights 20, 30 and 50, a draw of 35 falls to 15 and then to -15, so the second row is
    // taken. Rows of weight 0 can't be the one that crosses zero.
    return FirstThat([&](auto& row) { return (left -= row.prob) < 0; });
}
