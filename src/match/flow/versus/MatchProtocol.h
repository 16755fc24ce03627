#pragma once
#include <span>
#include <vector>

#include "engine/core/CallBackManager.h"
#include "match/data/ChangeData.h"
#include "net/wire/PacketIds.h"

class PacketRead;
namespace Tavo::Mechanism {
struct OChangeToBaseInfo;
}

namespace Match {
// What this side tells the match server, and hears from it. In a match against the computer nobody is told anything.
class MatchProtocol : public Engine::CallBackManager::Sender {
public:
    NESTED_ENUM(Notice, N_MATCH_STATUS, N_MATCH_PAUSE, N_MATCH_PREPARE2THROW_PITCHER_COMPLETE,
                N_MATCH_PREPARE2THROW_BATTER_COMPLETE, N_MATCH_SWING, N_MATCH_BUNT, N_MATCH_BALL_COUNT,
                N_MATCH_SWITCH_DEFFORM, N_MATCH_PLAYER_CHANGE)
    struct Message {
        Notice notice;
        std::vector<int> fields;
    };

    // Whether the decisions of that side of a versus match are made on this machine.
    bool isAttackControl() const;
    bool isDefenseControl() const;

    void Send(Notice notice, std::initializer_list<int> fields = {});
    void OnSend_N_MATCH_PAUSE(bool isPause, bool isAway, bool isDecrease) {
        Send(Notice::N_MATCH_PAUSE, {isDecrease, isPause, isAway});
    }
    void OnSend_N_MATCH_PLAYER_CHANGE(bool isAway, std::span<const ChangeData> changes);

    // What runners and fielders do, for the other side and for the replay: PlayRelay.cpp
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
    void OnSend_N_MATCH_ATTACKER_BASE_REACH(E_PLAYER_POSITION runner);
    // ePP_RUNNER_TOTAL when there was nobody to call.
    void OnSend_N_MATCH_DEFENDER_BASE_REACH(E_PLAYER_POSITION runner, bool isOut);
    void OnSend_N_MATCH_DEFENDER_BASE_TAG(E_PLAYER_POSITION runner, bool isOut);
    bool OnRecvPlan(Net::PROTOCOL_TYPE_AX id, PacketRead& packet);  // false when it is something else

    std::vector<Message> outbox;  // in order, until the line takes them
};
}  // namespace Match
