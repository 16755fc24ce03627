#pragma once
#include <span>

#include "engine/core/CallBackManager.h"
#include "match/data/ChangeData.h"
#include "net/wire/PacketIds.h"
#include "protocol/packets/MatchStatus.h"

class PacketRead;
namespace Tavo::Mechanism {
struct OChangeToBaseInfo;
}

namespace Match {
class GameManager;

// This game's part in a match between two people. The match server begins each step, and both games play it out. What a
// side decides is told by the one game that controls it, and the other follows. Against the computer nobody is told
// anything.
class MatchProtocol : public Engine::CallBackManager::Sender {
public:
    explicit MatchProtocol(GameManager& gameMgr) : gameMgr(gameMgr) {}

    bool OnRecvMessageAx(uint16_t id, PacketRead& packet);  // false when it is none of the match's

    // Whether the decisions of that side of a duel are made on this machine.
    bool isAttackControl() const;
    bool isDefenseControl() const;

    // Who plays, and how far the match is: MatchSteps.cpp
    void OnSend_N_PLAYER_STATUS(Net::MatchPlayerStatus status);
    void OnSend_N_MATCH_STATUS(Net::MatchStatus status);

    // The pitch and the swing: AtBatExchange.cpp
    void OnSend_N_MATCH_BALL_COUNT();
    void OnSend_N_MATCH_PREPARE2THROW_BATTER_COMPLETE();
    void OnSend_N_MATCH_PREPARE2THROW_PITCHER_COMPLETE();
    void OnSend_N_MATCH_BUNT();
    void OnSend_N_MATCH_SWING();
    void OnSend_N_MATCH_HIT();
    void OnSend_N_MATCH_THROWEND();
    void OnSend_N_MATCH_SWITCH_DEFFORM();

    // Pauses, substitutions and what is told between turns: TurnExchange.cpp
    void OnSend_N_MATCH_PAUSE(bool isPause, bool isAway, bool isDecrease);
    void OnSend_N_MATCH_PLAYER_CHANGE(bool isAway, std::span<const ChangeData> changes);
    void OnSend_N_MATCH_SITUATION();  // those of the side in the field; then they are forgotten
    void OnSend_N_MATCH_PLAYPATTERN();

    // What runners and fielders do, for the other side and for the replay: PlayRelay.cpp
    void TakeBackUncalledRuns() const;
    void OnSend_N_MATCH_ATTACKER_SET_STATE(const Engine::ORunnerStateInfo& info) override;
    void OnSend_N_MATCH_ATTACKER_MOVE(const Engine::ORunnerMoveInfo& info) override;
    void OnSend_N_MATCH_ATTACKER_MOTION(const Engine::ORunnerMotionInfo& info) override;
    void OnSend_N_MATCH_ATTACKER_CHANGE_TOBASE(const Engine::OChangeToBaseInfo& plan);
    void OnSend_N_MATCH_DEFENDER_RUN_TO_BASE(const Engine::DRunToBaseInfo& info) override;
    void OnSend_N_MATCH_DEFENDER_THROW(const Engine::DThrowInfo& thrown,
                                       const Engine::DThrowCatchInfo& caught) override;
    void OnSend_N_MATCH_DEFENDER_THROW_ROUNDING(const Engine::DThrowRoundingInfo& info) override;
    void OnSend_N_MATCH_TAG(const Engine::DTagInfo& info, Engine::BASE_TAG_TYPE tagType) override;
    void OnSend_N_MATCH_FORMATION_BEHAV(const Engine::DFieldFormationBehaviour& behaviour) override;
    void OnSend_N_MATCH_DEFENDER_ERROR(E_PLAYER_POSITION fielder) override;
    void OnSend_N_MATCH_ATTACKER_BASE_REACH(E_PLAYER_POSITION runner);
    // ePP_RUNNER_TOTAL when there was nobody to call.
    void OnSend_N_MATCH_DEFENDER_BASE_REACH(E_PLAYER_POSITION runner, bool isOut);
    void OnSend_N_MATCH_DEFENDER_BASE_TAG(E_PLAYER_POSITION runner, bool isOut);

private:
    bool OnRecvStep(uint16_t id, PacketRead& packet);
    bool OnRecvAtBat(uint16_t id, PacketRead& packet);
    bool OnRecvPlan(uint16_t id, PacketRead& packet);
    bool OnRecvBetweenTurns(uint16_t id, PacketRead& packet);

    GameManager& gameMgr;
};
}  // namespace Match
