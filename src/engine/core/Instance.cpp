#include "engine/core/Instance.h"

#include "engine/actors/Actor.h"
#include "engine/actors/AdditionalObjectManager.h"
#include "engine/ball/BallManager.h"
#include "engine/core/CallBackManager.h"
#include "engine/core/DInvokeManager.h"
#include "engine/core/EventManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Option.h"
#include "engine/defense/DefenseManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/umpires/JudgeManager.h"

namespace Tavo::Mechanism::Instance {
namespace {
struct Managers {
    Option option;
    DefenseManager defense;
    EventManager events;
    InfoContainer info;
    BallManager ball;
    OffenseManager offense;
    CallBackManager callBacks;
    JudgeManager judges;
    AdditionalObjectManager looseObjects;
};

struct KnownActor {
    bool isHomeTeam;
    int playerID;
    std::unique_ptr<Actor> actor;
};

// Not destroyed at exit: by then the scene that their bodies belong to may be gone.
std::unique_ptr<Managers>& managers = *new std::unique_ptr<Managers>;
std::vector<KnownActor>& actorContainer = *new std::vector<KnownActor>;
std::array<DPlayer*, +ePP_DEF_MAX> fielderSlots{};

Actor& ActorOf(bool isHomeTeam, int playerID) {
    for (auto& known : actorContainer)
        if (known.playerID == playerID && known.isHomeTeam == isHomeTeam) return *known.actor;
    return *actorContainer.emplace_back(KnownActor{isHomeTeam, playerID, std::make_unique<Actor>()}).actor;
}

// By index: what one of them does may bring another onto the field.
template <class Visit>
void EachActor(Visit visit) {
    for (size_t i = 0; i < actorContainer.size(); ++i) std::invoke(visit, *actorContainer[i].actor);
}

bool IsOffenseRole(E_PLAYER_POSITION role) { return role >= ePP_BATTER && role <= ePP_RUNNER_3B; }
}  // namespace

void Initialize() {
    Destroy();
    managers = std::make_unique<Managers>();
    Managers& all = *managers;
    Inst = {&all.option, &all.judges,  &all.defense,   &all.events,      &all.info,
            &all.ball,   &all.offense, &all.callBacks, &all.looseObjects};
    all.option.Initialize();
    all.ball.Initialize();
    all.offense.Initialize();
}

void Destroy() {
    DInvokeManager::Reset();
    fielderSlots = {};
    EachActor(&Actor::Remove);
    actorContainer.clear();
    Inst = {};
    managers.reset();
}

bool isAlive() { return bool(managers); }

Actor* CreateActor(const ActorEntry& entry) {
    if (entry.position == TOTAL) return nullptr;
    Actor& actor = ActorOf(entry.isHomeTeam, entry.playerID);
    actor.playerRole = entry.position;
    actor.SetPlayerDefault(entry);
    if (!entry.goPlayer) return &actor;
    actor.actorAnim->Setting(entry.animSetter);
    actor.model->SetPosition(Utility::GetDugOutPos(entry.isHomeTeam));
    return &actor;
}

void SetupAI(Actor* actor) {
    if (!actor) return;
    actor->SetDefenseAI();
    actor->SetRunnerAI();
    if (actor->isDefender()) SetDPlayer(+actor->playerRole - +ePP_P, actor->dPlayer.get());
    if (IsOffenseRole(actor->playerRole)) SetRunner(actor->aiRunner.get());
}

void SetDPlayer(int slot, DPlayer* fielder) {
    if (size_t(slot) < fielderSlots.size()) fielderSlots[size_t(slot)] = fielder;
}

void SetRunner(RunnerAI* runner) {
    if (Inst.offenseManager) Inst.offenseManager->SetRunner(runner);
}

void DestroyRunner(E_PLAYER_POSITION role) {
    if (Inst.offenseManager) Inst.offenseManager->DestroyRunner(role);
}

RunnerAI* GetRunner(E_PLAYER_POSITION role) {
    return Inst.offenseManager ? Inst.offenseManager->GetRunner(role) : nullptr;
}

DPlayer* GetDPlayer(int slot) { return size_t(slot) < fielderSlots.size() ? fielderSlots[size_t(slot)] : nullptr; }

// He is in his own slot unless he has just traded places.
DPlayer* GetDPlayer(E_PLAYER_POSITION role) {
    if (role < ePP_P || role > ePP_DEF_MAX) return nullptr;
    auto hasRole = [&](const DPlayer* fielder) { return fielder && fielder->GetActor()->playerRole == role; };
    if (DPlayer* own = GetDPlayer(+role - +ePP_P); hasRole(own)) return own;
    auto found = std::ranges::find_if(fielderSlots, hasRole);
    return found == fielderSlots.end() ? nullptr : *found;
}

Actor* GetActor(E_PLAYER_POSITION role) {
    if (RunnerAI* runner = GetRunner(role)) return runner->GetActor();
    DPlayer* fielder = GetDPlayer(role);
    return fielder ? fielder->GetActor() : nullptr;
}

void SetAllActorActive(bool active, bool runnerException) {
    EachActor([&](Actor& actor) {
        if (!runnerException || actor.playerRole < ePP_RUNNER_1B || actor.playerRole > ePP_RUNNER_3B)
            actor.SetActive(active);
    });
}

// Once the sides have changed, who batted last is a fielder, but keeps his slot until the next batter comes.
bool IsActorActive(E_PLAYER_POSITION role) {
    const Actor* actor = GetActor(role);
    return actor && actor->playerRole == role && actor->isActive();
}

void SetActorActive(E_PLAYER_POSITION role, bool active) {
    if (Actor* actor = GetActor(role)) actor->SetActive(active);
}

void SetActorPosAndResetRotate(Actor* actor, Vec3 position, bool reverseRotate) {
    SetActorPosAndRotate(actor, position, Yaw(reverseRotate ? 180 : 0));
}

void SetActorPosAndRotate(Actor* actor, Vec3 position, Quat rotation) {
    if (!actor || !actor->model) return;
    actor->model->SetPosition(position);
    actor->model->SetRotation(rotation);
}

void UpdateActor() { EachActor(&Actor::Update); }

void Pause() {
    EachActor(&Actor::Pause);
    JUDGE_MANAGER().Pause();
}

void UnPause() {
    EachActor(&Actor::UnPause);
    JUDGE_MANAGER().UnPause();
}
}  // namespace Tavo::Mechanism::Instance
