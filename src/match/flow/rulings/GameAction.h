#pragma once
#include "engine/core/CallBackManager.h"

namespace Match {
class GameManager;

// Hears the ball game: its reports go to the umpire of the match, its wishes to the camera and the batter's bat.
class GameAction : public Engine::CallBackManager::Action {
public:
    explicit GameAction(GameManager& gameMgr) : gameMgr(gameMgr) {}

    void OnJudgeReport(Engine::AI_REPORT report, E_PLAYER_POSITION position, MBaseType targetBase) override;
    void OnSetCamTarget(Ref<SceneObject> target) override;
    void OnActiveCamera(Engine::MCameraType type) override;
    void SetupThrowToInfieldCam(float time) override;
    void Bat_To_OtherHand() override { PutBatInHand(false); }
    void Bat_To_MainHand() override { PutBatInHand(true); }

private:
    void PutBatInHand(bool isMainHand);

    GameManager& gameMgr;
};

// Passes its sounds on, where the match has any.
class SoundPlay_FromMechanism : public Engine::CallBackManager::SoundPlayAction {
public:
    explicit SoundPlay_FromMechanism(GameManager& gameMgr) : gameMgr(gameMgr) {}

    void PlayCommentary(Engine::Mechanism_Commentary type) override;
    void PlayEffectSound(Engine::Mechanism_Effect_Sound type) override;

private:
    GameManager& gameMgr;
};
}  // namespace Match
