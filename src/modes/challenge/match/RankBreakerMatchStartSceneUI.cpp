#include "modes/challenge/match/RankBreakerMatchStartSceneUI.h"

#include "match/results/MatchStartUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(RankBreakerMatchStartSceneUI)

void RankBreakerMatchStartSceneUI::Init() { uiStart = MatchStartUI::Load(&object()); }

void RankBreakerMatchStartSceneUI::Apply(const Match::DataManager& matchDataMgr) {
    uiStart->Apply(matchDataMgr, Bind(this, [this] { onMatchStart(); }));
}
