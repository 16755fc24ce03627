#include "match/results/earned/MatchResultChampPreliminaryUI.h"

#include "facts/championship/ChampionshipManager.h"
#include "facts/match/DataManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(MatchResultChampPreliminaryUI)

void MatchResultChampPreliminaryUI::Apply(const Match::DataManager& match) {
    constexpr int points = 991230, record = 991243;
    using enum Match::GameReward::Type;
    auto& user = *ChampionshipManager::Inst().userInfo;
    UIUtil::SetText(label_Point, points, match.gameReward.GetReward(ChampPreliminaryPoint_Remain));
    UIUtil::SetText(label_AddPoint, points, match.gameReward.GetReward(ChampPreliminaryPoint_Add));
    UIUtil::SetText(label_Record, record, user.gameCount(), user.winCount, user.drawCount, user.loseCount);
}
