// What the challenge tells of its weeks.
#include "cards/tables/TeamListTBL.h"
#include "foundation/tables/StringTBL.h"
#include "service/challenge/Contest.h"
#include "service/challenge/Results.h"
#include "service/challenge/Tries.h"
#include "service/ladder/Rankings.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "texts/ChallengeLetters.h"

namespace Service::Challenge {
namespace {
using Net::RANKBREAKER_ITEM;

constexpr int byLevel = 1;  // of RankBreakerStandardTBL

Season CatchUp(Session& player) {
    const Season season = Now(player);
    CloseDays(player);
    return season;
}

WeekDay WeekDayOf(const Season& season) {
    return WeekDay(std::clamp(Day::Today() - season.start + 1, 0, +WeekDay::Wed));
}
int SecondsUntil(DateTime moment) { return int((moment - Day::Now()).totalSeconds()); }

Net::RANKBREAKER_USER UserOf(Session& player, const Ranker& ranker) {
    return {.rankType = byLevel,
            .rankValue = LevelOf(player, ranker),
            .accountName = ranker.name,
            .accountID = ranker.account};
}

// The game asks anew once a day has no time left: until midnight there is always a second.
Net::RANKBREAKER_DAY DayOf(const Ranker& ranker, const Contest& contest) {
    return {.weekDay = +ranker.weekDay(),
            .goalType = ranker.goalType,
            .remainSeconds = SecondsUntil(DateTime{(ranker.day + 1) * TimeSpan::perDay}) + 1,
            .clearPoint = ranker.goalPoint,
            .totalPoint = ranker.isClosed ? ranker.totalPoint : contest.totalPoint,
            .totalCount = ranker.isClosed ? ranker.totalCount : int(contest.challengers.size())};
}

RANKBREAKER_ITEM ToPacket(const ItemUnit& item) { return {item.itemTID, int32_t(item.itemCount)}; }

// One that was left in an earlier week is gone with it.
int OpenMatchOf(Session& player, const Season& season) {
    const auto open = OpenMatch::Find(player);
    if (!open) return 0;
    const auto ranker = FindRanker(player, open->rankerUID);
    if (ranker && ranker->season >= season.number) return open->rankerUID;
    GiveUp(player, *open);
    return 0;
}

const Handler lobby([](Session& player, const Net::R_MAINSCENE_RANKERBREAK&, Net::A_MAINSCENE_RANKERBREAK& answer) {
    const Season season = CatchUp(player);
    answer.seasonNo = season.number;
    answer.remainStartSecond = SecondsUntil(season.begin());
    for (auto& ranker : RankersOf(player, season.number)) {
        answer.markUsers.push_back(ranker.account);
        if (ranker.day != Day::Today()) continue;
        answer.rankerType = byLevel;
        answer.rankerValue = LevelOf(player, ranker);
        answer.rankerAccountName = ranker.name;
    }
    return S_SUCCESS;
});

const Handler list([](Session& player, const Net::R_RANKBREAKER_LIST&, Net::A_RANKBREAKER_LIST& answer) {
    const Season season = CatchUp(player);
    answer.seasonNo = season.number;
    answer.remainStartSecond = SecondsUntil(season.begin());
    answer.freeCount = FreeTries(player);
    answer.matchRankerUID = OpenMatchOf(player, season);
    answer.todayWeekDay = +WeekDayOf(season);
    for (auto& ranker : RankersOf(player, season.number)) {
        const Contest contest = Contest::Of(player, ranker);
        answer.rankers.push_back(
            {.rankerUID = ranker.uid,
             .rosterUID = ranker.uid,
             .teamGroupTID = TeamListTBL::GetData(TeamOf(player, ranker).team.teamTID)->teamGroupTID,
             .user = UserOf(player, ranker),
             .day = DayOf(ranker, contest),
             .clearReward = ToPacket(ClearReward()),
             .failedReward = ToPacket(FailedReward()),
             .breakerRewardTID = breakerRewards,
             .rankerRewardTID = rankerRewards});
        if (auto own = contest.Find(player.account))
            answer.own.push_back({ranker.uid, own->point, own->matches, contest.RankOf(player.account)});
    }
    Tell(player);
    return S_SUCCESS;
});

const Handler invitations([](Session& player, const Net::R_RANKBREAKER_INVITE&, Net::A_RANKBREAKER_INVITE& answer) {
    using enum ::Challenge::InviteState;
    const Season season = CatchUp(player);
    const WeekDay today = WeekDayOf(season);
    answer.state = uint8_t(today == WeekDay::None ? Ready : today == WeekDay::Wed ? Empty : Playing);
    answer.thisSeasonNo = season.number;
    answer.nextSeasonNo = season.number + 1;
    answer.thisDesc = StringTBL::GetString(Texts::aboutThisWeek);
    answer.nextDesc = StringTBL::GetString(Texts::aboutNextWeek);
    for (auto& ranker : RankersOf(player, season.number))
        answer.thisWeek.push_back(
            {ranker.uid, ranker.uid, UserOf(player, ranker), DayOf(ranker, Contest::Of(player, ranker))});
    for (auto& ranker : RankersOf(player, season.number + 1))
        answer.nextWeek.push_back({ranker.uid, UserOf(player, ranker)});
    return S_SUCCESS;
});

const Handler history([](Session& player, const Net::R_RANKBREAKER_HISTORY& asked, Net::A_RANKBREAKER_HISTORY& answer) {
    constexpr int seasonsOfAPage = 5, best = 3;
    const Season now = CatchUp(player);
    answer.page = asked.page;
    if (asked.page < 0) return E_CHALLENGE_REQUEST_DATA_ISINVALID;
    for (auto& season : PastSeasons(player, now, int64_t{asked.page} * seasonsOfAPage, seasonsOfAPage)) {
        answer.seasons.push_back(
            {season.number, season.begin(), season.end(), StringTBL::GetString(Texts::aboutThisWeek)});
        for (auto& ranker : RankersOf(player, season.number))
            answer.rankers.push_back({season.number, ranker.uid, UserOf(player, ranker), +ranker.weekDay()});
    }
    for (auto [account, seasons] : MostInvited(player, now, best)) {
        const auto face = Ladder::FaceOf(player, account);
        answer.topRankers.push_back({account, seasons, int(answer.topRankers.size()) + 1, face.emblemTID, face.name});
    }
    return S_SUCCESS;
});

// The best, or those around the player.
const Handler rankings([](Session& player, const Net::R_RANKBREAKER_RANKINGLIST& asked,
                          Net::A_RANKBREAKER_RANKINGLIST& answer) {
    constexpr int most = 50, around = 5;
    const auto ranker = FindRanker(player, asked.rankerUID);
    if (!ranker) return E_CHALLENGE_NOT_EXIST_DATATABLE;
    const Contest contest = Contest::Of(player, *ranker);
    const int own = contest.RankOf(player.account), all = int(contest.challengers.size());
    const int first = asked.isTopRank ? 1 : std::max(1, own - around);
    const int last = std::min(all, asked.isTopRank ? most : own ? own + around : 0);
    answer.rankerUID = ranker->uid;
    answer.list = asked.isTopRank;
    for (int rank = first; rank <= last; ++rank) {
        const Challenger& each = contest.challengers[size_t(rank - 1)];
        const auto face = Ladder::FaceOf(player, each.account);
        answer.rows.push_back({each.account, each.point, rank, face.emblemTID, face.name});
    }
    return S_SUCCESS;
});

const Handler team([](Session& player, const Net::R_RANKBREAKER_ROSTERINFO& asked,
                      Net::A_RANKBREAKER_ROSTERINFO& answer) {
    const auto ranker = FindRanker(player, asked.rankerUID);
    if (!ranker) return E_CHALLENGE_NOT_EXIST_DATATABLE;
    const auto entrant = TeamOf(player, *ranker);
    answer.rankerUID = ranker->uid;
    answer.accountName = ranker->name;
    answer.accountID = ranker->account;
    answer.teamGroupTID = TeamListTBL::GetData(entrant.team.teamTID)->teamGroupTID;
    answer.emblemTID = entrant.team.emblemTID;
    answer.uniformTID = entrant.team.wear.uniformTID;
    answer.uniformEffTID = entrant.team.wear.uniformEffectTID;
    answer.patchEffTID = answer.patchTID = entrant.team.wear.patchEffectTID;
    for (auto& card : entrant.players) {
        auto design = PlayerTBL::GetData(card.cardTID);
        answer.cards.push_back({card.cardTID, card.enhance, design ? design->conditionTID : 0, card.trainingCount,
                                card.trainingStats, card.skillTIDs});
        const bool isPitcher = card.places.pitcherSlot != Net::MATCH_PLACES::none;
        answer.lineup.push_back({card.cardTID, isPitcher ? card.places.pitcherPosition : card.places.batterPosition,
                                 isPitcher ? card.places.pitcherSlot : card.places.batterSlot});
    }
    answer.staff = entrant.staff;
    answer.teamDecks = entrant.decks;
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Challenge
