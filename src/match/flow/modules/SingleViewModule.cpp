#include "match/flow/modules/SingleViewModule.h"

#include "facts/match/FlowTables.h"
#include "match/flow/GameModule.h"
#include "match/flow/modules/MatchParts.h"
#include "match/rules/FirstGame.h"
#include "match/rules/tables/FirstGameTBL.h"

namespace Match {
PLAY_MODULE(SingleView)

void SingleViewModule::Initialize(GameManager& gm) {
    SinglePlayModule::Initialize(gm);
    HandOverToComputer();
    GameKeeper::OnSend_INGAME_PLAYTYPE(gm.playType());
}

// A newcomer sees how his first game ends: the pitches briskly, the plays as they are.
float SingleViewModule::CalcTimeScale(GameStateType state) const {
    using enum GameStateType;
    const float usual = SpeedOf(GameSpeedType::AutoPlay_Speed, state);
    if (!FirstGame::isOn()) return usual;
    if (gameMgr->gameModule->nextModuleType == PlayModuleType::SingleSimulation)  // he has skipped it
        return FirstGameTBL::GetData(FirstGameData::SKIPPING_SPEED);
    const bool isPitch = (state >= Ready2Hit && state <= Throw) || state == ThrowEnd || state == TurnEnd;
    return isPitch ? usual * FirstGameTBL::GetData(FirstGameData::WATCHING_SPEED) : usual;
}

// There was no view from the air, during which the home team takes the field.
void SingleViewModule::OnEnterMatchInfo() {
    GameRecorder::OnGameStart();
    PrepareFirstPitch();
    SinglePlayModule::OnEnterMatchInfo();
}

void SingleViewModule::OnEnterReady2Hit() {
    SinglePlayModule::OnEnterReady2Hit();
    if (gameCamera().curViewCamera != CameraType::Max) gameCamera().ActiveViewCamera();
}

void SingleViewModule::OnUpdateReady2Hit() {
    gameAct().pitching.OnPitchInfo();
    MoveOn(GameStateType::ThrowWait);
}
}  // namespace Match
