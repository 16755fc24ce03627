#include "match/results/earned/MatchResultChampPreliminaryUI.h"

#include "facts/championship/ChampionshipManager.h"
#include "facts/match/DataManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "ui/UIUtil.h"

COMPONENT(MatchResultChampPreliminaryUI)

void MatchResultChampPreliminaryUI::Apply(const Match::DataManager& match) {
    using enum Match::GameReward::Type;
    auto& user = *ChampionshipManager::Inst().userInfo;
    UIUtil::SetText(label_Point, Texts::pointsAfterMatch, match.gameReward.GetReward(ChampPreliminaryPoint_Remain));
    UIUtil::SetText(label_AddPoint, Texts::pointsAfterMatch, match.gameReward.GetReward(ChampPreliminaryPoint_Add));
    UIUtil::SetText(label_Record, Texts::playedAndRecord, user.gameCount(), user.winCount, user.drawCount,
                    user.loseCount);
}
