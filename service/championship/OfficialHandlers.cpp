#include <ranges>
#include <set>

#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "foundation/tables/StringTBL.h"
#include "service/account/Wallet.h"
#include "service/championship/Describe.h"
#include "service/championship/Lobby.h"
#include "service/championship/Official.h"
#include "service/championship/Prizes.h"
#include "service/championship/TryoutMatch.h"
#include "service/duel/QuickMatching.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "texts/Championship.h"

// What the game's own server tells of official championships. Their bracket is played like that of any room.
namespace Service::Cups::Official {
namespace {
Cup FindOfficial(Session& player, int officialID) {
    auto cup = Cup::Find(player.store(), officialID);
    if (!cup || !cup->officialID) throw Refusal{E_CHAMP_NOT_EXISTS};
    return *cup;
}

Cup OwnOfficial(Session& player) {
    auto cup = Cup::Of(player.store(), player.account);
    if (!cup || !cup->officialID) throw Refusal{E_CHAMP_NOT_EXISTS};
    return *cup;
}

// --- The lobby ---

Net::CHAMP_OFFICIAL_HEAD HeadOf(const Cup& cup) {
    Net::CHAMP_OFFICIAL_HEAD head;
    head.officialID = cup.officialID;
    head.roomID = cup.state >= ChampState::Tournament ? cup.id : 0;
    head.champState = uint8_t(cup.state);
    head.roomName = cup.name;
    head.roundNo = cup.round;
    head.memberCount = Entered(cup, Day::UnixNow());
    head.inningTID = cup.inningTID;
    head.entryTID = cup.entryTID;
    head.playerTypeTID = cup.playerTypeTID;
    head.limits = LimitsOf(cup);
    return head;
}

Net::A_CHAMP_OFFICIAL_INFO::Room Listed(const Cup& cup) {
    Net::A_CHAMP_OFFICIAL_INFO::Room room;
    const Prize best = PrizeOf(cup, RankType::Winner);
    room.head = HeadOf(cup);
    if (cup.limit()) room.joinLimitName = StringTBL::GetString(Texts::one);
    room.winnerItemTID = best.itemTID;
    room.winnerItemCount = int(best.count);
    room.remainSec = SecondsLeft(cup);
    room.dates = {ToDate(cup.tryoutStart), ToDate(TryoutEnd(cup)), ToDate(cup.DateOf(1)),
                  ToDate(cup.DateOf(cup.size()->maxRound + 1))};
    return room;
}

const Handler listOfficials([](Session& player, const Net::R_CHAMP_OFFICIAL_INFO&, Net::A_CHAMP_OFFICIAL_INFO& answer) {
    Neighbours::MoveIn(player);
    TellMissed(player);
    const std::vector<Cup> open = KeepOpen(player.store());
    const auto own = Cup::Of(player.store(), player.account);
    if (own && own->officialID) {
        const Member& member = *own->MemberOf(player.account);
        const Standing standing = StandingOf(member);
        answer.rooms.push_back(Listed(*own));
        answer.roundNo = own->bracket.Reached(member.seed);
        answer.isMatchEnd = own->bracket.IsBeaten(member.seed);
        answer.winCount = standing.wins;
        answer.loseCount = standing.losses;
        answer.tryoutPoint = standing.points();
        answer.tryoutRank = Ranking(*own).RankOf(player.account);
    }
    for (auto& cup : open)
        if (!own || own->id != cup.id) answer.rooms.push_back(Listed(cup));
    return S_SUCCESS;
});

const Handler joinOfficial([](Session& player, const Net::R_CHAMP_OFFICIAL_JOIN& asked,
                              Net::A_CHAMP_OFFICIAL_JOIN& answer) {
    Cup cup = FindOfficial(player, asked.officialID);
    if (cup.state != ChampState::Wait || cup.deadline <= Day::UnixNow()) return E_CHAMP_JOIN_IS_EXPIRED_TIME;
    cup.Join(player.store(), player.account, Day::UnixNow(), cup.Build(player, asked.teamTID, asked.lineup));
    OnJoined(player.server, cup, Day::UnixNow());
    cup.Save(player.store());
    NoteStanding(player.store(), cup, cup.Require(player.account), Day::UnixNow());
    answer.officialID = cup.officialID;
    answer.wallet = Wallet::All(player);
    return S_SUCCESS;
});

const Handler enterOfficial([](Session& player, const Net::R_CHAMP_OFFICIAL_ENTER&,
                               Net::A_CHAMP_OFFICIAL_ENTER& answer) {
    const Cup cup = OwnOfficial(player);
    answer.roomID = IsInTournament(cup, player.account) ? player.server.The<Hall>().SecretOf(player.account) : 0;
    answer.officialID = cup.officialID;
    answer.champState = uint8_t(StateOf(cup));
    return S_SUCCESS;
});

// --- Tryouts ---

void Tell(Session& player, const Ranking& ranking, int first, int count, Net::CHAMP_RANKING& told) {
    constexpr int most = 100;
    const auto last = std::min(int64_t{first} + std::clamp(count, 0, most), std::ssize(ranking) + 1);
    for (int rank = std::max(first, 1); rank < last; ++rank) {
        const Standing& standing = ranking[size_t(rank - 1)];
        told.ranks.push_back({int(standing.account), standing.points(), rank, standing.wins, 0, standing.losses});
        told.users.push_back(ProfileOf(player, standing.account).user);
    }
}

const Handler tellTryout([](Session& player, const Net::R_CHAMP_PRELIMINARY_INFO& asked,
                            Net::A_CHAMP_PRELIMINARY_INFO& answer) {
    const Cup cup = OwnOfficial(player);
    const Member& member = *cup.MemberOf(player.account);
    const Ranking ranking(cup);
    const Standing standing = StandingOf(member);
    const Prize best = PrizeOf(cup, RankType::Winner);
    answer.isMatchPlaying = TryoutMatch::Of(player.server, cup, player.account) != nullptr;
    answer.winCount = standing.wins;
    answer.loseCount = standing.losses;
    answer.basePoint = ranking.PointsOf(cup.size()->entryMax);
    answer.tryoutPoint = standing.points();
    answer.tryoutRank = ranking.RankOf(player.account);
    answer.isReward = member.isTold;
    answer.totalPlayUserCount = int(ranking.size());
    answer.head = HeadOf(cup);
    answer.winnerItemTID = best.itemTID;
    answer.winnerItemCount = int(best.count);
    answer.remainSec = SecondsLeft(cup);
    Tell(player, ranking, 1, asked.count, answer.ranking);
    return S_SUCCESS;
});

void TellRanks(Session& player, int officialID, int first, int count, Net::CHAMP_RANKS& answer) {
    const Cup cup = FindOfficial(player, officialID);
    const Ranking ranking(cup);
    answer.basePoint = ranking.PointsOf(cup.size()->entryMax);
    if (const Member* member = cup.MemberOf(player.account)) {
        const Standing own = StandingOf(*member);
        answer.tryoutPoint = own.points();
        answer.tryoutRank = ranking.RankOf(player.account);
        answer.winCount = own.wins;
        answer.loseCount = own.losses;
    }
    const bool isAroundHim = first == 0;
    Tell(player, ranking, isAroundHim ? std::max(answer.tryoutRank - count / 2, 1) : first, count, answer.ranking);
}
const Handler tellBest([](Session& player, const Net::R_CHAMP_PRELIMINARY_INFO_RANK_TOP& asked,
                          Net::A_CHAMP_PRELIMINARY_INFO_RANK_TOP& answer) {
    TellRanks(player, asked.officialID, std::max(asked.first, 1), asked.count, answer);
    return S_SUCCESS;
});
const Handler tellAroundHim([](Session& player, const Net::R_CHAMP_PRELIMINARY_INFO_RANK_MY& asked,
                               Net::A_CHAMP_PRELIMINARY_INFO_RANK_MY& answer) {
    TellRanks(player, asked.officialID, 0, asked.count, answer);
    return S_SUCCESS;
});

const Handler seekTryout([](Session& player, const Net::R_CHAMP_PRELIMINARY_Q_JOIN&, Net::A_CHAMP_PRELIMINARY_Q_JOIN&) {
    Cup cup = OwnOfficial(player);
    if (cup.state != ChampState::Tryout) return E_CHAMP_OFFICIAL_PRELIMINARY_IS_END;
    if (cup.deadline - Day::UnixNow() <= cup.length()->shutdownTime * secondsOfAMinute)
        return E_CHAMP_OFFICIAL_PRELIMINARY_IS_BLOCK;
    if (!player.server.The<Duel::QuickMatching>().IsFree(player.account)) return E_CHAMP_PRELIMINARY_IS_EXISTS_MATCH;
    if (StandingOf(cup.Require(player.account)).games() >= mostTryouts) return E_CHAMP_PRELIMINARY_IS_MATCH_OVER;
    player.server.The<TryoutQueue>().Join(player, cup);
    return S_SUCCESS;
});

// His game says so too as soon as his match begins, which goes on.
const Handler seekNoMore([](Session& player, const Net::R_CHAMP_PRELIMINARY_Q_CANCEL&,
                            Net::A_CHAMP_PRELIMINARY_Q_CANCEL&) {
    player.server.The<TryoutQueue>().Leave(player.account);
    return S_SUCCESS;
});

const Handler resumeTryout([](Session& player, const Net::R_CHAMP_PRELIMINARY_MATCH_CONTINUE&,
                              Net::A_CHAMP_PRELIMINARY_MATCH_CONTINUE& answer) {
    const Duel::Room* room = TryoutMatch::Of(player.server, OwnOfficial(player), player.account);
    if (!room) return E_CHAMP_PRELIMINARY_IS_CONTINUE_END;
    const auto [host, port] = player.server.AddressFor(player, SERVER_TYPE::ASERVER);
    answer = {room->seats[room->SideOf(player.account)].secret, {host}, port};
    return S_SUCCESS;
});

const Handler countTryouts([](Session& player, const Net::R_CHAMP_PRELIMINARY_MATCH_COUNT&,
                              Net::A_CHAMP_PRELIMINARY_MATCH_COUNT& answer) {
    const Cup cup = OwnOfficial(player);
    const Standing standing = StandingOf(*cup.MemberOf(player.account));
    answer.winCount = standing.wins;
    answer.loseCount = standing.losses;
    return S_SUCCESS;
});

// Who doesn't go on is free again.
const Handler tellTryoutResult([](Session& player, const Net::R_CHAMP_PRELIMINARY_RESULT&,
                                  Net::A_CHAMP_PRELIMINARY_RESULT& answer) {
    Cup cup = OwnOfficial(player);
    if (cup.state < ChampState::TryoutReward) return E_CHAMP_OFFICIAL_PRELIMINARY_IS_BLOCK;
    static_cast<Net::CHAMP_TRYOUT_REWARD&>(answer) = TryoutResultOf(cup, player.account);
    cup.Require(player.account).isTold = true;
    answer.isTournament ? cup.Save(player.store()) : cup.Dismiss(player.store(), player.account);
    return S_SUCCESS;
});

// --- Details, and who has won before ---

const Handler tellRewards([](Session& player, const Net::R_CHAMP_OFFICIAL_DETAILINFO_REWARD& asked,
                             Net::A_CHAMP_OFFICIAL_DETAILINFO_REWARD& answer) {
    const Cup cup = FindOfficial(player, asked.officialID);
    answer.entryTID = cup.entryTID;
    answer.rewards = RewardsOf(cup);
    return S_SUCCESS;
});

const Handler tellRules([](Session& player, const Net::R_CHAMP_OFFICIAL_DETAILINFO_RULE& asked,
                           Net::A_CHAMP_OFFICIAL_DETAILINFO_RULE& answer) {
    const Cup cup = FindOfficial(player, asked.officialID);
    answer.officialID = cup.officialID;
    answer.officialName = cup.name;
    answer.state = uint8_t(cup.state);
    answer.playerTypeTID = cup.playerTypeTID;
    answer.inningTID = cup.inningTID;
    answer.entryTID = cup.entryTID;
    answer.joinStart = ToDate(cup.tryoutStart - recruitSeconds);
    answer.tryoutStart = ToDate(cup.tryoutStart);
    answer.tryoutEnd = ToDate(TryoutEnd(cup));
    answer.tournamentStart = ToDate(cup.DateOf(1));
    for (int round = 1; round <= cup.size()->maxRound; ++round)
        answer.rounds.push_back({round, ToDate(cup.DateOf(round))});
    answer.tournamentEnd = ToDate(cup.DateOf(cup.size()->maxRound + 1));
    return S_SUCCESS;
});

const Handler tellChampions([](Session& player, const Net::R_CHAMP_RECORD_OFFICIAL_CHAMPION& asked,
                               Net::A_CHAMP_RECORD_OFFICIAL_CHAMPION& answer) {
    Neighbours::MoveIn(player);
    const int most = ChampionshipDefineTBL::GetData(ChampionshipDefineData::OfficialGenerationListMax);
    std::set<int64_t> known;
    for (auto& champion : Champions(player.store()) | std::views::drop(std::max(asked.first, 1) - 1) |
                              std::views::take(std::clamp(asked.count, 0, most))) {
        if (known.insert(champion.account).second) answer.users.push_back(ProfileOf(player, champion.account));
        auto& told = answer.champions.emplace_back();
        told.accountID = int(champion.account);
        told.roomName = champion.name;
        told.rosterTID = champion.playerTypeTID;
        told.endDate = ToDate(champion.ended);
    }
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Cups::Official
