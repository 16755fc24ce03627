#include "modes/championship/custom/match/ChampionshipCustomResultSceneUI.h"

#include "modes/championship/bracket/ChampionshipScheduleUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"

COMPONENT(ChampionshipCustomResultSceneUI)

void ChampionshipCustomResultSceneUI::Init() { uiSchedule = ChampionshipScheduleUI::Load(go_Board); }

void ChampionshipCustomResultSceneUI::Apply(const Championship::ChampionshipData& data) { uiSchedule->Apply(data); }

void ChampionshipCustomResultSceneUI::OnClickReward() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onReward();
}
