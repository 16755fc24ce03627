#include "service/duel/Rooms.h"

#include <random>

#include "cards/RosterType.h"
#include "cards/items/ItemTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/quickmatch/QuickMatchTeamTBL.h"
#include "protocol/packets/InvitationPackets.h"
#include "protocol/packets/LineupPackets.h"
#include "protocol/packets/StaffPackets.h"
#include "service/social/Friends.h"
#include "tests/service/duel/Rivals.h"

using enum Net::ReturnCode;

namespace {
struct DuelRooms : WithRivals {
    Rival kim = Enter("kim"), lee = Enter("lee");

    // Steps of two on their way to a match. Kim is the host.
    enum Step { Search, Pair, KimIsThere, BothAreThere, KimBringsTeam, BothAreKnown, KimIsReady, Play };
    void Go(Step last) {
        const std::function<void()> steps[] = {
            [&] {
                kim.Search();
                EXPECT_TRUE(Hears<Net::A_QUICKMATCH_RANDOM_Q_JOIN>(kim.game));
            },
            [&] {
                lee.Search();
                EXPECT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
            },
            [&] { EXPECT_EQ(TakeSeat(kim), S_SUCCESS); },
            [&] { EXPECT_EQ(TakeSeat(lee), S_SUCCESS); },
            [&] { EXPECT_EQ(BringTeam(kim, 11), S_SUCCESS); },
            [&] { EXPECT_EQ(BringTeam(lee, 12), S_SUCCESS); },
            [&] { EXPECT_EQ(Ready(kim), S_SUCCESS); },
            [&] { EXPECT_EQ(Ready(lee), S_SUCCESS); },
        };
        for (int step = 0; step <= last; ++step) steps[step]();
    }
    Net::ReturnCode Ready(Rival& rival, uint8_t isReady = 1) {
        return Ask<Net::A_MATCHROOM_READY>(*rival.seat, Net::R_MATCHROOM_READY{isReady});
    }
    bool MayMeetAgain() {
        Go(BothAreKnown);
        auto code = Ask<Net::A_MATCHROOM_DESTROY>(*kim.seat, Net::R_MATCHROOM_DESTROY());
        return code == S_SUCCESS && Hears<Net::E_MATCHROOM_DESTROY>(*lee.seat);
    }
    std::tuple<int, int, int> TallyOf(const Rival& rival, int opponent = 1) {
        return store
            .Rows<int, int, int>("SELECT win, draw, lose FROM quickMatchTally WHERE account = ? AND opponent = ?",
                                 rival.account, opponent)
            .at(0);
    }
};
}  // namespace

TEST_F(DuelRooms, TwoWhoSearchMeetWithTheirTeams) {
    Go(Pair);
    EXPECT_EQ(kim.called.gameType, 1);
    EXPECT_EQ(kim.called.port, matches);
    EXPECT_NE(kim.called.matchID, lee.called.matchID) << "each seat has a secret of its own";
    ASSERT_EQ(TakeSeat(kim), S_SUCCESS);
    ASSERT_EQ(TakeSeat(lee), S_SUCCESS);
    EXPECT_TRUE(Hears<Net::E_NETWORKMATCH_LOAD_USERLINEUP_DATA>(*kim.seat));
    Pass(3);
    EXPECT_TRUE(Hears<Net::E_NETWORKMATCH_LOAD_USERLINEUP_DATA>(*kim.seat)) << "again: his scene was loading";
    ASSERT_EQ(BringTeam(lee, 12), S_SUCCESS);
    ASSERT_EQ(BringTeam(kim, 11), S_SUCCESS);

    auto told = Hears<Net::E_NETWORKMATCH_MATCH_ENTER>(*lee.seat);
    ASSERT_TRUE(told);
    EXPECT_EQ(told->innings, 4);
    EXPECT_EQ(told->creator, kim.account);
    EXPECT_GT(told->stadiumTID, 0);
    EXPECT_GE(told->weatherSetting, 1) << "or each game draws its own";
    EXPECT_GE(told->timeSetting, 1);
    using Service::Duel::home, Service::Duel::away;
    EXPECT_EQ(told->teams[home].accountID, kim.account);
    EXPECT_EQ(told->teams[away].quickTeamTID, 12);
    EXPECT_GT(told->teams[away].uniformTID, 0);
    ASSERT_EQ(told->players[home].size(), 25u);
    int tired = 0;
    for (auto& player : told->players[home]) tired += player.usedStamina > 0;
    EXPECT_EQ(tired, 5) << "the starters, as the match begins late";
}

TEST_F(DuelRooms, OnlyWhoWasCalledGetsTheSeat) {
    Rival stranger = Enter("stranger");
    Go(Pair);
    EXPECT_NE(TakeSeat(stranger, "stranger", kim.called.matchID), S_SUCCESS) << "a secret of somebody else";
    EXPECT_NE(TakeSeat(stranger, "kim", kim.called.matchID + 1), S_SUCCESS) << "guessed";
    EXPECT_NE(TakeSeat(stranger, "kim", lee.called.matchID), S_SUCCESS);
    ASSERT_EQ(TakeSeat(kim), S_SUCCESS);
    EXPECT_NE(TakeSeat(stranger, "kim", kim.called.matchID), S_SUCCESS) << "it is taken";
    stranger.seat.emplace(matches, server.client);
    stranger.seat->Send(Net::R_MATCHROOM_DESTROY());
    stranger.seat->Next(&server);
    EXPECT_FALSE(stranger.seat->isOpen()) << "nobody is heard without a seat";

    // A seat is no game: what is meant for his game still reaches it, and his ticket still works.
    EXPECT_TRUE(server.Find(kim.account)->type == SERVER_TYPE::GSERVER);
    kim.seat->Send(NetUserReconnect{});
    auto refused = Hears<NetUserReconnectResult>(*kim.seat);
    EXPECT_TRUE(refused && refused->result != 0);
    ASSERT_EQ(TakeSeat(lee), S_SUCCESS);
    EXPECT_TRUE(Hears<Net::E_NETWORKMATCH_LOAD_USERLINEUP_DATA>(*kim.seat));
}

TEST_F(DuelRooms, NobodyIsInTwoPlaces) {
    kim.Search();
    ASSERT_TRUE(Hears<Net::A_QUICKMATCH_RANDOM_Q_JOIN>(kim.game));
    const Net::R_QUICKMATCH_RANDOM_Q_JOIN again{11, 2};
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_RANDOM_Q_JOIN>(kim.game, again), E_QUICKMATCH_ALREADY_JOIN_Q);
    lee.Search();
    ASSERT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_RANDOM_Q_JOIN>(kim.game, again), E_QUICKMATCH_ALREADY_JOIN_Q);

    Rival park = Enter("park");
    store.Run("INSERT INTO friendship (account, friend) VALUES (?1, ?2), (?2, ?1)", kim.account, park.account);
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_INVITE>(park.game, Net::R_QUICKMATCH_EXERCISE_INVITE{2, 2, kim.account}),
              E_EXERCISE_JOIN_MATCH);
    server.As(park.account, [&](Service::Session& player) {
        EXPECT_EQ(Service::Friends::Describe(player, kim.account).loginState, Net::FRIEND_BASE::Playing);
        EXPECT_EQ(Service::Friends::Describe(player, park.account).loginState, Net::FRIEND_BASE::Online);
    });
}

TEST_F(DuelRooms, WhoeverLeavesFreesBoth) {
    const std::pair<const char*, std::function<void()>> ways[] = {
        {"hangs up", [&] { kim.seat.reset(); }},
        {"calls it off", [&] { kim.seat->Send(Net::R_MATCHROOM_DESTROY()); }},
        {"cancels the search that is over", [&] { kim.game.Send(Net::R_QUICKMATCH_RANDOM_Q_CANCEL()); }},
    };
    for (Step step : {KimIsThere, BothAreThere, KimBringsTeam, BothAreKnown, KimIsReady})
        for (auto& [how, leave] : ways) {
            SCOPED_TRACE(testing::Message() << "step " << step << ", he " << how);
            Go(step);
            leave();
            if (step == KimIsThere)
                EXPECT_TRUE(Hears<Net::E_QUICKMATCH_RANDOM_Q_CANCEL>(lee.game));
            else
                EXPECT_TRUE(Hears<Net::E_MATCHROOM_DESTROY>(*lee.seat));
            EXPECT_TRUE(MayMeetAgain());
        }
}

TEST_F(DuelRooms, NobodyWaitsForEver) {
    Go(Search);
    Pass(13);
    ASSERT_TRUE(HearsOfMatch(kim)) << "with a neighbour, as nobody else searches";
    Pass(16);
    EXPECT_TRUE(Hears<Net::E_QUICKMATCH_RANDOM_Q_CANCEL>(kim.game)) << "he never came";

    Go(KimIsThere);
    Pass(16);
    EXPECT_TRUE(Hears<Net::E_MATCHROOM_DESTROY>(*kim.seat)) << "his rival never came";
    EXPECT_TRUE(Hears<Net::E_QUICKMATCH_RANDOM_Q_CANCEL>(lee.game));

    Go(KimBringsTeam);
    Pass(61);
    EXPECT_TRUE(Hears<Net::E_MATCHROOM_DESTROY>(*kim.seat)) << "his rival tells no team";

    Go(KimIsReady);
    Pass(36);
    EXPECT_TRUE(Hears<Net::E_MATCHROOM_DESTROY>(*kim.seat)) << "his rival isn't ready";
    EXPECT_TRUE(MayMeetAgain());
}

TEST_F(DuelRooms, TheHostAloneDecidesTheRules) {
    Go(BothAreKnown);
    const Net::R_MATCHROOM_GAME_CHANGE nine{9, 200002, 0, 0};
    EXPECT_EQ(Ask<Net::A_MATCHROOM_GAME_CHANGE>(*lee.seat, nine), E_MATCHROOM_NO_PERMISSION);
    EXPECT_EQ(Ask<Net::A_MATCHROOM_EXPEL>(*lee.seat, Net::R_MATCHROOM_EXPEL()), E_MATCHROOM_NO_PERMISSION);
    EXPECT_NE(Ask<Net::A_MATCHROOM_GAME_CHANGE>(*kim.seat, Net::R_MATCHROOM_GAME_CHANGE{7, 200002, 0, 0}), S_SUCCESS);
    ASSERT_EQ(Ask<Net::A_MATCHROOM_GAME_CHANGE>(*kim.seat, nine), S_SUCCESS);
    for (Rival* rival : {&kim, &lee}) {
        auto told = Hears<Net::E_MATCHROOM_GAME_CHANGE>(*rival->seat);
        ASSERT_TRUE(told) << rival->login;
        EXPECT_EQ(told->innings, 9);
        EXPECT_GE(told->weatherOptionTID, 1) << "chance is settled here, once for both";
        EXPECT_EQ(told->pitchCount, 0);
        for (auto& player : told->players[0]) EXPECT_EQ(player.usedStamina, 0);
    }
    ASSERT_EQ(Ask<Net::A_MATCHROOM_READY>(*lee.seat, Net::R_MATCHROOM_READY{1}), S_SUCCESS);
    ASSERT_EQ(Ask<Net::A_MATCHROOM_GAME_CHANGE>(*kim.seat, Net::R_MATCHROOM_GAME_CHANGE{4, 200002, 0, 0}), S_SUCCESS);
    for (bool isReady : {true, false})
        EXPECT_EQ(Hears<Net::E_MATCHROOM_READY>(*lee.seat)->isReady, isReady) << "he was for nine innings";
}

TEST_F(DuelRooms, TheyPlayWhereTheHomeTeamLivesUnlessTheHostHasChosen) {
    using Told = Net::E_NETWORKMATCH_MATCH_ENTER;
    Go(BothAreKnown);
    Hears<Told>(*lee.seat);
    const auto changeSides = [&] {
        EXPECT_EQ(Ask<Net::A_MATCHROOM_HOME_AWAY_CHANGE>(*kim.seat, Net::R_MATCHROOM_HOME_AWAY_CHANGE()), S_SUCCESS);
        return *Hears<Told>(*lee.seat);
    };
    const auto homeOf = [](const Told& told) {
        return TeamListTBL::GetData(told.teams[Service::Duel::home].teamTID)->teamGround;
    };
    const Told leesHome = changeSides(), kimsHome = changeSides();
    EXPECT_EQ(leesHome.stadiumTID, homeOf(leesHome));
    EXPECT_EQ(kimsHome.stadiumTID, homeOf(kimsHome));
    ASSERT_NE(leesHome.stadiumTID, kimsHome.stadiumTID);
    ASSERT_EQ(Ask<Net::A_MATCHROOM_USER_CHANGE>(*kim.seat, Net::R_MATCHROOM_USER_CHANGE{13, 0, 0, 2, LineupOf(13)}),
              S_SUCCESS);
    EXPECT_EQ(Hears<Net::E_MATCHROOM_GAME_CHANGE>(*lee.seat)->stadiumTID,
              TeamListTBL::GetData(Hears<Net::E_MATCHROOM_USER_CHANGE>(*lee.seat)->teamTID)->teamGround);
    const int chosen = leesHome.stadiumTID;
    ASSERT_EQ(Ask<Net::A_MATCHROOM_GAME_CHANGE>(*kim.seat, Net::R_MATCHROOM_GAME_CHANGE{4, chosen, 0, 0}), S_SUCCESS);
    changeSides();
    EXPECT_EQ(changeSides().stadiumTID, chosen);
}

TEST_F(DuelRooms, ATeamIsWhatTheServiceKnowsOfIt) {
    Go(BothAreKnown);
    using Request = Net::R_MATCHROOM_USER_CHANGE;
    const Request sound{13, 0, 0, 2, LineupOf(13)};
    const std::pair<const char*, void (*)(Request&)> lies[] = {
        {"no such team", [](Request& asked) { asked.quickTeamTID = 5; }},
        {"a club that he hasn't", [](Request& asked) { asked.quickTeamTID = 999; }},
        {"a sixth starter", [](Request& asked) { asked.starter = 5; }},
        {"somebody else's card", [](Request& asked) { asked.lineup.cards[0].cardUID = LineupOf(12).cards[0].cardUID; }},
        {"a card twice", [](Request& asked) { asked.lineup.cards[1].cardUID = asked.lineup.cards[0].cardUID; }},
        {"a place twice", [](Request& asked) { asked.lineup.cards[1].slotIndex = 0; }},
        {"two catchers", [](Request& asked) { asked.lineup.cards[1].position = asked.lineup.cards[0].position; }},
        {"a card short", [](Request& asked) { asked.lineup.cards.pop_back(); }},
        {"nobody", [](Request& asked) { asked.lineup.cards.clear(); }},
    };
    for (auto [what, spoil] : lies) {
        Request asked = sound;
        spoil(asked);
        EXPECT_NE(Ask<Net::A_MATCHROOM_USER_CHANGE>(*lee.seat, asked), S_SUCCESS) << what;
    }
    ASSERT_EQ(Ask<Net::A_MATCHROOM_USER_CHANGE>(*lee.seat, sound), S_SUCCESS);
    auto told = Hears<Net::E_MATCHROOM_USER_CHANGE>(*kim.seat);
    ASSERT_TRUE(told);
    EXPECT_EQ(told->accountID, lee.account);
    EXPECT_EQ(told->quickTeamTID, 13);
    EXPECT_EQ(told->starter, 2);
    EXPECT_EQ(told->uniformItemTID, 103);
    ASSERT_EQ(Ready(lee), S_SUCCESS);
    EXPECT_EQ(Ask<Net::A_MATCHROOM_USER_CHANGE>(*lee.seat, sound), E_MATCHROOM_NO_PERMISSION) << "he said he was ready";
}

TEST_F(DuelRooms, AClubComesWithWhatItHasMadeOfItsCards) {
    Go(BothAreKnown);
    ASSERT_EQ(Ask<Net::A_MYCLUB_CREATE>(lee.game, Net::R_MYCLUB_CREATE{{1}}), S_SUCCESS);
    const auto patch = std::ranges::find(ItemTBL::GetDatas(), ItemEffectType::UniformPatch, &ItemData::itemEffectType);
    store.Run("INSERT INTO item (account, tid, count) VALUES (?, ?, 24)", lee.account, patch->TID);
    ASSERT_EQ(Ask<Net::A_MYCLUB_PATCH_EQUIP>(lee.game, Net::R_MYCLUB_PATCH_EQUIP{int(store.lastId())}), S_SUCCESS);
    store.Run("UPDATE card SET exp = 70, trainings = 3, trained = '05' WHERE account = ? AND slot = 0", lee.account);

    Net::R_MATCHROOM_USER_CHANGE club{999};
    for (auto [uid, position, slot] : store.Rows<int, int, int>(
             "SELECT uid, position, slot FROM card WHERE account = ? AND list = ?", lee.account, RosterType::Lineup))
        club.lineup.cards.push_back({uid, uint8_t(position), uint8_t(slot)});
    ASSERT_EQ(Ask<Net::A_MATCHROOM_USER_CHANGE>(*lee.seat, club), S_SUCCESS);
    auto told = Hears<Net::E_MATCHROOM_USER_CHANGE>(*kim.seat);
    ASSERT_TRUE(told);
    EXPECT_GT(told->teamTID, 0);
    EXPECT_GT(told->uniformItemTID, 0) << "the team's usual one";
    EXPECT_EQ(told->uniformEffect, 0);
    EXPECT_EQ(told->patchItemTID, patch->TID);
    EXPECT_EQ(told->patchEffect, patch->itemEffectValue);
    ASSERT_EQ(told->players.size(), 25u);
    auto trained = std::ranges::count_if(told->players, [](auto& card) {
        return card.exp == 70 && card.trainingCount == 3 && card.trainingStats[0] == 5 && card.cardUID != card.cardTID;
    });
    EXPECT_EQ(trained, 2) << "the first batter and the first starter";
    EXPECT_NE(Ask<Net::A_MATCHROOM_USER_CHANGE>(*kim.seat, club), S_SUCCESS) << "somebody else's club";
}

TEST_F(DuelRooms, BothLoseAMatchThatBothHaveLeft) {
    Go(Play);
    EXPECT_EQ(Ask<Net::A_MATCHROOM_DESTROY>(*kim.seat, Net::R_MATCHROOM_DESTROY()), E_MATCHROOM_DESTROY_FAIL);
    EXPECT_EQ(Ready(lee, 0), E_MATCHROOM_NOT_FOUND_MATCH) << "it has begun";
    kim.seat.reset();
    Pass(3);
    EXPECT_TRUE(store.Rows<int>("SELECT win FROM quickMatchTally").empty()) << "lee plays on";
    store.Run("INSERT INTO friendship (account, friend) VALUES (?1, ?2), (?2, ?1)", kim.account, lee.account);
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_INVITE>(kim.game, Net::R_QUICKMATCH_EXERCISE_INVITE{2, 2, lee.account}),
              E_VERSUS_EXISTS_MATCH)
        << "his match waits";
    for (Rival* rival : {&lee, &kim}) {
        rival->game.Send(Net::N_ACCOUNT_INGAME_QUIT());
        for (int tries = 0; tries < 100; ++tries) server.Serve(1);
        Pass(3);
        EXPECT_EQ(store.Rows<int>("SELECT win FROM quickMatchTally").empty(), rival == &lee) << "kim may come back";
    }
    for (Rival* rival : {&kim, &lee}) EXPECT_EQ(TallyOf(*rival), std::tuple(0, 0, 1)) << rival->login;
    EXPECT_EQ(store.Value<int>("SELECT sum(exp) FROM account"), 0);
    EXPECT_EQ(store.Value<std::string>("SELECT opponentName FROM quickMatchGame WHERE account = ?", kim.account),
              store.Value<std::string>("SELECT name FROM account WHERE id = ?", lee.account));
    EXPECT_EQ((store.Rows<bool, int>("SELECT hasLeft, otherClub FROM quickMatchGame WHERE account = ?", kim.account)),
              (std::vector{std::tuple(true, QuickMatchTeamTBL::GetData(12)->teamTID)}));
}

TEST_F(DuelRooms, AfterAMatchHeHearsWhatHeGotAndMayAskForAnother) {
    Go(Play);
    Pass(130);  // neither game loads: both are given up
    EXPECT_EQ(TallyOf(kim), std::tuple(0, 0, 1));
    const Net::R_QUICKMATCH_EXERCISE_INVITE rematch{1, 2, lee.account, 1};
    EXPECT_NE(Ask<Net::A_QUICKMATCH_EXERCISE_INVITE>(kim.game, rematch), S_SUCCESS) << "they sit there yet";
    for (Rival* rival : {&kim, &lee}) {
        rival->seat.reset();
        EXPECT_TRUE(Hears<Net::E_NETWORKMATCH_MATCH_END_QUICKMATCH>(rival->game)) << "once he has hung up";
    }
    Rival park = Enter("park");
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_INVITE>(park.game, rematch), E_EXERCISE_INVALID_USER) << "a stranger";
    ASSERT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_INVITE>(kim.game, rematch), S_SUCCESS);
    ASSERT_TRUE(Hears<Net::E_QUICKMATCH_EXERCISE_INVITE>(lee.game));
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_ANSWER>(lee.game, Net::R_QUICKMATCH_EXERCISE_ANSWER{1, 1, 2}), S_SUCCESS);
    EXPECT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
    EXPECT_EQ(lee.called.gameType, 1);
    EXPECT_EQ(TakeSeat(kim), S_SUCCESS);
    EXPECT_EQ(TakeSeat(lee), S_SUCCESS);
}

TEST_F(DuelRooms, AFriendIsAskedOnceAndHisSearchEndsTheQuestion) {
    store.Run("INSERT INTO friendship (account, friend) VALUES (?1, ?2), (?2, ?1)", kim.account, lee.account);
    using Told = Net::E_QUICKMATCH_EXERCISE_INVITE;
    const Net::R_QUICKMATCH_EXERCISE_INVITE toLee{2, 2, lee.account, Told::Won}, toKim{2, 2, kim.account};
    ASSERT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_INVITE>(kim.game, toLee), S_SUCCESS);
    EXPECT_EQ(Hears<Told>(lee.game)->modeType, Told::Invitation) << "news are the service's";
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_INVITE>(lee.game, toKim), E_EXERCISE_FAIL_EXERCISE_WAITING);
    lee.Search();
    auto answer = Hears<Net::E_QUICKMATCH_EXERCISE_ANSWER>(kim.game);
    EXPECT_TRUE(answer && !answer->isAgree);
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_INVITE>(kim.game, toLee), E_EXERCISE_JOIN_Q);
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_RANDOM_Q_CANCEL>(lee.game, Net::R_QUICKMATCH_RANDOM_Q_CANCEL()), S_SUCCESS);

    ASSERT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_INVITE>(kim.game, toLee), S_SUCCESS);
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_ANSWER>(lee.game, Net::R_QUICKMATCH_EXERCISE_ANSWER{1, 2, 2}), S_SUCCESS);
    EXPECT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
    EXPECT_EQ(kim.called.gameType, 2);
}

// Whatever a seat sends: the service lives, and the other one is free again or still in his room.
TEST_F(DuelRooms, NoiseHurtsNobodyElse) {
    std::mt19937 chance(7);
    for (Step step : {KimIsThere, BothAreThere, BothAreKnown, Play})
        for (int round = 0; round < 8; ++round) {
            Go(step);
            for (int i = 0; i < 60 && kim.seat->isOpen(); ++i) {
                Bytes bytes(chance() % 64);
                std::ranges::generate(bytes, chance);
                kim.seat->SendPacket(uint16_t(10001 + chance() % 90), bytes);
                server.Serve(0);
            }
            kim.seat.reset();
            if (lee.seat) lee.seat.reset();
            for (Rival* rival : {&kim, &lee}) rival->game.Send(Net::N_ACCOUNT_INGAME_QUIT());  // it would wait for them
            Pass(2);
            kim.game.Send(Net::R_QUICKMATCH_RANDOM_Q_CANCEL());
            Hears<Net::A_QUICKMATCH_RANDOM_Q_CANCEL>(kim.game);
            ASSERT_TRUE(MayMeetAgain());
        }
}
