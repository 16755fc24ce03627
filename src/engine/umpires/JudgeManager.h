#pragma once
#include <array>
#include <memory>
#include <optional>

#include "engine/core/EngineTypes.h"

namespace Tavo::Mechanism {
class Judge;
class JudgementFormationManager;
enum class JUDGEMENT_FORMATION_EVENT : int;

// The four umpires. They show the rulings and make none.
class JudgeManager {
public:
    JudgeManager();
    ~JudgeManager();

    void Initialize();  // at every set-up of the defense; the first one brings them onto the field
    Judge* GetJudge(E_PLAYER_POSITION role) const;
    JudgementFormationManager& JUDGE_FORMATION_MANAGER() const { return *formation; }

    void Reset();
    void SetupPosition();
    void OnEnterThrowEnd();
    void OnWildPitch();
    void OnSteal(MBaseType targetBase);
    void OnHold(MBaseType targetBase);
    void OnHit();
    void OnHit_Rewind();
    void OnTurnResult();
    void OnBaseJudgement(MBaseType base, bool isOut);
    void OnInningEnd();
    void FixedUpdate();

    void Pause();
    void UnPause();
    void SetAllActive(bool isOn);

    bool need_Additional_Rotate_Behav = false;  // at the next step they turn to where the throw goes

private:
    void CreateJudge();
    std::optional<JUDGEMENT_FORMATION_EVENT> FairCall() const;
    JUDGEMENT_FORMATION_EVENT FoulCall();
    E_PLAYER_POSITION NearestToCatch() const;
    void SetAdditional_Rotate_Behaviour();

    std::array<std::unique_ptr<Judge>, 4> judges;  // plate, first, second, third
    std::unique_ptr<JudgementFormationManager> formation;
    float hitAngle = 0;                                     // of the first bounce, toward first base
    E_PLAYER_POSITION additionalJudgement_Role = ePP_NONE;  // who called the last fly
};
}  // namespace Tavo::Mechanism
