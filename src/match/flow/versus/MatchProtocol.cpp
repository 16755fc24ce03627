#include "match/flow/versus/MatchProtocol.h"

#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"

void Match::MatchProtocol::Send(Notice notice, std::initializer_list<int> fields) {
    if (Instance::gameMgr->isNetworkGame()) outbox.push_back({notice, fields});
}
