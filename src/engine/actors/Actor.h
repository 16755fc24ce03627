#pragma once
#include <memory>

#include "engine/actors/ActorAnimation.h"
#include "engine/actors/ActorAttribute.h"
#include "engine/actors/ActorObject.h"
#include "engine/field/Utility.h"

namespace Tavo::Mechanism {
class ActorGraphic;
class DPlayer;
class RunnerAI;
struct ActorEntry;

// One person on the field. He keeps his actor for the whole match, whatever role he takes.
class Actor {
public:
    Actor();
    ~Actor();

    // In a statistical game he has no body, and so neither of these.
    std::unique_ptr<ActorObject> model;
    std::unique_ptr<ActorAnimation> actorAnim;
    ActorGraphic* actorGraphic = nullptr;  // none where nothing is drawn
    std::unique_ptr<RunnerAI> aiRunner;    // once he has batted or run
    std::unique_ptr<DPlayer> dPlayer;      // once he has fielded
    ActorAttribute actorAttrib;

    E_PLAYER_POSITION playerRole = ePP_NONE;
    int pitcherHand = -1;  // a PlayerPitcherHand
    int playerUniqueTID = 0, cardTID = 0, uniformTID = 0;
    bool isLeftHand = false, isHomeTeam = false;
    bool HelmetDrop = false;  // he loses one cap or helmet a play at most

    Animator* animator() const { return actorAnim ? actorAnim->animator() : nullptr; }
    bool isActive() const { return model && model->gameObject && model->gameObject->Active(); }
    bool isBatter() const { return playerRole == ePP_BATTER; }
    bool isPitcher() const { return playerRole == ePP_P; }
    bool isCatcher() const { return playerRole == ePP_C; }
    bool isRunner() const { return Utility::IsRunner(playerRole); }
    bool isDefender() const { return Utility::IsDefenser(playerRole); }
    bool isInfielder() const { return Utility::IsInFielder(playerRole); }
    bool isCoach() const { return Utility::IsCoach(playerRole); }
    bool isJudge() const { return Utility::IsJudge(playerRole); }

    void SetPlayerDefault(const ActorEntry& entry);  // all of it but the role and the setter
    void SetDefenseAI();
    void SetRunnerAI();
    void Remove();

    void Update();  // a fixed step of his animator
    void Reset();   // for the next play
    void SetActive(bool active);
    void Pause();
    void UnPause();

    void ReActiveCapAndHelmet();
    void SwitchPartsRole();
    void SwitchBatter2RunnerParts();
    void ExceptActiveParts_Camera(bool active);
};
}  // namespace Tavo::Mechanism
