/*
 * Turns the players of both teams into actors on the field. Loading makes a hidden body for each
 * of them, and the Create methods later give such a body a role: CreateActor picks the motion and
 * builds the actor, and CreatePlayer initializes the player with it, sets up its AI and activates
 * it. Lookups go the other way, from a position to a player, through the two teams or, for
 * runners, through the actor in that role. The tendency calls use these lookups to reach whoever
 * is on the field.
 */
#include "match/presentation/PlayerManager.h"

#include "cards/tables/PlayerPartsTBL.h"
#include "engine/actors/Actor.h"
#include "engine/ball/BallManager.h"
#include "engine/core/EventManager.h"
#include "engine/core/Instance.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/loading/RescLoader.h"
#include "match/flow/rulings/ActState.h"
#include "match/presentation/PlayerAnimation.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/PlayerTendency.h"
#include "runtime/object/Stage.h"

namespace Match {
namespace {
bool BatsLeft(const Player& player) { return MatchUtility::IsLeftHand(false, player.playerBase->playerHand()); }
bool ThrowsLeft(const Player& player) { return MatchUtility::IsLeftHand(true, player.playerBase->playerHand()); }
bool PitchesLeft(const Player& player) { return player.playerBase->IsLeftThrowHand(true); }

void ListenToMotions() {
    using enum Engine::AnimatorEvent::Type;
    Engine::AnimatorEvent& events = Engine::ActorAnimation::AnimEvent();
    events.Remove();
    events.Register(ThrowStart, [] {});
    events.Register(Throw, ActState::OnPitching);
    events.Register(ThrowEnd, ActState::OnPitchingEnd);
    events.Register(CatcherCatchReady, ActState::OnCatcherCatch);
    events.Register(CatcherReturn, ActState::OnCatcherReturn);
    events.Register(CatcherReturn1B, ActState::OnCatcherReturn1B);
    events.Register(CatcherReturn3B, ActState::OnCatcherReturn3B);
    events.Register(Hit, ActState::OnHitBall);
    events.Register(RunToFirstBase, ActState::OnRunToFirstBase);
    events.Register(AttachBall2Hand, [] { Engine::Instance::EVENT_MANAGER().OnAttachBall2Hand(); });
}
}  // namespace

void PlayerManager::Initialize(bool simulator) {
    if (!simulator)
        RescLoader::ADD(RescType::Player, [this] {
            Load();
            return true;
        });
}

void PlayerManager::Destroy() {
    for (Pool* pool : {&home, &away}) {
        DestroyObject(pool->parent);
        *pool = {};
    }
    // A bare pointer to an actor, cleared so that the next CreateBatter doesn't reach for one from
    // a match that is over.
    lastBatter = {};
}

void PlayerManager::Load() {
    for (Team* team : {gameMgr.homeTeam.get(), gameMgr.awayTeam.get()})
        for (auto& player : team->players) GetPlayerObject(*player);
    Engine::Instance::BALL_MANAGER().CreateBall();
    ListenToMotions();
}

// A new body waits unseen.
SceneObject& PlayerManager::GetPlayerObject(const Player& player) {
    Pool& pool = player.isHomeTeam ? home : away;
    // Found by card within one side, so a card that plays for both teams has two bodies.
    for (PlayerHash& entry : pool.players)
        if (entry.nCardTID == player.cardTID()) return *entry.go;
    if (!pool.parent) pool.parent = &Stage::Create(player.isHomeTeam ? "[_HOME]" : "[_AWAY]");
    SceneObject& body = Engine::CreateBody(NameOf(ePP_NONE), pool.parent.get());
    body.SetActive(false);
    pool.players.push_back({player.cardTID(), &body});
    return body;
}

// Fielders come from the defending team and the batter from the attacking one, so the same
// position means another man once the sides change. A position of no such kind gives null.
Player* PlayerManager::GetPlayer(E_PLAYER_POSITION position) const {
    if (Engine::Utility::IsDefenser(position)) return gameMgr.defenseTeam().GetDefender(PlayerPosition(position));
    if (position == ePP_BATTER) return gameMgr.attackTeam().curBatter();
    return Engine::Utility::IsRunner(position) ? GetRunner(position) : nullptr;
}

Player* PlayerManager::GetRunner(E_PLAYER_POSITION position) const {
    Engine::Actor* actor = Engine::Instance::GetActor(position);
    return actor ? gameMgr.attackTeam().FindBatter(actor->cardTID) : nullptr;
}

// Body and animation are reused when a player changes his role, say from batter to runner. The
// actor gets a bare pointer to the animation, which the player keeps, so an existing one is given
// the new motion rather than replaced.
Engine::Actor* PlayerManager::CreateActor(Player& player, E_PLAYER_POSITION role, bool isLeft) {
    SceneObject& body = GetPlayerObject(player);
    body.name = NameOf(role);
    std::string motion(PlayerPartsTBL::GetSpecialMotionName(player.cardTID(), role, isLeft));
    if (player.playerAnimation)
        player.playerAnimation->SetReplaceMotion(std::move(motion));
    else
        player.playerAnimation = MakeShared<PlayerAnimation>(std::move(motion));
    return Engine::Instance::CreateActor({.isHomeTeam = player.isHomeTeam,
                                          .playerID = player.uniqueId(),
                                          .goPlayer = &body,
                                          .position = role,
                                          .isLeft = isLeft,
                                          .pitchHand = +player.playerBase->pitcherHand(),
                                          .animSetter = player.playerAnimation.get(),
                                          .uniformTID = player.uniformTID,
                                          .uniqueID = player.uniqueId(),
                                          .cardTID = player.cardTID()});
}

bool PlayerManager::CreatePlayer(Player& player, E_PLAYER_POSITION role, bool isLeft) {
    // SetupAI is given player.actor, so it has to wait until Initialize has been handed the new
    // actor. If that fails, the role gets no AI and isn't activated.
    if (!player.Initialize(CreateActor(player, role, isLeft), isLeft)) return false;
    Engine::Instance::SetupAI(player.actor);
    Engine::Instance::SetActorActive(role, true);
    return true;
}

void PlayerManager::CreateBatter() {
    // A batter who has become a runner no longer has the batter's role and stays in sight. One who
    // still has it makes way, even if nobody follows him.
    if (lastBatter && lastBatter->isBatter()) lastBatter->SetActive(false);
    Player* next = batter();
    if (!next) return;
    // A switch hitter stands on the side opposite to the pitcher's arm: against a left-hander
    // isLeft is false. With no pitcher on the field the hand on his card decides.
    bool isLeft = next->IsSwitchBatter() && pitcher() ? !PitchesLeft(*pitcher()) : BatsLeft(*next);
    if (CreatePlayer(*next, ePP_BATTER, isLeft)) lastBatter = next->actor;
}

void PlayerManager::CreateRunner(E_PLAYER_POSITION role, int cardTID) {
    const auto& batters = gameMgr.attackTeam().batters;
    // The batting order can have gaps, hence the null test. The index found is the order that
    // SetRunner expects: the third entry gives 2.
    auto found = std::ranges::find_if(batters, [&](Player* each) { return each && each->cardTID() == cardTID; });
    if (found == batters.end()) return;
    SetRunner(role, int(found - batters.begin()));
    (*found)->SetActorPosition(role);
}

void PlayerManager::SetRunner(E_PLAYER_POSITION role, int battingOrder) {
    Player* runner = gameMgr.attackTeam().FindBatterByIndex(battingOrder);
    if (runner && CreatePlayer(*runner, role, BatsLeft(*runner)))
        Engine::Instance::EVENT_MANAGER().OnEvent_Offense(OFFENSE_EVENT_TYPE::RunnerWait, +role);
}

void PlayerManager::CreatePitcher() {
    if (Player* player = pitcher()) CreatePlayer(*player, ePP_P, PitchesLeft(*player));
}

void PlayerManager::CreateDefender() {
    // The catcher is built right-handed whatever his card says; the others follow their throwing
    // arm.
    for (E_PLAYER_POSITION role : fielderRoles)
        if (Player* fielder = GetPlayer(role); fielder && role != ePP_P)
            CreatePlayer(*fielder, role, role != ePP_C && ThrowsLeft(*fielder));
}

// This stops short of CreatePlayer: it calls neither SetupAI nor SetActorActive. Whoever isn't a
// pitcher takes the role ePP_RUNNER_TOTAL, with the hand he throws with.
Engine::Actor* PlayerManager::CreateDirectingPlayer(Player& player, bool isPitcher) {
    bool isLeft = isPitcher ? PitchesLeft(player) : ThrowsLeft(player);
    Engine::Actor* actor = CreateActor(player, isPitcher ? ePP_P : ePP_RUNNER_TOTAL, isLeft);
    player.Initialize(actor, isLeft);
    return actor;
}

void PlayerManager::EachOnField(const std::function<void(Player&)>& act) {
    auto each = [&](const auto& roles) {
        for (E_PLAYER_POSITION role : roles)
            if (Player* player = GetPlayer(role)) act(*player);
    };
    each(offenseRoles);
    each(fielderRoles);
}

void PlayerManager::ResetTendency() {
    EachOnField([](Player& player) { player.tendency->Reset(); });
}

void PlayerManager::ExecuteTendency() {
    EachOnField([](Player& player) { player.ExecuteTendency(); });
}
}  // namespace Match
