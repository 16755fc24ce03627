#include "match/flow/versus/MatchProtocol.h"

#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"

void Match::MatchProtocol::Send(Notice notice, std::initializer_list<int> fields) {
    if (Instance::gameMgr->isNetworkGame()) outbox.push_back({notice, fields});
}

void Match::MatchProtocol::OnSend_N_MATCH_PLAYER_CHANGE(bool isAway, std::span<const ChangeData> changes) {
    if (!Instance::gameMgr->isNetworkGame()) return;
    Send(Notice::N_MATCH_PLAYER_CHANGE, {isAway, int(changes.size())});
    auto& fields = outbox.back().fields;
    for (auto& change : changes) fields.insert(fields.end(), {change.outCardTID, change.inCardTID});
}
