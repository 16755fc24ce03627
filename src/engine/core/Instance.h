#pragma once
#include <memory>

#include "engine/core/EngineTypes.h"
#include "runtime/base/Error.h"
#include "runtime/base/Math.h"
#include "runtime/object/Ref.h"

class SceneObject;

namespace Tavo::Mechanism {
class Actor;
class AdditionalObjectManager;
class BallManager;
class CallBackManager;
class DefenseManager;
class DPlayer;
class EventManager;
class InfoContainer;
class ISetter;
class JudgeManager;
class OffenseManager;
class Option;
class RunnerAI;

// Who comes onto the field.
struct ActorEntry {
    bool isHomeTeam = false;
    int playerID = 0;           // with his side it names his actor for the whole match
    Ref<SceneObject> goPlayer;  // none in a statistical game
    E_PLAYER_POSITION position = ePP_NONE;
    bool isLeft = false;
    int pitchHand = -1;
    ISetter* animSetter = nullptr;
    int uniformTID = 0, uniqueID = 0, cardTID = 0;
};

// The ball game of the match in progress. It never runs by itself: the match feeds it events and fixed steps.
namespace Instance {
void Initialize();
void Destroy();
bool isAlive();

struct MANAGER {
    Option* option;
    JudgeManager* judgeManager;
    DefenseManager* defenseManager;
    EventManager* eventManager;
    InfoContainer* Info;
    BallManager* ballManager;
    OffenseManager* offenseManager;
    CallBackManager* callBackManager;
    AdditionalObjectManager* additionalObjectManager;
};
inline MANAGER Inst{};

template <class Manager>
Manager& Living(Manager* manager) {
    if (!manager) [[unlikely]]
        ThrowEmpty("manager", "of the ball game");
    return *manager;
}
inline Option& OPTION() { return Living(Inst.option); }
inline JudgeManager& JUDGE_MANAGER() { return Living(Inst.judgeManager); }
inline DefenseManager& DEFENSE_MANAGER() { return Living(Inst.defenseManager); }
inline EventManager& EVENT_MANAGER() { return Living(Inst.eventManager); }
inline InfoContainer& INFO_CONTAINER() { return Living(Inst.Info); }
inline BallManager& BALL_MANAGER() { return Living(Inst.ballManager); }
inline OffenseManager& OFFENSE_MANAGER() { return Living(Inst.offenseManager); }
inline CallBackManager& CALLBACK_MANAGER() { return Living(Inst.callBackManager); }
inline AdditionalObjectManager& ADDITIONAL_OBJECT_MANAGER() { return Living(Inst.additionalObjectManager); }

// Who is on the field. A player who comes back, or takes another role, keeps his actor.
Actor* CreateActor(const ActorEntry& entry);
void SetupAI(Actor* actor);  // makes a fielder or a runner of him
void SetDPlayer(int slot, DPlayer* fielder);
void SetRunner(RunnerAI* runner);
void DestroyRunner(E_PLAYER_POSITION role);

// None where nobody has that role or slot. Umpires and coaches are never found by role.
Actor* GetActor(E_PLAYER_POSITION role);
RunnerAI* GetRunner(E_PLAYER_POSITION role);
DPlayer* GetDPlayer(int slot);
DPlayer* GetDPlayer(E_PLAYER_POSITION role);

// All of these do nothing for somebody who isn't there.
void SetAllActorActive(bool active, bool runnerException);
bool IsActorActive(E_PLAYER_POSITION role);
void SetActorActive(E_PLAYER_POSITION role, bool active);
// He faces centre field, or home plate when reversed.
void SetActorPosAndResetRotate(Actor* actor, Vec3 position, bool reverseRotate);
void SetActorPosAndRotate(Actor* actor, Vec3 position, Quat rotation);

void UpdateActor();
void Pause();
void UnPause();
}  // namespace Instance
}  // namespace Tavo::Mechanism
