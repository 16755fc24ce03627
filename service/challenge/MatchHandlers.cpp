// A match against a ranker. The game plays it and reports it turn by turn.
#include "match/records/BatterRecord.h"
#include "match/records/PitcherRecord.h"
#include "modes/challenge/tables/RankBreakerTables.h"
#include "service/account/Wallet.h"
#include "service/challenge/Contest.h"
#include "service/challenge/OpenMatch.h"
#include "service/challenge/Tries.h"
#include "service/club/Club.h"
#include "service/matches/KeptMatches.h"
#include "service/matches/Matches.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"

namespace Service::Breaker {
namespace {
Matches::Report ReportOf(Session& player, const OpenMatch& open) {
    const size_t own = open.userSide();
    auto records = KeptMatches::RecordsOf(open.match, own);
    Matches::Report report{.play = Matches::clubPlay,
                           .team = Club::Require(player).teamTID,
                           .ownScore = KeptMatches::RunsOf(open.match, own),
                           .otherScore = KeptMatches::RunsOf(open.match, !own),
                           .batters = std::move(records.batters),
                           .pitchers = std::move(records.pitchers)};
    for (auto& card : open.match.sides.players[own]) report.ownCards.insert(card.cardTID);
    return report;
}

int Hits(const Matches::Report& report) {
    using enum BatterRecordType;
    int sum = 0;
    for (auto& record : report.batters)
        for (auto hit : {Hit1, Hit2, Hit3, Homerun}) sum += record.values[size_t(hit)];
    return sum;
}

int StrikeOuts(const Matches::Report& report) {
    int sum = 0;
    for (auto& record : report.pitchers) sum += record.values[size_t(PitcherRecordType::PStrikeOut)];
    return sum;
}

int PointsFor(int goalType, const Matches::Report& report) {
    return goalType == runs ? report.ownScore : goalType == hits ? Hits(report) : report.lead() > 0;
}

int GoldForResult(int lead) { return lead > 0 ? 600 : lead < 0 ? 200 : 300; }
int GoldForDeeds(const Matches::Report& report) {
    constexpr int forRun = 20, forHit = 10, forStrikeOut = 10;
    return report.ownScore * forRun + Hits(report) * forHit + StrikeOuts(report) * forStrikeOut;
}

void PayGold(Session& player, const Matches::Report& report, bool isToday, Net::A_RANKBREAKER_END& answer) {
    using enum RankBreakerDefineData;
    answer.moneyType = +MoneyType::Gold;
    answer.resultReward = GoldForResult(report.lead());
    answer.recordReward = GoldForDeeds(report);
    answer.firstBonusPer = uint8_t(RankBreakerDefineTBL::GetData(DailyFirstGameRewardRatio));
    answer.todayBonusPer = uint8_t(RankBreakerDefineTBL::GetData(DailyMatchingGameRewardRatio));
    answer.isFirst = report.lead() > 0 && TakeFirstWin(player);
    answer.isToday = isToday;
    answer.basicSum = answer.resultReward + answer.recordReward;
    answer.bonusSum = answer.basicSum * (answer.isFirst * answer.firstBonusPer + answer.isToday * answer.todayBonusPer);
    Wallet::Add(player, MoneyType::Gold, answer.basicSum + answer.bonusSum);
    for (auto& money : Wallet::All(player))
        if (money.moneyType == +MoneyType::Gold) answer.moneySubType = money.subType, answer.money = money.value;
}

template <class Change>
void Amend(Session& player, Change change) {
    auto open = OpenMatch::Require(player);
    change(open.match);
    open.Save(player);
}

const Handler start([](Session& player, const Net::R_RANKBREAKER_START& asked, Net::A_RANKBREAKER_START& answer) {
    const Season season = Now(player);
    CloseDays(player);
    const auto ranker = FindRanker(player, asked.rankerUID);
    if (!ranker || ranker->season != season.number) return E_CHALLENGE_NOT_OPEN_CONTENT_THIS_WEEK;
    if (OpenMatch::Find(player)) return E_HIGHLIGHT_EXISTS_MATCH;
    const auto open = OpenMatch::Begin(player, *ranker);
    answer = SpendTry(player, asked.ticketUID);
    open.Save(player);
    player.Send(open.match);
    return S_SUCCESS;
});

const Handler takeUp([](Session& player, const Net::R_RANKBREAKER_CONTINUE& asked, Net::A_RANKBREAKER_CONTINUE&) {
    auto open = OpenMatch::Require(player);
    if (open.rankerUID != asked.rankerUID) return E_HIGHLIGHT_NOT_EXISTS_MATCH;
    open.match.isContinue = true;
    player.Send(open.match);
    return S_SUCCESS;
});

const Handler giveUp([](Session& player, const Net::R_RANKBREAKER_CLEAR&, Net::A_RANKBREAKER_CLEAR&) {
    OpenMatch::Drop(player);
    return S_SUCCESS;
});

const Handler endTurn([](Session& player, const Net::N_RANKBREAKER_MATCH_TURNEND& told) {
    Amend(player, [&](auto& match) { KeptMatches::EndTurn(match, match.userSide, told); });
});
const Handler changePlayers([](Session& player, const Net::R_RANKBREAKER_MATCH_PLAYER_CHANGE& asked,
                               Net::A_RANKBREAKER_MATCH_PLAYER_CHANGE& answer) {
    Amend(player, [&](auto& match) { KeptMatches::ChangePlayers(match, asked); });
    answer = {asked};
    return S_SUCCESS;
});
const Handler changeSides([](Session& player, const Net::R_RANKBREAKER_MATCH_INNING_CHANGE& asked,
                             Net::A_RANKBREAKER_MATCH_INNING_CHANGE& answer) {
    Amend(player, [&](auto& match) { KeptMatches::ChangeSides(match, asked); });
    answer = {asked};
    return S_SUCCESS;
});

// The match that is over is the one that was reported. It counts for the goal while its ranker's day lasts.
const Handler endMatch([](Session& player, const Net::R_RANKBREAKER_END&, Net::A_RANKBREAKER_END& answer) {
    const auto open = OpenMatch::Require(player);
    if (!open.isOver()) return E_CAHLLENGE_REQUEST_DATA_ISINVALID;
    OpenMatch::Drop(player);
    const auto report = ReportOf(player, open);
    Matches::Book(player, report, 0);
    Missions::Count(player, MissionType::ChallengeRanker);

    auto ranker = FindRanker(player, open.rankerUID);
    const bool isToday = ranker && isOpen(*ranker);
    PayGold(player, report, isToday, answer);
    answer.rankerUID = open.rankerUID;
    if (!ranker) return S_SUCCESS;
    if (isToday && ranker->account != player.account) {
        answer.addPoint = PointsFor(ranker->goalType, report);
        Score(player, *ranker, answer.addPoint);
    }
    answer.totalPoint = ranker->isClosed ? ranker->totalPoint : Contest::Of(player, *ranker).totalPoint;
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Breaker
