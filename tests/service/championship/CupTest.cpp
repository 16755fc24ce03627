#include "runtime/base/Random.h"
#include "service/championship/Guests.h"
#include "service/championship/Hall.h"
#include "service/duel/QuickMatching.h"
#include "service/neighbours/Lives.h"
#include "service/server/Day.h"
#include "service/server/PassedTime.h"
#include "service/social/Friends.h"
#include "service/social/Presence.h"
#include "tests/service/championship/Contest.h"

using namespace Service::Cups;
using enum Net::ReturnCode;

namespace {
struct CupRooms : WithContest {
    Contestant kim = Come("kim"), lee = Come("lee");
};
}  // namespace

TEST_F(CupRooms, ALonePlayerGetsThroughAWholeOne) {
    Open(kim, Room(0, isFree, upTo8));
    Ask<Net::A_CHAMP_STARTTIME_REDUCTION>(*kim.hall, Net::R_CHAMP_STARTTIME_REDUCTION());
    EXPECT_EQ(CupOf(kim).members.size(), 1u) << "nobody is there yet";
    Later(45);
    auto info = Info(kim);
    EXPECT_EQ(info.members.size(), 5u);
    EXPECT_EQ(info.cards.size(), 25u);
    EXPECT_EQ(Ask<Net::A_CHAMP_STARTTIME_REDUCTION>(*kim.hall, Net::R_CHAMP_STARTTIME_REDUCTION()), S_SUCCESS);
    EXPECT_EQ(Ask<Net::A_CHAMP_STARTTIME_REDUCTION>(*kim.hall, Net::R_CHAMP_STARTTIME_REDUCTION()),
              E_CHAMP_ALREADY_STARTING);
    Later(60);
    auto start = Hears<Net::E_CHAMP_TOURNAMENT_START>(*kim.hall);
    ASSERT_TRUE(start);
    EXPECT_EQ(start->matches.size(), 7u) << "all rounds";
    EXPECT_EQ(start->roundNo, 1);

    for (int rounds = 0; CupOf(kim).state == ChampState::Tournament; ++rounds) {
        ASSERT_LT(rounds, 6);
        Cup cup = CupOf(kim);
        const int seed = cup.MemberOf(kim.account)->seed;
        if (const Pairing* match = cup.bracket.OpenOf(seed); !match || match->roundNo != cup.round) {
            Later(25);  // the others are quick
            continue;
        }
        Start(kim);
        ASSERT_EQ(code, S_SUCCESS);
        const auto called = Hears<Net::E_MATCH_MATCHING_CHAMP>(*kim.hall);
        ASSERT_TRUE(called);
        EXPECT_EQ(called->seedNo, seed);
        ASSERT_EQ(TakeMatch(kim, called->matchID), S_SUCCESS);
        Play(kim);
        kim.seat.reset();
        EXPECT_TRUE(Hears<Net::E_NETWORKMATCH_MATCH_END_CHAMP>(kim.game));
        Later(25);
    }
    const auto reward = Get<Net::A_CHAMP_TOURNAMENT_REWARD>(*kim.hall, Net::R_CHAMP_TOURNAMENT_REWARD());
    EXPECT_EQ(code, S_SUCCESS);
    EXPECT_EQ(reward.roomName, "Sunday Cup");
    EXPECT_NE(reward.winner.profile.user.accountName, "");
    EXPECT_EQ(Posted(kim, prize), 0) << "nobody has paid for it";
    Open(kim);
}

TEST_F(CupRooms, AVisitWithAWrongClockEndsNoneAndHoldsNoneUp) {
    Open(kim);
    Later(1);
    Service::NotePassedTime(store);
    // The clock alone is moved: no time has passed.
    auto move = [&](int days) {
        const int64_t seconds = int64_t(days) * 24 * 3600;
        store.Run("UPDATE passedTime SET runFor = runFor + ?1, clock = clock + ?1", seconds);
        Later(seconds);
    };
    auto secondsLeft = [&](const Contestant& who) { return CupOf(who).deadline - Service::Day::UnixNow(); };
    const int64_t left = secondsLeft(kim);
    for (const int days : {365, -20'000}) {
        SCOPED_TRACE(days);
        move(days);
        ASSERT_TRUE(Cup::IdOf(store, kim.account));
        EXPECT_NEAR(secondsLeft(kim), left, 10);
        if (!Cup::IdOf(store, lee.account)) Open(lee);
        move(-days);
        for (auto* who : {&kim, &lee}) {
            EXPECT_EQ(CupOf(*who).state, ChampState::Wait);
            EXPECT_NEAR(secondsLeft(*who), left, 10);
        }
    }
}

TEST_F(CupRooms, ARoomWithAPinIsForWhoKnowsIt) {
    const int room = Open(kim, Room(1234));
    auto list = Get<Net::A_CHAMP_DEFAULT_LIST>(lee.game, Net::R_CHAMP_DEFAULT_LIST{1, 10});
    EXPECT_GT(list.maxCount, 1) << "invented people have rooms too";
    EXPECT_EQ(list.rooms.at(0).summary.roomID, room) << "after that of a person";
    for (auto& listed : list.rooms) EXPECT_EQ(listed.password, 0);
    EXPECT_EQ(Get<Net::A_CHAMP_JOININFO>(lee.game, Net::R_CHAMP_JOININFO{room}).room.password, 0);
    EXPECT_EQ(Get<Net::A_CHAMP_JOININFO>(kim.game, Net::R_CHAMP_JOININFO{room}).room.password, 1234);
    EXPECT_EQ(Join(lee, room), E_CHAMP_INVALID_PASSWORD);
    EXPECT_EQ(EnterHall(lee, room), E_CHAMP_NOT_EXISTS);
    for (int guess = 1; guess < 5; ++guess) EXPECT_EQ(Join(lee, room, guess), E_CHAMP_INVALID_PASSWORD);
    EXPECT_EQ(Join(lee, room, 1234), E_CHAMP_INVALID_PASSWORD) << "he has guessed too often";
    Pass(61);
    EXPECT_EQ(Join(lee, room, 1234), S_SUCCESS);
    EXPECT_TRUE(Hears<Net::E_CHAMP_JOIN>(*kim.hall));
    Open(kim = Come("park"), Room(7));
}

// Others know his login, and the number of his room.
TEST_F(CupRooms, AMembersSeatIsForHisOwnGame) {
    const int room = Open(kim);
    ASSERT_EQ(Join(lee, room), S_SUCCESS);
    auto& hall = server.The<Hall>();
    const Service::Session* his = hall.Of(kim.account);
    Client stranger(halls, server.client);
    const int right = hall.SecretOf(kim.account);
    for (int known : {0, room, int(kim.account), hall.SecretOf(lee.account), right})  // too late
        EXPECT_EQ(Ask<Net::A_USER_JOIN_CHAMP>(stranger, Net::R_USER_JOIN_CHAMP{{.deviceID = "kim"}, known}),
                  E_CHAMP_NOT_EXISTS);
    EXPECT_EQ(hall.Of(kim.account), his);
}

TEST_F(CupRooms, HaveNamesThatCanBeRead) {
    const std::pair<std::string, Net::ReturnCode> names[] = {
        {"K-i-m's", E_STRING_INVALID},
        {"", E_STRING_INVALID},
        {"    ", E_STRING_INVALID},
        {"\u3000 \u3000 \u3000", E_STRING_INVALID},
        {"Sunday\nCup", E_STRING_INVALID},
        {"Sunday\tCup", E_STRING_INVALID},
        {"Sunday Cup" + std::string(23, '-'), E_STRING_INVALID_LENGTH},
        {"S-u-n-d-a-y-C-u-p-2-0-2-6-O-n-e", S_SUCCESS}};
    for (auto& [name, code] : names) {
        auto room = Room();
        room.roomName = name;
        EXPECT_EQ(Ask<Net::A_CHAMP_CREATE>(kim.game, room), code) << name;
    }
    // Earlier ones had no limit.
    Open(lee);
    store.Run("UPDATE cup SET name = ?", "AB" + std::string(30'000, '-'));
    Get<Net::A_CHAMP_DEFAULT_LIST>(lee.game, Net::R_CHAMP_DEFAULT_LIST{1, 20});
    EXPECT_EQ(code, S_SUCCESS);
}

TEST_F(CupRooms, FeesGoBackOrIntoThePot) {
    constexpr int pin = 1234;
    const int room = Open(kim, Room(pin, costs500));
    EXPECT_EQ(Gold(kim), 9500);
    ASSERT_EQ(Join(lee, room, pin), S_SUCCESS);
    EXPECT_EQ(Ask<Net::A_CHAMP_JOIN_CANCEL>(*kim.hall, Net::R_CHAMP_JOIN_CANCEL()), E_CHAMP_QUIT_FAIL_IS_EXISTS_MEMBER);
    EXPECT_EQ(Ask<Net::A_CHAMP_JOIN_CANCEL>(*lee.hall, Net::R_CHAMP_JOIN_CANCEL()), S_SUCCESS);
    EXPECT_EQ(Posted(lee, feeBack), 500);
    Later(200);
    EXPECT_TRUE(Hears<Net::E_CHAMP_CANCEL>(*kim.hall)) << "he is alone, since nobody else knows the PIN";
    EXPECT_EQ(Posted(kim, feeBack), 500);

    const int next = Open(kim, Room(pin, costs500));
    ASSERT_EQ(Join(lee, next, pin), S_SUCCESS);
    Later(185);
    Later(25);  // nobody meets anybody in the first round
    Start(lee);
    EXPECT_EQ(Info(kim).members[1].isReady + Info(kim).members[0].isReady, 1);
    Later(15 * 60);  // kim doesn't come
    EXPECT_EQ(CupOf(kim).state, ChampState::Reward);
    EXPECT_EQ(Posted(lee, prize), 600);
    EXPECT_EQ(Posted(kim, prize), 300);
    EXPECT_EQ(letters, 1);
}

// Whatever happens to the service meanwhile.
TEST_F(CupRooms, GoOnWhileTheServiceIsOff) {
    constexpr int pin = 1234;
    const int room = Open(kim, Room(pin, costs500, upTo8));
    std::vector<Contestant> others;
    for (int i = 0; i < 4; ++i) {
        others.push_back(Come("guest" + std::to_string(i)));
        ASSERT_EQ(Join(others.back(), room, pin), S_SUCCESS);
    }
    Later(24 * 3600);
    EXPECT_EQ(CupOf(kim).state, ChampState::End);
    int64_t paid = Posted(kim, prize);
    for (auto& other : others) paid += Posted(other, prize);
    EXPECT_EQ(paid, 5 * 500 * 90 / 100);
    EXPECT_EQ(Info(others[0]).room.summary.champState, +ChampState::Reward) << "his game still shows the room";
    Get<Net::A_CHAMP_TOURNAMENT_REWARD>(*others[0].hall, Net::R_CHAMP_TOURNAMENT_REWARD());
    EXPECT_EQ(code, S_SUCCESS);
    Open(others[0]);
    for (int visit = 0; visit < 2; ++visit) {
        kim.game.Send(Net::R_CHAMP_DEFAULT_LIST{1, 10});
        kim.game.Send(Net::R_CHAMP_LOBBY_INFO());
        int told = 0;
        while (auto packet = kim.game.Next(&server)) {
            told += packet->id == Net::E_CHAMP_TOURNAMENT_REWARD_EX::id;
            if (packet->id == Net::A_CHAMP_LOBBY_INFO::id) break;
        }
        EXPECT_EQ(told, visit == 0);
    }
    Open(kim);
}

// A person takes his time.
TEST_F(CupRooms, NeighboursPlayMeanwhile) {
    Open(kim, Room(0, isFree, upTo8));
    Later(185);
    auto count = [&](MatchState state) {
        return std::ranges::count_if(
            Info(kim).matches, [=](const Pairing& match) { return match.roundNo == 1 && match.matchState == +state; });
    };
    EXPECT_EQ(count(MatchState::Playing), 3);
    Later(10);
    EXPECT_TRUE(Hears<Net::E_CHAMP_CHANGE_READY_STATE>(*kim.hall)) << "his opponent waits for him";
    Later(CupOf(kim).length()->intervalTime * 60 / 2);
    EXPECT_EQ(count(MatchState::Playing), 0);
    EXPECT_EQ(count(MatchState::Wait), 1);
    EXPECT_EQ(CupOf(kim).round, 1);
}

TEST_F(CupRooms, WhoLeavesHisMatchFindsItAsItWas) {
    Open(kim);
    Later(185);
    Start(kim);
    auto called = Hears<Net::E_MATCH_MATCHING_CHAMP>(*kim.hall);
    ASSERT_TRUE(called);
    ASSERT_EQ(TakeMatch(kim, called->matchID), S_SUCCESS);
    const int own = CupOf(kim).Require(kim.account).seed;
    auto isPlaying = [=](const Pairing& match) {
        return match.matchState == +MatchState::Playing && (match.topSeedNo == own || match.botSeedNo == own);
    };
    for (int secondsAway : {200, 0}) {
        Play(kim, 60);
        kim.game.Send(Net::N_ACCOUNT_INGAME_QUIT());
        kim.seat.reset();
        Pass(secondsAway);
        const auto info = Info(kim);
        EXPECT_EQ(std::ranges::count_if(info.matches, isPlaying), 1);
        const auto seat = Get<Net::A_CHAMP_MATCH_CONTINUE>(*kim.hall, Net::R_CHAMP_MATCH_CONTINUE());
        ASSERT_EQ(code, S_SUCCESS);
        EXPECT_EQ(seat.matchID, called->matchID);
        ASSERT_EQ(TakeMatch(kim, seat.matchID), S_SUCCESS);
        Pass(2);
    }
    // After the last play it is booked at once: it may be his game that runs this service.
    auto& match = *server.The<Service::Duel::Rooms>().With(kim.account)->match;
    EXPECT_FALSE(PlayUntil(kim, [&] { return match.isPlayedOut(); }));
    kim.seat.reset();
    for (int i = 0; i < 20; ++i) server.Serve(0);
    Cup cup = CupOf(kim);
    const int seed = cup.Require(kim.account).seed;
    EXPECT_TRUE(cup.bracket.IsBeaten(seed) || cup.bracket.Reached(seed) == 2);
}

TEST_F(CupRooms, AConnectionBelongsToOneMember) {
    Open(kim);
    Open(lee);
    auto& hall = server.The<Hall>();
    const int seat = hall.SecretOf(lee.account);
    ASSERT_EQ(Ask<Net::A_USER_JOIN_CHAMP>(*kim.hall, Net::R_USER_JOIN_CHAMP{{.deviceID = "lee"}, seat}), S_SUCCESS);
    EXPECT_FALSE(hall.Of(kim.account));
    kim.hall.reset();
    Pass(2);
    EXPECT_FALSE(hall.Of(lee.account));
}

TEST_F(CupRooms, AnOperatorHurriesThemWhoeverPlays) {
    auto wish = [&](Contestant& who, uint8_t wish) {
        return Ask<Net::A_CHAMP_TEST>(*who.hall, Net::R_CHAMP_TEST{wish});
    };
    const int room = Open(kim, Room(0, costs500));
    ASSERT_EQ(Join(lee, room), S_SUCCESS);
    store.Run("INSERT INTO championshipTester (account) VALUES (?)", kim.account);
    EXPECT_EQ(wish(lee, Net::R_CHAMP_TEST::start), E_UNKNOWN);
    for (int guest = 0; guest < 3; ++guest) kim.hall->Send(Net::N_CHAMP_TEST_FORCE_REGIST());
    const auto info = Info(kim);
    EXPECT_EQ(info.members.size(), 4u);
    EXPECT_EQ(info.rewards.at(0).itemCount, 1200) << "neighbours pay too";

    ASSERT_EQ(wish(kim, Net::R_CHAMP_TEST::start), S_SUCCESS);
    Start(kim), Start(lee);
    const auto called = Hears<Net::E_MATCH_MATCHING_CHAMP>(*lee.hall);
    ASSERT_TRUE(called);
    ASSERT_EQ(TakeMatch(lee, called->matchID), S_SUCCESS);
    EXPECT_EQ(wish(kim, Net::R_CHAMP_TEST::endAll), S_SUCCESS);
    EXPECT_EQ(CupOf(kim).state, ChampState::Reward);
}

// Of every number of people some take their leave, some are ready, and some never come.
TEST_F(CupRooms, KeepTheirBooksWhoeverComes) {
    constexpr int fee = 500, most = 16, pin = 1234;
    std::vector<Contestant> people;
    for (int i = 0; i < most; ++i) people.push_back(Come("person" + std::to_string(i), 100'000));
    auto total = [&] {
        int64_t sum = 0;
        for (auto& person : people) sum += Gold(person) + Posted(person, feeBack) + Posted(person, prize);
        return sum;
    };
    ::Random luck(3, "contest");
    int64_t expected = total();
    for (int members = 1; members <= most; ++members) {
        SCOPED_TRACE(members);
        const int room = Open(people[0], Room(pin, costs500, members <= 4 ? upTo4 : members <= 8 ? upTo8 : upTo16));
        int here = 1;
        for (int i = 1; i < members; ++i) {
            ASSERT_EQ(Join(people[size_t(i)], room, pin), S_SUCCESS);
            const bool leaves = luck.Chance(0.2f);
            if (leaves) {
                ASSERT_EQ(Ask<Net::A_CHAMP_JOIN_CANCEL>(*people[size_t(i)].hall, Net::R_CHAMP_JOIN_CANCEL()),
                          S_SUCCESS);
            }
            here += !leaves;
        }
        const bool isPlayed = here >= CupOf(people[0]).size()->entryMin;
        Later(181);
        for (int round = 0; round < 5; ++round) {
            for (auto& person : people)
                if (person.hall && luck.Chance(0.5f)) Start(person);
            Later(16 * 60);
        }
        Later(24 * 3600);
        for (auto& person : people) Get<Net::A_CHAMP_DEFAULT_LIST>(person.game, Net::R_CHAMP_DEFAULT_LIST{1, 1});
        if (isPlayed) expected -= here * fee / 10;
        ASSERT_EQ(total(), expected);
        EXPECT_FALSE(Cup::Of(store, people[0].account)) << "all know how it ended";
    }
}

TEST_F(CupRooms, NeighboursPayInButNotAllDay) {
    constexpr int fee = 500, mostOfADay = 2;
    for (int cups = 0; cups < mostOfADay; ++cups) {
        Open(kim, Room(0, costs500));
        Later(185);
        const auto info = Info(kim);
        ASSERT_EQ(info.members.size(), 4u);
        EXPECT_EQ(info.rewards.at(0).itemCount, 4 * fee * 60 / 100) << "as the screens say";
        Later(3600);
        Get<Net::A_CHAMP_TOURNAMENT_REWARD>(*kim.hall, Net::R_CHAMP_TOURNAMENT_REWARD());
        const int64_t ofNeighbours = *store.Value<int64_t>("SELECT sum(gold) FROM neighbourCupGold");
        EXPECT_EQ(ofNeighbours + Posted(kim, prize), (cups + 1) * (4 * fee * 90 / 100 - 3 * fee));
    }
    auto open = [&] {
        Get<Net::A_CHAMP_CREATE>(kim.game, Room(0, costs500));
        return code;
    };
    const int64_t before = Gold(kim);
    EXPECT_EQ(open(), E_CHAMP_CREATE_NOT_ENOUGH_TIME);
    EXPECT_EQ(Gold(kim), before);
    Later(-3 * 24 * 3600);
    EXPECT_EQ(open(), E_CHAMP_CREATE_NOT_ENOUGH_TIME) << "he has set his clock back";
    Later(4 * 24 * 3600);
    EXPECT_EQ(open(), S_SUCCESS);
}

// Whenever somebody looks: of every kind, and some are being played.
TEST_F(CupRooms, AreOpenedByNeighbours) {
    std::set<int> fees, sizes, lengths, teams;
    int secrets = 0;
    for (int64_t away : {0, 120, 600, 3600, 400 * 24 * 3600, 50, 7 * 3600, 24 * 3600, 999, 5000, 100, 77'777}) {
        Later(away);
        const auto list = Get<Net::A_CHAMP_DEFAULT_LIST>(lee.game, Net::R_CHAMP_DEFAULT_LIST{1, 20});
        std::map<ChampState, int> states;
        for (auto& room : list.rooms) {
            ++states[ChampState(int(room.summary.champState))];
            fees.insert(room.costTID), sizes.insert(room.entryTID);
            lengths.insert(room.inningTID), teams.insert(room.playerTypeTID);
            secrets += room.isSecret;
        }
        EXPECT_GE(states[ChampState::Wait], 3) << away;
        EXPECT_GT(list.rooms.at(0).remainSec, 60) << "nobody could join it any more";
        EXPECT_GE(states[ChampState::Tournament], 1) << away;
        EXPECT_LE(list.maxCount, 12) << away;
    }
    EXPECT_EQ(fees.size(), 4u);
    for (auto* kinds : {&sizes, &lengths, &teams}) EXPECT_EQ(kinds->size(), 3u);
    EXPECT_GT(secrets, 0);

    Later(-3600);
    const auto list = Get<Net::A_CHAMP_DEFAULT_LIST>(lee.game, Net::R_CHAMP_DEFAULT_LIST{1, 20});
    for (auto& room : list.rooms) EXPECT_LT(room.remainSec, 3600) << "of a clock that was ahead";
    const int busy = *store.Value<int>("SELECT count(*) FROM cupMember WHERE NOT isGone");
    EXPECT_LE(busy, 45) << "some are left for his own room";
}

// Also when something greater begins while they play.
TEST_F(CupRooms, OfNeighboursGiveTheFeesBackWhenTheyAreCalledOff) {
    auto gold = [&] { return *store.Value<int64_t>("SELECT ifnull(sum(gold), 0) FROM neighbourCupGold"); };
    int64_t staked = 0;
    for (int looks = 0; looks < 50 && !staked; ++looks) {
        Later(1000);
        Get<Net::A_CHAMP_DEFAULT_LIST>(lee.game, Net::R_CHAMP_DEFAULT_LIST{1, 1});
        for (auto [id] : store.Rows<int>("SELECT id FROM cup WHERE state = ?", +ChampState::Tournament)) {
            const Cup cup = Cup::Find(store, id).value();
            staked += int64_t(cup.members.size()) * cup.fee()->guestCost;
        }
    }
    ASSERT_GT(staked, 0);
    const int64_t before = gold();
    Guests::CallOff(store);
    EXPECT_EQ(gold(), before + staked);
}

// Whether the other is here, or a friend who may come. Who is alone needn't wait.
TEST_F(CupRooms, KeepAPlaceForAnotherPerson) {
    constexpr int aMinute = 60, secondsToRecruit = 3 * aMinute;
    auto membersAfter = [&](int seconds) {
        Later(seconds);
        return CupOf(kim).members.size();
    };
    const int room = Open(kim);
    EXPECT_EQ(membersAfter(secondsToRecruit - aMinute - 5), 3u);
    EXPECT_EQ(Join(lee, room), S_SUCCESS);
    EXPECT_TRUE(CupOf(kim).isFull());

    kim = Come("park");
    Open(kim);
    EXPECT_EQ(membersAfter(aMinute), 4u) << "the others have their own";
    const Contestant yoon = Come("yoon");
    kim = Come("kang");
    Open(kim);
    EXPECT_EQ(membersAfter(aMinute), 3u);
    EXPECT_EQ(membersAfter(aMinute + 5), 4u) << "nobody else can join now";

    struct Case {
        const char* host;
        bool hasFriend;
        int daysSinceHeCame;
        size_t members;
    };
    const auto friendly = [&](Service::Session& his) { Service::Friends::Join(his, kim.account, yoon.account); };
    for (auto& [host, hasFriend, days, members] :
         {Case{"choi", false, 0, 4}, {"jung", true, 0, 3}, {"song", true, 3, 4}}) {
        for (const auto& [account] : store.Rows<int64_t>("SELECT id FROM account"))
            if (server.Find(account)) server.End(account);
        server.The<Service::Presence>().NoteVisit(yoon.account);
        Later(days * 24 * 3600);
        kim = Come(host);
        if (hasFriend) server.As(kim.account, friendly);
        Open(kim);
        EXPECT_EQ(membersAfter(aMinute), members) << host;
    }
}

// Its host waits for nobody else then.
TEST_F(CupRooms, OfANeighbourStartsOnceAPersonHasTakenTheLastPlace) {
    constexpr int aMinute = 60;
    auto joinLastPlace = [&] {
        for (auto& room : Get<Net::A_CHAMP_DEFAULT_LIST>(kim.game, Net::R_CHAMP_DEFAULT_LIST{1, 20}).rooms)
            if (!room.isSecret && room.entryTID == upTo4 && room.playerTypeTID == leagueTeams &&
                room.summary.memberCount == 3 && room.remainSec > aMinute + 20)
                return Join(kim, room.summary.roomID) == S_SUCCESS;
        return false;
    };
    int tries = 0;
    while (!joinLastPlace() && ++tries < 100) Later(30);
    ASSERT_LT(tries, 100);
    ASSERT_TRUE(CupOf(kim).isFull());
    ASSERT_GT(Info(kim).room.remainSec, aMinute);
    Later(9);
    EXPECT_TRUE(Hears<Net::E_CHAMP_STARTTIME_REDUCTION>(*kim.hall));
    EXPECT_LE(Info(kim).room.remainSec, aMinute);
    Later(aMinute + 1);
    EXPECT_EQ(CupOf(kim).state, ChampState::Tournament);
}

TEST_F(CupRooms, AskFriendsInWithTheirPin) {
    const int room = Open(kim, Room(1234));
    auto ask = [&] { return Ask<Net::A_CHAMP_INVITE>(*kim.hall, Net::R_CHAMP_INVITE{lee.account}); };
    EXPECT_EQ(ask(), E_CHAMP_INVITE_IS_NOT_LOGIN) << "they aren't friends";
    server.As(kim.account, [&](Service::Session& his) { Service::Friends::Join(his, kim.account, lee.account); });
    EXPECT_EQ(ask(), S_SUCCESS);
    const auto invitation = Hears<Net::E_CHAMP_INVITE>(lee.game);
    ASSERT_TRUE(invitation);
    EXPECT_EQ(invitation->room.password, 1234);
    EXPECT_EQ(invitation->sender.accountID, kim.account);
    EXPECT_EQ(ask(), E_CHAMP_INVITE_IS_INVITING);
    EXPECT_EQ(Get<Net::A_CHAMP_JOININFO>(lee.game, Net::R_CHAMP_JOININFO{room}).room.password, 1234);
    EXPECT_EQ(Join(lee, room, 1234), S_SUCCESS);
    EXPECT_EQ(ask(), E_CHAMP_INVITE_ALREADY_JOIN);
    ASSERT_TRUE(Hears<Net::A_FRIEND_LIST>(kim.game)) << "unasked, when lee had said yes";
    const auto friends = Get<Net::A_FRIEND_LIST>(kim.game, Net::R_FRIEND_LIST()).friends;
    ASSERT_EQ(friends.size(), 1u);
    EXPECT_EQ(friends[0].champIndex, room) << "his game needn't ask any more";
}

TEST_F(CupRooms, EndTheWaitForAnotherMatch) {
    auto& quickMatch = server.The<Service::Duel::QuickMatching>();
    kim.Search();
    Pass(1);
    EXPECT_TRUE(quickMatch.IsSearching(kim.account));
    const int room = Open(kim);
    EXPECT_FALSE(quickMatch.IsSearching(kim.account));

    kim.Search(), lee.Search();
    ASSERT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
    ASSERT_EQ(TakeSeat(kim), S_SUCCESS);
    ASSERT_EQ(TakeSeat(lee), S_SUCCESS);
    EXPECT_EQ(Join(lee, room), S_SUCCESS);
    EXPECT_TRUE(quickMatch.IsFree(lee.account) && quickMatch.IsFree(kim.account));
    EXPECT_TRUE(Hears<Net::E_MATCHROOM_DESTROY>(*kim.seat)) << "nobody waits for who has gone";
}

// Four of five say yes.
TEST_F(CupRooms, FriendsAmongTheNeighboursComeWhenTheyAreAsked) {
    constexpr int friends = 8;
    Random::SeedAll(1);
    server.As(kim.account, Service::Neighbours::MoveIn);
    const auto online = Service::Neighbours::Online(Service::Day::UnixNow());
    ASSERT_GE(online.size(), size_t(friends));
    for (int who : std::span(online).first(friends))
        server.As(kim.account, [&](Service::Session& his) { Service::Friends::Join(his, kim.account, who); });
    Get<Net::A_CHAMP_DEFAULT_LIST>(kim.game, Net::R_CHAMP_DEFAULT_LIST{1, 20});
    Open(kim, Room(1234, isFree, upTo8));
    for (int who : std::span(online).first(friends)) {
        if (CupOf(kim).isFull()) break;
        ASSERT_EQ(Ask<Net::A_CHAMP_INVITE>(*kim.hall, Net::R_CHAMP_INVITE{who}), S_SUCCESS) << "he isn't busy";
        Later(1);
        EXPECT_FALSE(CupOf(kim).MemberOf(who)) << "it takes him a moment";
        server.skippedSeconds += 10;
        Later(1);
    }
    EXPECT_GE(CupOf(kim).members.size(), 4u);
    for (auto& member : CupOf(kim).members)
        EXPECT_TRUE(member.account == kim.account || std::ranges::count(online, member.account))
            << "nobody comes behind a PIN by himself";
}

TEST_F(CupRooms, AreDecidedByRequestForTestersAlone) {
    using Wish = Net::R_CHAMP_TEST;
    auto test = [&](Wish::Wish wish) { return Ask<Net::A_CHAMP_TEST>(*kim.hall, Wish{wish}); };
    Open(kim, Room(1234));
    kim.hall->Send(Net::N_CHAMP_TEST_FORCE_REGIST());
    EXPECT_EQ(test(Wish::start), E_UNKNOWN);
    EXPECT_EQ(Info(kim).members.size(), 1u);
    store.Run("INSERT INTO championshipTester (account) VALUES (?)", kim.account);
    EXPECT_EQ(+test(Wish::start), 60004) << "he is alone";
    for (int guest = 0; guest < 5; ++guest) kim.hall->Send(Net::N_CHAMP_TEST_FORCE_REGIST());
    EXPECT_EQ(Info(kim).members.size(), 4u) << "there is no place for more";
    EXPECT_EQ(test(Wish::start), S_SUCCESS);
    EXPECT_EQ(test(Wish::win), S_SUCCESS);
    EXPECT_EQ(test(Wish::advance), S_SUCCESS);
    EXPECT_EQ(test(Wish::win), S_SUCCESS);
    EXPECT_EQ(CupOf(kim).state, ChampState::Reward);
    EXPECT_EQ(Get<Net::A_CHAMP_TOURNAMENT_REWARD>(*kim.hall, Net::R_CHAMP_TOURNAMENT_REWARD()).userRanking,
              +RankType::Winner);
}
