#pragma once
#include <array>
#include <vector>

#include "engine/core/CallBackManager.h"
#include "match/data/ChangeData.h"

namespace Match {
// What this side tells the match server. In a match against the computer nobody is told anything.
class MatchProtocol : public Engine::CallBackManager::Sender {
public:
    NESTED_ENUM(Notice, N_MATCH_STATUS, N_MATCH_PAUSE, N_MATCH_PREPARE2THROW_PITCHER_COMPLETE,
                N_MATCH_PREPARE2THROW_BATTER_COMPLETE, N_MATCH_SWING, N_MATCH_BUNT, N_MATCH_BALL_COUNT,
                N_MATCH_SWITCH_DEFFORM, N_MATCH_PLAYER_CHANGE, N_MATCH_ATTACKER_BASE_REACH, N_MATCH_DEFENDER_BASE_REACH,
                N_MATCH_DEFENDER_BASE_TAG)
    struct Message {
        Notice notice;
        std::vector<int> fields;
    };

    void Send(Notice notice, std::initializer_list<int> fields = {});
    void OnSend_N_MATCH_PAUSE(bool isPause, bool isAway, bool isDecrease) {
        Send(Notice::N_MATCH_PAUSE, {isDecrease, isPause, isAway});
    }
    void OnSend_N_MATCH_PLAYER_CHANGE(bool isAway, std::span<const ChangeData> changes);
    void OnSend_N_MATCH_ATTACKER_BASE_REACH(E_PLAYER_POSITION runner) {
        Send(Notice::N_MATCH_ATTACKER_BASE_REACH, {+runner});
    }
    // ePP_RUNNER_TOTAL when there was nobody to call.
    void OnSend_N_MATCH_DEFENDER_BASE_REACH(E_PLAYER_POSITION runner, bool isOut) {
        Send(Notice::N_MATCH_DEFENDER_BASE_REACH, {+runner, +ePP_NONE, isOut});
    }
    void OnSend_N_MATCH_DEFENDER_BASE_TAG(E_PLAYER_POSITION runner, bool isOut) {
        Send(Notice::N_MATCH_DEFENDER_BASE_TAG, {+runner, +ePP_NONE, isOut});
    }

    std::vector<Message> outbox;  // in order, until the line takes them
};
}  // namespace Match
