#pragma once
#include "protocol/packets/MatchReportPackets.h"

class UserPlayPattern;
namespace Match {
class GameReward;
}

// The parts that the reports and rewards of all modes share.
namespace Net::GProtocol {
template <class Records>
std::vector<MATCH_RECORD> PackRecords(const Records& records) {
    std::vector<MATCH_RECORD> packed;
    for (auto& record : records) {
        packed.push_back({record->cardTID});
        std::ranges::copy(record->record, packed.back().values.begin());
    }
    return packed;
}
MATCH_PLAYPATTERN PackPlayPattern(const UserPlayPattern& pattern);

void OnRead_E_MATCH_REWARD(const std::vector<MATCH_REWARD>& rewards, Match::GameReward& reward);
void OnRead_MATCH_EXP(int64_t accountExp, Match::GameReward& reward);  // the reward keeps what he had before
}  // namespace Net::GProtocol
