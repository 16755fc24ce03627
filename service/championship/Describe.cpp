#include "service/championship/Describe.h"

#include "runtime/base/Random.h"
#include "service/account/Looks.h"
#include "service/championship/MatchRoom.h"
#include "service/championship/Official.h"
#include "service/championship/Prizes.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/social/Friends.h"

namespace Service::Cups {
DateTime ToDate(int64_t unixTime) { return DateTime::FromUnix(double(unixTime)).toLocal(); }

ChampState StateOf(const Cup& cup) { return cup.state == ChampState::End ? ChampState::Reward : cup.state; }

int SecondsLeft(const Cup& cup) {
    const int64_t least = cup.state == ChampState::End ? secondsOfAMinute : 1;
    return int(std::max(cup.deadline - Day::UnixNow(), least));
}

Net::CHAMP_PROFILE ProfileOf(Session& viewer, int64_t account) {
    const Net::FRIEND_BASE who = Friends::Describe(viewer, int(account));
    return {{who.accountID, who.division, who.accountName, who.emblemTID,
             Looks::Worn(viewer.store(), account, Looks::Kind::Skin), who.accountExp},
            who.loginState,
            who.logoutSec};
}

// Invented people stay until their cup is over.
Net::CHAMP_MEMBER Told(Session& viewer, const Member& member) {
    Net::CHAMP_MEMBER told{ProfileOf(viewer, member.account), ToDate(member.joined)};
    if (Neighbours::isOne(member.account) && told.profile.connectState == Net::FRIEND_BASE::Offline) {
        told.profile.connectState = Net::FRIEND_BASE::Online;
        told.profile.loginSec = 0;
    }
    return told;
}

Net::CHAMP_ROOM Told(Session& viewer, const Cup& cup, bool withPin) {
    const auto type = cup.officialID ? ::Championship::ChampMode::Official : ::Championship::ChampMode::Custom;
    Net::CHAMP_ROOM told;
    told.summary = {cup.id, uint8_t(type), uint8_t(StateOf(cup)), cup.name, cup.round, int(cup.members.size())};
    told.isSecret = cup.pin != 0;
    told.password = withPin ? cup.pin : 0;
    if (cup.host) told.manager = ProfileOf(viewer, cup.host).user;
    told.inningTID = cup.inningTID;
    told.entryTID = cup.entryTID;
    told.costTID = cup.costTID;
    told.playerTypeTID = cup.playerTypeTID;
    told.remainSec = SecondsLeft(cup);
    return told;
}

std::vector<Net::CHAMP_SEED> SeedsOf(const Cup& cup) {
    std::vector<Net::CHAMP_SEED> seeds;
    for (auto& member : cup.members)
        if (member.seed) seeds.push_back({int(member.account), cup.bracket.Reached(member.seed), member.seed});
    return seeds;
}

std::vector<Pairing> MatchesOf(Server& server, const Cup& cup) {
    std::vector<Pairing> matches = cup.bracket.matches;
    for (Pairing& match : matches) {
        if (match.roundNo != cup.round || match.matchState == +MatchState::End) continue;
        if (cup.IsAmongNeighbours(match) || BracketMatch::Of(server, cup, match))
            match.matchState = uint8_t(MatchState::Playing);
    }
    return matches;
}

int64_t ReadyAt(const Cup& cup, const Member& member) {
    constexpr int64_t never = INT64_MAX;
    constexpr int soonest = 2, latest = 9;                                      // seconds after the round has begun
    const bool takesPart = cup.state == ChampState::Tournament && member.seed;  // not who fell out in the tryouts
    if (!takesPart || cup.began.empty() || !Neighbours::isOne(member.account)) return never;
    return cup.began.back() + Random(uint64_t(cup.id) << 32 | uint64_t(member.account), "ready").Int(soonest, latest);
}

Net::CHAMP_LIMITS LimitsOf(const Cup& cup) {
    std::array<int, 3> rows{};  // by a Limit::Type
    if (auto limit = cup.limit()) rows.at(size_t(limit->conditionType)) = limit->TID;
    return {rows[0], rows[1], rows[2]};
}

std::vector<Net::CHAMP_RANK_ITEM> RewardsOf(const Cup& cup) {
    std::vector<Net::CHAMP_RANK_ITEM> rewards;
    for (auto rank = RankType::Winner; rank < RankType::Max; rank = RankType(+rank + 1))
        if (const Prize prize = PrizeOf(cup, rank); prize.count)
            rewards.push_back({uint8_t(rank), prize.itemTID, int(prize.count)});
    return rewards;
}

Net::CHAMP_TRYOUT_REWARD TryoutResultOf(const Cup& cup, int64_t account) {
    const Member& member = *cup.MemberOf(account);
    const Official::Standing standing = Official::StandingOf(member);
    return {.isTournament = member.seed != 0,
            .roomName = cup.name,
            .rank = Official::Ranking(cup).RankOf(account),
            .rankPoint = standing.points(),
            .winCount = standing.wins,
            .loseCount = standing.losses};
}

Net::CHAMP_TOURNAMENT_REWARD RewardOf(Session& viewer, Cup& cup) {
    Net::CHAMP_TOURNAMENT_REWARD told;
    const int first = cup.bracket.champion();
    const Pairing& final = cup.bracket.matches.back();
    const int second = final.topSeedNo == first ? final.botSeedNo : final.topSeedNo;
    const Member& member = cup.Require(viewer.account);
    const RankType rank = cup.bracket.RankOf(member.seed);
    const Prize best = PrizeOf(cup, RankType::Winner), next = PrizeOf(cup, RankType::Second);
    told.roomNo = cup.id;
    told.officialID = cup.officialID;
    told.entryTID = cup.entryTID;
    told.champType = !cup.officialID;
    told.userRanking = uint8_t(rank);
    told.roomName = cup.name;
    told.userItemTID = member.prize ? PrizeOf(cup, rank).itemTID : 0;
    told.userItemCount = int(member.prize);
    told.winnerItemTID = best.itemTID;
    told.winnerItemCount = int(best.count);
    told.secondItemTID = next.itemTID;
    told.secondItemCount = int(next.count);
    if (auto* member = cup.WithSeed(first)) told.winner = Told(viewer, *member);
    if (auto* member = cup.WithSeed(second)) told.second = Told(viewer, *member);
    return told;
}
}  // namespace Service::Cups
