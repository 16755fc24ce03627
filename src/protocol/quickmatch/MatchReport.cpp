#include "protocol/quickmatch/MatchReport.h"

#include "account/UserInfo.h"
#include "account/UserPlayPattern.h"
#include "facts/match/GameReward.h"

namespace Net::GProtocol {
MATCH_PLAYPATTERN PackPlayPattern(const UserPlayPattern& pattern) {
    MATCH_PLAYPATTERN packed;
    for (auto& zone : pattern.GetHotColdData()) {
        packed.zones.push_back({zone.isPitcher, zone.isLeft});
        for (size_t i = 0; i < zone.total.size(); ++i)
            packed.zones.back().locations[i] = {int16_t(zone.total[i]), int16_t(zone.count[i])};
    }
    for (auto& path : pattern.directionHitBall) {
        packed.paths.push_back({uint8_t(packed.paths.size())});
        std::ranges::copy(path.direction, packed.paths.back().directions.begin());
    }
    return packed;
}

void OnRead_E_MATCH_REWARD(const std::vector<MATCH_REWARD>& rewards, Match::GameReward& reward) {
    for (auto [type, value] : rewards) reward.SetReward(Match::GameReward::Type(type), value);
    reward.SumUpRewards();
}

void OnRead_MATCH_EXP(int64_t accountExp, Match::GameReward& reward) {
    UserInfo::changed.Raise();
    reward.SetReward(Match::GameReward::Type::EXP_Prev, std::exchange(UserInfo::Inst().account.accountExp, accountExp));
    reward.SetReward(Match::GameReward::Type::EXP_Remain, accountExp);
}
}  // namespace Net::GProtocol
