#include "match/flow/modules/SingleViewModule.h"

#include "facts/match/FlowTables.h"
#include "match/flow/modules/MatchParts.h"

namespace Match {
PLAY_MODULE(SingleView)

void SingleViewModule::Initialize(GameManager& gm) {
    SinglePlayModule::Initialize(gm);
    HandOverToComputer();
    GameKeeper::OnSend_INGAME_PLAYTYPE(gm.playType());
}

float SingleViewModule::CalcTimeScale(GameStateType state) const {
    return SpeedOf(GameSpeedType::AutoPlay_Speed, state);
}

// There was no view from the air, during which the home team takes the field.
void SingleViewModule::OnEnterMatchInfo() {
    GameRecorder::OnGameStart();
    PrepareFirstPitch();
    SinglePlayModule::OnEnterMatchInfo();
}

void SingleViewModule::OnEnterReady2Hit() {
    SinglePlayModule::OnEnterReady2Hit();
    if (gameCamera().chosen.view != CameraType::Max) gameCamera().ActiveViewCamera();
}

void SingleViewModule::OnUpdateReady2Hit() {
    gameAct().pitching.OnPitchInfo();
    MoveOn(GameStateType::ThrowWait);
}
}  // namespace Match
