#include "protocol/packets/LineupPackets.h"
#include "protocol/packets/OfficialPackets.h"
#include "protocol/packets/ProfilePackets.h"
#include "service/neighbours/Deeds.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "tests/club/Club.h"
#include "tests/service/championship/Contest.h"

using namespace Service::Cups;
using enum Net::ReturnCode;

namespace {
struct OfficialCups : WithContest {
    Contestant kim = Come("kim"), lee = Come("lee");

    Net::A_CHAMP_OFFICIAL_INFO List(Contestant& who) {
        return Get<Net::A_CHAMP_OFFICIAL_INFO>(who.game, Net::R_CHAMP_OFFICIAL_INFO());
    }
    Net::A_CHAMP_PRELIMINARY_INFO Tryouts(Contestant& who) {
        return Get<Net::A_CHAMP_PRELIMINARY_INFO>(who.game, Net::R_CHAMP_PRELIMINARY_INFO{100});
    }
    Net::ReturnCode JoinOpen(Contestant& who, int playerTypeTID = leagueTeams) {
        int open = 0;
        for (auto& room : List(who).rooms)
            if (room.head.playerTypeTID == playerTypeTID) open = room.head.officialID;
        return Ask<Net::A_CHAMP_OFFICIAL_JOIN>(who.game, Net::R_CHAMP_OFFICIAL_JOIN{open, teamTID, {}});
    }
    Net::ReturnCode Seek(Contestant& who) {
        return Ask<Net::A_CHAMP_PRELIMINARY_Q_JOIN>(who.game, Net::R_CHAMP_PRELIMINARY_Q_JOIN());
    }
    // As if he had won so often.
    void SetWins(const Contestant& who, int wins) {
        store.Run("UPDATE cupMember SET wins = ? WHERE account = ?", wins, who.account);
    }
};
}  // namespace

TEST_F(OfficialCups, LeadThroughTryoutsToATitle) {
    ASSERT_EQ(JoinOpen(kim), S_SUCCESS);
    EXPECT_EQ(JoinOpen(kim), E_CHAMP_ALREADY_JOIN_CHAMP);
    EXPECT_EQ(Seek(kim), E_CHAMP_OFFICIAL_PRELIMINARY_IS_END);
    Later(601);
    EXPECT_EQ(JoinOpen(lee), S_SUCCESS) << "the next one is open already";

    ASSERT_EQ(Seek(kim), S_SUCCESS);
    Pass(7);
    ASSERT_TRUE(HearsOfMatch(kim)) << "against an invented member, as nobody else came";
    EXPECT_EQ(kim.called.gameType, 8);
    EXPECT_EQ(Ask<Net::A_CHAMP_PRELIMINARY_Q_CANCEL>(kim.game, Net::R_CHAMP_PRELIMINARY_Q_CANCEL()), S_SUCCESS);
    ASSERT_EQ(TakeSeat(kim), S_SUCCESS);
    Play(kim, 50);
    kim.seat.reset();
    Pass(3);
    EXPECT_EQ(Tryouts(kim).isMatchPlaying, 1);
    EXPECT_EQ(Seek(kim), E_CHAMP_PRELIMINARY_IS_EXISTS_MATCH);
    const auto seat = Get<Net::A_CHAMP_PRELIMINARY_MATCH_CONTINUE>(kim.game, Net::R_CHAMP_PRELIMINARY_MATCH_CONTINUE());
    ASSERT_EQ(TakeSeat(kim, "kim", seat.matchID), S_SUCCESS);
    Play(kim);
    kim.seat.reset();
    const auto paid = Hears<Net::E_NETWORKMATCH_MATCH_END_CHAMP_PRELIMINARY>(kim.game);
    ASSERT_TRUE(paid);
    const auto after = Tryouts(kim);
    EXPECT_EQ(after.winCount + after.loseCount, 1);
    EXPECT_EQ(after.tryoutPoint, paid->tryoutPoint);
    int wins = 0, losses = 0;
    for (auto& rank : after.ranking.ranks) {
        wins += rank.winCount;
        losses += rank.loseCount;
    }
    EXPECT_EQ(wins, losses) << "each match stands in both rows";

    SetWins(kim, 10);
    Later(20 * 60);
    EXPECT_EQ(Tryouts(kim).tryoutRank, 1);
    Later(11 * 60);
    const auto result = Get<Net::A_CHAMP_PRELIMINARY_RESULT>(kim.game, Net::R_CHAMP_PRELIMINARY_RESULT());
    EXPECT_EQ(result.isTournament, 1);
    Later(125);
    const auto entry = Get<Net::A_CHAMP_OFFICIAL_ENTER>(kim.game, Net::R_CHAMP_OFFICIAL_ENTER());
    ASSERT_GT(entry.roomID, 0);
    ASSERT_EQ(EnterHall(kim, entry.roomID), S_SUCCESS);
    EXPECT_EQ(Info(kim).members.size(), 8u);

    Later(24 * 3600);
    EXPECT_EQ(CupOf(kim).state, ChampState::End);
    EXPECT_EQ(Posted(kim, prize), 300) << "of the first eight, since he never came";
    const auto champions =
        Get<Net::A_CHAMP_RECORD_OFFICIAL_CHAMPION>(lee.game, Net::R_CHAMP_RECORD_OFFICIAL_CHAMPION{1, 20});
    ASSERT_GT(champions.champions.size(), 2u);
    for (int latest : {0, 1}) EXPECT_TRUE(champions.champions[size_t(latest)].roomName.starts_with("Open Cup"));
    lee.game.Send(Net::R_CHAMP_OFFICIAL_INFO());
    EXPECT_TRUE(Hears<Net::E_CHAMP_PRELIMINARY_RESULT>(lee.game)) << "he has never played";
    EXPECT_EQ(JoinOpen(lee), S_SUCCESS);
}

TEST_F(OfficialCups, WaitForNobodyButPeopleWhoAreHere) {
    ASSERT_EQ(JoinOpen(kim), S_SUCCESS);
    EXPECT_EQ(CupOf(kim).state, ChampState::Wait) << "lee may come too";
    ASSERT_EQ(JoinOpen(lee), S_SUCCESS);
    EXPECT_EQ(CupOf(kim).id, CupOf(lee).id);
    EXPECT_EQ(CupOf(kim).state, ChampState::Tryout);
    SetWins(kim, 2);
    Pass(2);
    EXPECT_EQ(CupOf(kim).state, ChampState::Tryout) << "lee has games left";
    SetWins(lee, 2);
    Pass(2);
    EXPECT_EQ(CupOf(kim).state, ChampState::TryoutReward);
    for (auto* who : {&kim, &lee}) {
        EXPECT_EQ(CupOf(*who).state, ChampState::TryoutReward);
        EXPECT_EQ(Get<Net::A_CHAMP_PRELIMINARY_RESULT>(who->game, Net::R_CHAMP_PRELIMINARY_RESULT()).isTournament, 1);
        Pass(2);
    }
    EXPECT_EQ(CupOf(kim).state, ChampState::Tournament);
}

// One sits in his tryout for ever.
TEST_F(OfficialCups, NobodyHoldsUpTheOthers) {
    for (auto* who : {&kim, &lee}) ASSERT_EQ(JoinOpen(*who), S_SUCCESS);
    ASSERT_EQ(Seek(lee), S_SUCCESS);
    lee.Search();
    Pass(7);
    EXPECT_EQ(Tryouts(lee).isMatchPlaying, 0) << "he has looked for another match since";
    ASSERT_EQ(Seek(kim), S_SUCCESS);
    Pass(7);
    ASSERT_TRUE(HearsOfMatch(kim));
    ASSERT_EQ(TakeSeat(kim), S_SUCCESS);
    auto askForResult = [&] {
        return Ask<Net::A_CHAMP_PRELIMINARY_RESULT>(lee.game, Net::R_CHAMP_PRELIMINARY_RESULT());
    };
    Later(21 * 60);
    EXPECT_EQ(askForResult(), E_CHAMP_OFFICIAL_PRELIMINARY_IS_BLOCK) << "he may finish";
    Later(5 * 60);
    EXPECT_EQ(askForResult(), S_SUCCESS);
}

TEST_F(OfficialCups, WithoutOpponentsThereIsNone) {
    ASSERT_EQ(JoinOpen(kim), S_SUCCESS);
    for (auto& who : Service::NeighbourTBL::GetDatas())
        store.Run("INSERT INTO cupMember (cup, account, joined, team) VALUES (999, ?, 0, x'')", who.accountID);
    Later(601);
    SetWins(kim, 1);
    Later(31 * 60);
    Later(125);
    EXPECT_EQ(JoinOpen(kim), S_SUCCESS) << "it was called off";
}

TEST_F(OfficialCups, PeopleMeetEachOtherInTryouts) {
    for (auto* who : {&kim, &lee}) ASSERT_EQ(JoinOpen(*who), S_SUCCESS);
    Later(601);
    auto meet = [&] {
        for (auto* who : {&kim, &lee}) ASSERT_EQ(Seek(*who), S_SUCCESS);
        for (auto* who : {&kim, &lee}) ASSERT_TRUE(HearsOfMatch(*who));
    };
    meet();
    ASSERT_EQ(TakeSeat(kim), S_SUCCESS);
    Pass(20);
    for (auto* who : {&kim, &lee}) EXPECT_EQ(Tryouts(*who).loseCount, 0) << "lee's game never came";
    meet();
    for (auto* who : {&kim, &lee}) ASSERT_EQ(TakeSeat(*who), S_SUCCESS);
    // Both leave for good.
    kim.seat.reset(), lee.seat.reset();
    Pass(2);
    Later(31 * 60);
    for (auto* who : {&kim, &lee}) {
        const auto result = Get<Net::A_CHAMP_PRELIMINARY_RESULT>(who->game, Net::R_CHAMP_PRELIMINARY_RESULT());
        EXPECT_EQ(result.loseCount, 1);
        EXPECT_EQ(result.isTournament, 0);
        EXPECT_EQ(JoinOpen(*who), S_SUCCESS);
    }
}

TEST_F(OfficialCups, ATryoutIsLostWithTheServiceUnderIt) {
    ASSERT_EQ(JoinOpen(kim), S_SUCCESS);
    Later(601);
    for (int lost : {1, 2}) {
        EXPECT_EQ(CupOf(kim).state, ChampState::Tryout);
        store.Run("UPDATE cupMember SET isPlaying = 1 WHERE account = ?", kim.account);
        Pass(2);
        EXPECT_EQ(Tryouts(kim).loseCount, lost);
    }
    EXPECT_EQ(CupOf(kim).state, ChampState::TryoutReward) << "he is offered no third";
}

// The greatest cup, of 32 clubs in groups. There is one a week, and it waits for him.
TEST_F(OfficialCups, OfThisWeekIsPlayedOnce) {
    using namespace Service;
    for (auto* who : {&kim, &lee}) ASSERT_EQ(Ask<Net::A_MYCLUB_CREATE>(who->game, Net::R_MYCLUB_CREATE{1}), S_SUCCESS);
    auto greatest = [&] {
        for (auto& room : List(lee).rooms)
            if (room.head.roomName.starts_with("Grand Cup")) return room.head;
        return Net::CHAMP_OFFICIAL_HEAD();
    };
    Later(3 * 3600);
    const auto open = greatest();
    ASSERT_GT(open.officialID, 0);
    const Net::R_CHAMP_OFFICIAL_JOIN join{open.officialID, 0, {}};
    ASSERT_EQ(Ask<Net::A_CHAMP_OFFICIAL_JOIN>(kim.game, join), S_SUCCESS);
    Later(601);
    EXPECT_EQ(Ask<Net::A_CHAMP_OFFICIAL_JOIN>(lee.game, join), E_CHAMP_JOIN_IS_EXPIRED_TIME)
        << "it goes on without him";
    SetWins(kim, 10);
    Pass(1);
    ASSERT_EQ(Ask<Net::A_CHAMP_PRELIMINARY_RESULT>(kim.game, Net::R_CHAMP_PRELIMINARY_RESULT()), S_SUCCESS);
    Pass(1);
    const auto entry = Get<Net::A_CHAMP_OFFICIAL_ENTER>(kim.game, Net::R_CHAMP_OFFICIAL_ENTER());
    ASSERT_EQ(EnterHall(kim, entry.roomID), S_SUCCESS);
    const auto told = Info(kim);
    EXPECT_EQ(told.matches.size(), 31u);
    Later(10);
    int ready = 0;
    while (auto notice = Hears<Net::E_CHAMP_CHANGE_READY_STATE>(*kim.hall)) {
        ++ready;
        auto isHim = [&](auto& each) { return each.member.profile.user.accountID == notice->accountID; };
        EXPECT_TRUE(std::ranges::any_of(told.members, isHim)) << "his game knows nobody who fell out in the tryouts";
    }
    EXPECT_GT(ready, 0);
    EXPECT_EQ(greatest().officialID, open.officialID) << "others see how far it is";
    Later(3 * 3600);
    EXPECT_EQ(Posted(kim, prize), 400) << "of the first 32, since he never came";
    EXPECT_EQ(greatest().officialID, 0);
    const DateTime played = Clock::Now();
    Later(7 * 24 * 3600);
    EXPECT_GT(greatest().officialID, open.officialID);
    server.As(kim.account, [&](Session& player) {
        const DateTime week = Neighbours::Week::BeginOf(Neighbours::Week::At(played).number);
        const Neighbours::Deeds deeds(player, week, week + TimeSpan::FromDays(7));
        Neighbours::Tally all;
        for (auto& who : NeighbourTBL::GetDatas()) all += deeds.Played(who.accountID, Neighbours::Mode::Cup);
        EXPECT_EQ(std::pair(all.win, all.lose), std::pair(31, 30)) << "they have played this one, and none alone";
    });

    auto champions = [&] {
        const auto told =
            Get<Net::A_CHAMP_RECORD_OFFICIAL_CHAMPION>(lee.game, Net::R_CHAMP_RECORD_OFFICIAL_CHAMPION{1, 20});
        std::vector<std::tuple<int, std::string, DateTime>> named;
        for (auto& champion : told.champions)
            named.emplace_back(champion.accountID, champion.roomName, champion.endDate);
        return named;
    };
    const auto before = champions();
    EXPECT_EQ(before.size(), 12u) << "one a week";
    EXPECT_EQ(before, champions());
    for (auto& [account, cup, ended] : before) {
        if (!Service::Neighbours::isOne(account)) continue;
        const auto title = Get<Net::A_ACCOUNT_GAMEINFO>(lee.game, Net::R_ACCOUNT_GAMEINFO{account}).championship;
        EXPECT_GT(title.officialIndex, 0);
        EXPECT_GE(title.end, ended) << "his last one";
        const bool isThisOne = title.end == ended;
        EXPECT_EQ(title.name == cup, isThisOne);
        EXPECT_TRUE(!isThisOne || title.tournamentRound > title.championshipRound) << "he has won it";
    }
}

namespace {
struct CupOfClubs : WithClub {
    static Cup WithLimit(const ChampionshipLineupConditionData& limit) {
        constexpr int ofClubs = 2;
        Cup cup;
        cup.playerTypeTID = ofClubs;
        do ++cup.officialID;
        while (cup.limit()->TID != limit.TID);
        return cup;
    }
};
}  // namespace

TEST_F(CupOfClubs, HasALimitThatANewClubAndEnoughNeighboursKeep) {
    constexpr int members = 14;
    ASSERT_TRUE(Found());
    for (auto& limit : ChampionshipLineupConditionTBL::GetDatas()) {
        SCOPED_TRACE(limit.TID);
        const Cup cup = WithLimit(limit);
        EXPECT_NO_THROW(cup.Build(*server->Find(account()), 0, {}));
        EXPECT_GE(std::ranges::count_if(
                      Service::NeighbourTBL::GetDatas(),
                      [&](auto& who) { return Team::OfNeighbour(*cup.teams(), who.accountID, 0).Keeps(limit); }),
                  members);
    }
}

TEST_F(CupOfClubs, RefusesATeamThatIsTooStrong) {
    ASSERT_TRUE(Found());
    const Cup cup = WithLimit(ChampionshipLineupConditionTBL::GetDatas()[0]);
    store.Run("UPDATE card SET trained = ?", std::string(2 * +PlayerDetailStat::Max, '5'));  // 85 more of everything
    try {
        cup.Build(*server->Find(account()), 0, {});
        FAIL();
    } catch (const Service::Refusal& refusal) {
        EXPECT_EQ(refusal.code, E_CHAMP_JOIN_CONDITION_TEAMGROUP);
    }
}
