/*
 * Shows the finished bracket on a board and passes three buttons on to the scene, each after its
 * sound. The board is loaded in Init.
 */
#include "modes/championship/official/room/ChampionshipOfficialResultSceneUI.h"

#include "modes/championship/bracket/ChampionshipScheduleUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"

COMPONENT(ChampionshipOfficialResultSceneUI)

void ChampionshipOfficialResultSceneUI::Init() { uiSchedule = ChampionshipScheduleUI::Load(go_Board); }

// Needs Init to have run, since uiSchedule is loaded there.
void ChampionshipOfficialResultSceneUI::Apply(const Championship::ChampionshipData& data) { uiSchedule->Apply(data); }

void ChampionshipOfficialResultSceneUI::OnClickHelpButton() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onOpenHelpPopup();
}
void ChampionshipOfficialResultSceneUI::OnClickRewardConfirmButton() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onOpenRewardConfirmPopup();
}
void ChampionshipOfficialResultSceneUI::OnClickReward() {
    // The reward itself is left to the scene, which sets onReward.
    AppSound::PlayUISound(UIEffectSound::Ok);
    onReward();
}
