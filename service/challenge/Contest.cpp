#include "service/challenge/Contest.h"

#include "facts/challenge/ChallengeRules.h"
#include "protocol/packets/ChallengePackets.h"
#include "service/challenge/Results.h"
#include "service/matches/KeptMatches.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/server/Server.h"
#include "service/social/Mail.h"

namespace Service::Challenge {
namespace {
using Told = Net::E_RANKBREAKER_REWARD;
using ::Challenge::DayRewardType;

const Schema contests("breakerContests",
                      {"CREATE TABLE breakerChallenger (ranker INTEGER, account INTEGER, point INTEGER NOT NULL,"
                       " matches INTEGER NOT NULL, PRIMARY KEY (ranker, account)) WITHOUT ROWID",
                       // What a day has paid, as the game is told.
                       "CREATE TABLE breakerResult (account INTEGER, ranker INTEGER, told BLOB NOT NULL,"
                       " isTold INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (account, ranker)) WITHOUT ROWID"});

double ShareGone(int day) {
    const double gone = (Day::Now() - DateTime{day * TimeSpan::perDay}).totalDays();
    return std::clamp(gone, 0.0, 1.0);
}

void AddReward(Told& told, DayRewardType type, const ItemUnit* reward) {
    if (reward) told.rewards.push_back({uint8_t(type), {reward->itemTID, int32_t(reward->itemCount)}});
}

void Pay(Session& player, int64_t account, const Told& told) {
    player.server.As(account, [&](Session& his) {
        for (auto& [type, item] : told.rewards) Mail::Send(his, Mail::From::Challenge, item.itemTID, item.count);
    });
    player.store().Run("INSERT INTO breakerResult (account, ranker, told) VALUES (?, ?, CAST(? AS BLOB))", account,
                       told.rankerUID, KeptMatches::Stored(told));
}

void PayChallenger(Session& player, int64_t account, int rank, Told told) {
    told.myRanking = rank;
    if (auto ranks = RankBreakerContributeRewardTBL::GetData(breakerRewards))
        AddReward(told, DayRewardType::Challenger, ranks->TryGetReward(rank));
    if (told.totalPoint >= told.clearPoint) AddReward(told, DayRewardType::Clear, &ClearReward());
    Pay(player, account, told);
}

void PayRanker(Session& player, int64_t account, Told told) {
    told.isRanker = true;
    if (auto sizes = RankBreakerParticipationRewardTBL::GetData(rankerRewards))
        AddReward(told, DayRewardType::Ranker, sizes->TryGetReward(told.totalCount));
    if (told.totalPoint < told.clearPoint) AddReward(told, DayRewardType::Failed, &FailedReward());
    Pay(player, account, told);
}

// Who closed his game at the final score has played for that day all the same. Somebody else who is here may be about
// to ask for his result.
void BookPlayedOut(Session& player, const Ranker& ranker) {
    for (auto [account] : player.store().Rows<int64_t>("SELECT account FROM breakerMatch WHERE ranker = ? AND day = ?",
                                                       ranker.uid, ranker.day)) {
        if (account != player.account && player.server.Find(account)) continue;
        player.server.As(account, [](Session& his) {
            if (const auto open = OpenMatch::Require(his); open.isOver()) GiveUp(his, open);
        });
    }
}

void CloseDay(Session& player, Ranker ranker) {
    BookPlayedOut(player, ranker);
    const Contest contest = Contest::Of(player, ranker);
    ranker.totalPoint = contest.totalPoint;
    ranker.totalCount = int(contest.challengers.size());
    Close(player, ranker);
    const Told told{.seasonNo = ranker.season,
                    .rankerUID = ranker.uid,
                    .goalType = ranker.goalType,
                    .clearPoint = ranker.goalPoint,
                    .totalPoint = ranker.totalPoint,
                    .totalCount = ranker.totalCount};
    for (int rank = 0; auto& challenger : contest.challengers)
        if (++rank; !Neighbours::isOne(challenger.account)) PayChallenger(player, challenger.account, rank, told);
    if (!Neighbours::isOne(ranker.account)) PayRanker(player, ranker.account, told);
}
}  // namespace

const ItemUnit& ClearReward() {
    static const ItemUnit gold{ItemTBL::GetMoneyTID(MoneyType::Gold), 2500};
    return gold;
}
const ItemUnit& FailedReward() {
    static const ItemUnit gold{ItemTBL::GetMoneyTID(MoneyType::Gold), 5000};
    return gold;
}

Contest Contest::Of(Session& player, const Ranker& ranker) {
    Contest contest{CrowdOf(ranker.day, ranker.account, ranker.goalType, ShareGone(ranker.day))};
    for (auto [account, point, matches] : player.store().Rows<int, int, int>(
             "SELECT account, point, matches FROM breakerChallenger WHERE ranker = ?", ranker.uid))
        contest.challengers.push_back({account, point, matches});
    std::ranges::sort(contest.challengers, {}, [](auto& each) { return std::pair(-each.point, each.account); });
    for (auto& each : contest.challengers) contest.totalPoint += each.point;
    return contest;
}

const Challenger* Contest::Find(int64_t account) const {
    auto found = std::ranges::find(challengers, account, &Challenger::account);
    return found == challengers.end() ? nullptr : &*found;
}

int Contest::RankOf(int64_t account) const {
    auto found = Find(account);
    return found ? int(found - challengers.data()) + 1 : 0;
}

void CloseDays(Session& player) {
    ReopenDays(player);
    for (auto& ranker : DaysToClose(player)) CloseDay(player, ranker);
}

void Tell(Session& player) {
    for (auto& [told] : player.store().Rows<std::string>(
             "SELECT told FROM breakerResult WHERE account = ? AND NOT isTold ORDER BY ranker", player.account))
        player.Send(KeptMatches::Restored<Told>(told));
    player.store().Run("UPDATE breakerResult SET isTold = 1 WHERE account = ? AND NOT isTold", player.account);
}

bool isOpen(const Ranker& ranker) { return ranker.day == Day::Today() && !ranker.isClosed; }

void Score(Session& player, const Ranker& ranker, int points) {
    player.store().Run(
        "INSERT INTO breakerChallenger (ranker, account, point, matches) VALUES (?, ?, ?, 1)"
        " ON CONFLICT DO UPDATE SET point = point + excluded.point, matches = matches + 1",
        ranker.uid, player.account, points);
}
}  // namespace Service::Challenge
