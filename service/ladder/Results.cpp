#include "service/ladder/Results.h"

#include "service/account/Mastery.h"
#include "service/account/Wallet.h"
#include "service/club/Cards.h"
#include "service/club/Club.h"
#include "service/ladder/History.h"
#include "service/ladder/Rankings.h"
#include "service/ladder/Records.h"
#include "service/lobby/HotTimes.h"
#include "service/matches/Counters.h"
#include "service/matches/Matches.h"
#include "service/missions/Missions.h"
#include "service/missions/PlayMissions.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Handler.h"

namespace Service::Ladder::Results {
namespace {
using Records::Line;

Matches::Report ReportOf(Session& player, const Played& match) {
    Matches::Report report{.play = Matches::clubPlay,
                           .team = Club::Require(player).teamTID,
                           .innings = match.innings,
                           .ownScore = match.scores[match.userSide],
                           .otherScore = match.scores[!match.userSide],
                           .isWalkover = match.isWalkover,
                           .batters = match.records.batters,
                           .pitchers = match.records.pitchers,
                           .pattern = match.pattern};
    for (auto [design, uid] : match.lineup) report.ownCards.insert(design);
    return report;
}

void CountRecords(Session& player, const Played& match, int season) {
    for (bool isPitcher : {false, true}) {
        Line total{.season = season, .isPitcher = isPitcher};
        for (auto& record : isPitcher ? match.records.pitchers : match.records.batters) {
            Line line{season, match.lineup.at(record.cardTID), record.cardTID, isPitcher};
            std::ranges::copy(record.values, line.counters.begin());
            Records::Add(player, match.ladder, line);
            Counters::Add(total.counters, line.counters);
        }
        Records::Add(player, match.ladder, total);
    }
}

History::Game GameOf(const Played& match, Outcome outcome, int points) {
    return {.isHome = uint8_t(match.userSide),
            .userKey = match.opponent.userID,
            .teamTID = match.opponent.teamTID,
            .name = match.opponent.teamName,
            .awayScore = int16_t(match.scores[0]),
            .homeScore = int16_t(match.scores[1]),
            .result = uint8_t(outcome),
            .getPoint = points};
}

// Somebody to play is always there on the action ladder: neighbours see to it. So many of those matches a day are paid.
bool isPaid(Session& player, const Played& match) {
    constexpr int paidADay = 10;
    return match.ladder != LadderType::Action || !Neighbours::isOne(match.opponent.userID) ||
           History::AgainstNeighboursToday(player, match.ladder) <= paidADay;
}

void PayGold(Session& player, const Played& match, Outcome outcome, Booked& booked) {
    using Net::MATCH_REWARD;
    booked.wallet = Wallet::All(player);
    if (!isPaid(player, match)) return;
    const int gold = GoldFor(match.ladder, outcome);
    booked.masteryPercent = Mastery::MatchGold(player, match.userSide == 1);
    const int forMastery = gold * booked.masteryPercent / 100;
    using enum BusinessEvent::Type;
    const auto hotTime = match.ladder == LadderType::Action ? HotTime_VersusAction_Gold : HotTime_VersusHighlight_Gold;
    const int inHotTime = gold * (HotTimes::Take(player, hotTime) - 1);
    Wallet::Add(player, MoneyType::Gold, gold + forMastery + inHotTime);
    booked.rewards.push_back({MATCH_REWARD::goldForResult, gold});
    if (forMastery) booked.rewards.push_back({MATCH_REWARD::goldForMastery, forMastery});
    if (inHotTime) booked.rewards.push_back({MATCH_REWARD::goldInHotTime, inHotTime});
    booked.wallet = Wallet::All(player);
}

// The lineup that he has now learns from it: a card that was given up meanwhile can't.
void Teach(Session& player, Booked& booked) {
    constexpr int expOfAMatch = 15;
    const int percent = Mastery::Increase(player, ::Mastery::EffectType::AdviceOfVeteran);
    for (auto& card : Cards::In(player, RosterType::Lineup)) {
        if (!PlayerTBL::GetData(card.tid)) continue;
        const int learned = card.Learn(expOfAMatch * (100 + percent) / 100);
        if (!learned) continue;
        Cards::Save(player, card);
        booked.players.push_back({card.uid, learned});
    }
}
}  // namespace

// A defeat pays a third, a draw half.
int GoldFor(LadderType ladder, Outcome outcome) {
    const int forWin = ladder == LadderType::Action ? 800 : 400;
    return outcome == Outcome::Won ? forWin : outcome == Outcome::Lost ? forWin / 3 : forWin / 2;
}

Booked Book(Session& player, const Played& match) {
    const Season season = Now(player);
    auto standing = Find(player, player.account, match.ladder, season.number);
    if (!standing) throw Refusal{E_VERSUS_IS_UNABLE};
    const Matches::Report report = ReportOf(player, match);
    const Outcome outcome = OutcomeOf(report.lead());
    auto pay = Matches::Book(player, report);
    if (match.ladder == LadderType::Action)
        PlayMissions::Settle(player, Mission::Play::ContentsType::MyClubVersusAction, report, match.lineup);
    CountRecords(player, match, season.number);
    Missions::Count(player, MissionType::WinOnLadder, outcome == Outcome::Won, +match.ladder);

    const Gain gain = Count(*standing, outcome, match.opponent.winPoint);
    Save(player, player.account, match.ladder, season.number, *standing);
    History::Add(player, player.account, match.ladder, season.number,
                 GameOf(match, outcome, gain.forResult + gain.forStreak));

    Booked booked{.accountExp = pay.accountExp, .points = standing->points, .rewards = std::move(pay.rewards)};
    booked.rewards.push_back({Net::MATCH_REWARD::pointsForResult, gain.forResult});
    if (gain.forStreak) booked.rewards.push_back({Net::MATCH_REWARD::pointsForStreak, gain.forStreak});
    PayGold(player, match, outcome, booked);
    Teach(player, booked);
    booked.rank = RankingOf(player, match.ladder, LadderRankType::Point, season).RankOf(player.account);
    return booked;
}

void GiveUp(Session& player, int64_t account, LadderType ladder, int season, const Net::VERSUS_TEAM& opponent,
            size_t userSide) {
    constexpr int runsOfAForfeit = 9;
    auto standing = Find(player, account, ladder, season);
    if (!standing) return;
    const Gain gain = Forfeit(*standing);
    Save(player, account, ladder, season, *standing);
    Played match{.ladder = ladder, .opponent = opponent, .userSide = userSide};
    match.scores[!userSide] = runsOfAForfeit;
    History::Add(player, account, ladder, season, GameOf(match, Outcome::Lost, gain.forResult));
}
}  // namespace Service::Ladder::Results
