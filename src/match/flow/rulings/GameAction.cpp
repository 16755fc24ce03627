#include "match/flow/rulings/GameAction.h"

#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/rulings/ActState.h"
#include "match/presentation/PlayerObject.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/sound/GameSound.h"

namespace Match {
void GameAction::OnJudgeReport(Engine::AI_REPORT report, E_PLAYER_POSITION position, MBaseType targetBase) {
    ActState::OnJudgeReport(report, position, targetBase);
}

void GameAction::OnSetCamTarget(Ref<SceneObject> target) { gameMgr.gameCamera().SetTarget(target); }

void GameAction::SetupThrowToInfieldCam(float time) { gameMgr.gameCamera().SetupThrowToInfieldCam(time); }

void GameAction::OnActiveCamera(Engine::MCameraType type) {
    using enum CameraType;
    constexpr std::array shots{HomeRun_base1, HomeRun_base2, HomeRun_base3, HomeRun_Score1};
    if (size_t(type) < shots.size()) gameMgr.gameCamera().ActiveCamera(shots[size_t(type)]);
}

void GameAction::PutBatInHand(bool isMainHand) {
    const Player* batter = gameMgr.attackTeam().curBatter();
    if (batter && batter->playerObject) batter->playerObject->BatActive(batter->isLeftHand == isMainHand);
}

void SoundPlay_FromMechanism::PlayCommentary(Engine::Mechanism_Commentary type) {
    using Said = CommentarySituation;
    constexpr std::array lines{Said::Error,  Said::Hold, Said::DefenderThrow, Said::BallCatchByDefender,
                               Said::Hustle, Said::Hit};
    const auto index = size_t(+type - +Engine::Mechanism_Commentary::Error);
    if (gameMgr.gameSound && index < lines.size()) gameMgr.gameSound->PlayCommentary(lines[index]);
}

void SoundPlay_FromMechanism::PlayEffectSound(Engine::Mechanism_Effect_Sound type) {
    using enum EffectSoundType;
    constexpr std::array sounds{DefenseCatch, CatchMiss, DefenseThrow, RunnerSliding, DefenderSliding};
    const auto index = size_t(+type - +Engine::Mechanism_Effect_Sound::DefenseCatch);
    if (gameMgr.gameSound && index < sounds.size()) gameMgr.gameSound->PlaySound(sounds[index]);
}
}  // namespace Match
