#include "modes/championship/custom/match/ChampionshipCustomMatchStartSceneUI.h"

#include "match/results/MatchStartUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(ChampionshipCustomMatchStartSceneUI)

void ChampionshipCustomMatchStartSceneUI::Init() { matchStartUI = MatchStartUI::Load(&object()); }

void ChampionshipCustomMatchStartSceneUI::Apply(const Match::DataManager& match, Action<> onMatchStart) {
    matchStartUI->Apply(match, std::move(onMatchStart));
}
