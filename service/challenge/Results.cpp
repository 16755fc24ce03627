#include "service/challenge/Results.h"

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "service/challenge/Contest.h"
#include "service/challenge/Tries.h"
#include "service/club/Club.h"
#include "service/matches/KeptMatches.h"
#include "service/matches/Matches.h"
#include "service/matches/Possible.h"
#include "service/missions/Missions.h"
#include "service/neighbours/Meetings.h"
#include "service/server/Day.h"
#include "service/social/Mail.h"

namespace Service::Challenge {
namespace {
using Matches::Beginnings;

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

void ReckonGold(Session& player, const Matches::Report& report, bool isToday, Net::A_RANKBREAKER_END& answer) {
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
}
}  // namespace

Net::A_RANKBREAKER_END Book(Session& player, const OpenMatch& open) {
    player.server.The<Beginnings>().CheckTime(player.account, Beginnings::Mode::Challenge,
                                              *PlayTypeSettingTBL::GetData(PlayRuleType::Inning9),
                                              KeptMatches::RunsOf(open.match, 0) + KeptMatches::RunsOf(open.match, 1));
    OpenMatch::Drop(player);
    const auto report = ReportOf(player, open);
    Matches::Book(player, report, 0);
    Missions::Count(player, MissionType::ChallengeRanker);

    Net::A_RANKBREAKER_END result;
    auto ranker = FindRanker(player, open.rankerUID);
    const bool isToday = ranker && (isOpen(*ranker) || (!ranker->isClosed && ranker->day == open.day));
    ReckonGold(player, report, isToday, result);
    result.rankerUID = open.rankerUID;
    if (!ranker) return result;
    const int lead = report.lead();
    Neighbours::Meetings::Note(player.store(), ranker->account, Neighbours::Mode::AsRanker,
                               {lead<0, lead == 0, lead> 0}, Day::UnixNow());
    if (isToday && ranker->account != player.account) {
        result.addPoint = PointsFor(ranker->goalType, report);
        Score(player, *ranker, result.addPoint);
    }
    result.totalPoint = ranker->isClosed ? ranker->totalPoint : Contest::Of(player, *ranker).totalPoint;
    return result;
}

void GiveUp(Session& player, const OpenMatch& open) {
    if (!open.isOver()) return OpenMatch::Drop(player);
    try {
        const auto booked = Book(player, open);
        Mail::SendGold(player, Mail::From::Challenge, booked.basicSum + booked.bonusSum);
    } catch (const Refusal&) {
        OpenMatch::Drop(player);
    }
}
}  // namespace Service::Challenge
