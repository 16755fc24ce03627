#include "protocol/friends/Friends.h"

#include <gmock/gmock.h>

#include "facts/friends/FriendDefineTBL.h"
#include "facts/friends/FriendsManager.h"
#include "facts/notification/Notification.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "lobby/friends/box/FriendBoxUI.h"
#include "lobby/friends/invite/FriendInviteBoxUI.h"
#include "modes/quickmatch/room/Invitations.h"
#include "protocol/friends/Invitations.h"
#include "protocol/packets/NoticePackets.h"
#include "runtime/ui/Selectable.h"
#include "service/account/Names.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "tests/protocol/Player.h"
#include "tests/protocol/Told.h"
#include "tests/service/Client.h"
#include "ui/MainUI.h"
#include "ui/alarm/AlarmBoxUI.h"

OTHER_POPUPS(FriendBoxUI, ChampionshipFriendInviteBoxUI)

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;

namespace {
struct FriendsOfPlayer : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        friends.CleanUp();
        ASSERT_TRUE(Enter());
        Look();
    }
    void Look() {
        OnSend_R_FRIEND_INFO(0);
        ASSERT_TRUE(Answered(A_FRIEND_INFO::id));
    }
    Net::ReturnCode Ask(int account) {
        OnSend_R_FRIEND_REQUEST_SEND(account, 0);
        return Code(A_FRIEND_REQUEST_SEND::id);
    }
    Net::ReturnCode Give(int account) {
        OnSend_R_FRIEND_GIFT_SEND(account, 0);
        return Code(A_FRIEND_GIFT_SEND::id);
    }
    Net::ReturnCode TakeReward(int account) {
        OnSend_R_FRIEND_GIFT_RECV_REWARD(account, 0);
        return Code(A_FRIEND_GIFT_RECV_REWARD::id);
    }
    // Neighbours, too.
    void SeeEverybodyHere() {
        store.Run("INSERT OR REPLACE INTO lastVisit (account, at) SELECT id, unixepoch() FROM account");
    }
    int Befriend() {
        int account = friends.reqRecvList.at(0).accountID();
        OnSend_R_FRIEND_REQUEST_RECV_CONFIRM(account, 0);
        EXPECT_EQ(Code(A_FRIEND_REQUEST_RECV_CONFIRM::id), S_SUCCESS);
        return account;
    }

    FriendsManager& friends = FriendsManager::Inst();
};
}  // namespace

using PlayerInLobby = WithPlayer;
TEST_F(PlayerInLobby, SeesWhoWantsToBeHisFriendBeforeHeLooks) {
    ASSERT_TRUE(Enter());
    OnSend_N_LOGIN_EVENT();
    EXPECT_TRUE(Until([] {
        const auto* waiting = DataCenter::Inst::notificationMgr->GetData(Notification::Type::FriendRequestRecv);
        return waiting && waiting->count == 2;
    }));
}

TEST_F(FriendsOfPlayer, SomeAskByThemselves) {
    ASSERT_EQ(friends.reqRecvList.size(), 2u);
    EXPECT_FALSE(friends.recommendList.empty());
    int first = Befriend(), second = friends.reqRecvList.at(0).accountID();
    OnSend_R_FRIEND_REQUEST_RECV_DENY_ALL();
    ASSERT_TRUE(Answered(A_FRIEND_REQUEST_RECV_DENY::id));
    EXPECT_TRUE(friends.reqRecvList.empty());
    OnSend_R_FRIEND_REQUEST_RECV_CONFIRM(second, 0);
    EXPECT_EQ(Code(A_FRIEND_REQUEST_RECV_CONFIRM::id), E_FRIEND_IS_DELETED) << "he never asked again";

    OnSend_R_FRIEND_LIST();
    ASSERT_TRUE(Answered(A_FRIEND_LIST::id));
    ASSERT_EQ(friends.friendList.size(), 1u);
    EXPECT_EQ(friends.friendList[0].accountID(), first);
    EXPECT_FALSE(friends.friendList[0].accountName().empty());
    OnSend_R_FRIEND_REMOVE(first, 0);
    ASSERT_TRUE(Answered(A_FRIEND_REMOVE::id));
    Look();
    EXPECT_TRUE(friends.friendList.empty());
}

TEST_F(FriendsOfPlayer, NeighboursFollowTheirTableUnlessAPlayerHasTheName) {
    const auto neighbours = Service::NeighbourTBL::GetDatas();
    const int renamed = neighbours[0].accountID, late = neighbours[1].accountID;
    store.Run("UPDATE account SET name = 'Old' || id WHERE id IN (?, ?)", renamed, late);
    store.Run("UPDATE account SET name = lower(?) WHERE id = ?", neighbours[1].name, UserInfo::Inst().accountID());
    Service::Neighbours::FollowTable(store);
    EXPECT_EQ(Service::Names::Of(store, renamed), neighbours[0].name);
    EXPECT_EQ(Service::Names::Of(store, late), "Old" + std::to_string(late));
}

TEST_F(FriendsOfPlayer, ARequestIsAnsweredAfterAWhile) {
    OnSend_R_FRIEND_SEARCH("GLOVE");
    ASSERT_TRUE(Answered(A_FRIEND_SEARCH::id));
    ASSERT_EQ(friends.searchList.size(), 1u);
    int account = friends.searchList[0].accountID();
    EXPECT_EQ(Ask(account), S_SUCCESS);
    EXPECT_EQ(friends.reqSendList.size(), 1u);
    EXPECT_EQ(Ask(account), E_FRIEND_REQUEST_FAIL_ALREADY_SEND);
    EXPECT_EQ(Ask(friends.reqRecvList.at(0).accountID()), E_FRIEND_REQUEST_FAIL_ALREADY_RECV);
    for (int nobody : {0, -1, 4711, UserInfo::Inst().accountID()}) EXPECT_EQ(Ask(nobody), E_EXERCISE_INVALID_USER);
    Look();
    EXPECT_TRUE(friends.friendList.empty());
    store.Run("UPDATE friendRequest SET sent = sent - 60");
    Look();
    EXPECT_TRUE(friends.friendList.empty()) << "he isn't here";
    SeeEverybodyHere();
    Look();
    ASSERT_EQ(friends.friendList.size(), 1u);
    EXPECT_TRUE(friends.reqSendList.empty());
    EXPECT_EQ(Ask(account), E_FRIEND_ALREADY_FRIEND);

    for (auto& [name, code] :
         std::vector<std::pair<std::string, Net::ReturnCode>>{{"", E_FRIEND_SEARCH_INVALID_STRING},
                                                              {std::string(10000, 'a'), E_FRIEND_SEARCH_INVALID_STRING},
                                                              {"../../etc", S_FRIEND_SEARCH_RESULT_IS_EMPTY},
                                                              {"%", S_FRIEND_SEARCH_RESULT_IS_EMPTY},
                                                              {"' OR 1", S_FRIEND_SEARCH_RESULT_IS_EMPTY}}) {
        OnSend_R_FRIEND_SEARCH(name);
        EXPECT_EQ(Code(A_FRIEND_SEARCH::id), code) << name.substr(0, 20);
    }
}

TEST_F(FriendsOfPlayer, NeighboursWaitWhileThereIsNoRoom) {
    auto most = size_t(FriendDefineTBL::GetData(FriendDefineData::ListMax));
    store.Run(
        "INSERT INTO friendship (account, friend) SELECT ?1, id FROM account WHERE id != ?1 ORDER BY id LIMIT ?2 - 1",
        UserInfo::Inst().accountID(), most);
    store.Run("INSERT INTO friendship (account, friend) SELECT friend, account FROM friendship");
    store.Run(
        "INSERT INTO friendRequest (sender, receiver, sent) SELECT ?1, id, unixepoch() - 60 FROM account"
        " WHERE id != ?1 ORDER BY id DESC LIMIT 3",
        UserInfo::Inst().accountID());
    SeeEverybodyHere();
    Look();
    EXPECT_EQ(friends.friendList.size(), most);
    EXPECT_EQ(friends.reqSendList.size(), 2u);
}

TEST_F(FriendsOfPlayer, WhoseRequestWasTakenBackCanBeAskedAgain) {
    int account = friends.recommendList.at(0).accountID();
    auto isMarked = [&] {
        friends.isSearch = false;
        auto shown = friends.GetRecommendList(100);
        return std::ranges::find(shown, account, &FriendSearch::accountID)->isRequest;
    };
    OnSend_R_FRIEND_SEARCH(friends.recommendList[0].accountName());
    ASSERT_TRUE(Answered(A_FRIEND_SEARCH::id));
    ASSERT_EQ(Ask(account), S_SUCCESS);
    EXPECT_TRUE(isMarked()) << "he was asked from the search, and is still recommended";
    OnSend_R_FRIEND_REQUEST_SEND_CANCEL(account, 0);
    ASSERT_TRUE(Answered(A_FRIEND_REQUEST_SEND_CANCEL::id));
    EXPECT_FALSE(isMarked());
}

TEST_F(FriendsOfPlayer, WhoWasSuggestedStaysUntilOthersAreWanted) {
    constexpr int shown = 3;
    auto suggested = [&] {
        std::vector<int> accounts;
        for (auto& each : friends.GetRecommendList(shown)) accounts.push_back(each.accountID());
        return accounts;
    };
    EXPECT_TRUE(std::ranges::is_sorted(friends.GetRecommendList(shown), FriendBase::Sorting));
    const auto before = suggested();
    ASSERT_EQ(before.size(), size_t(shown));
    ASSERT_EQ(Ask(before[1]), S_SUCCESS);
    const auto after = suggested();
    for (int other : {before[0], before[2]}) EXPECT_TRUE(std::ranges::count(after, other));
    friends.RecommendOthers(shown);
    for (int account : suggested()) EXPECT_FALSE(std::ranges::count(after, account));
}

TEST_F(FriendsOfPlayer, OnlySoManyAreRemovedADay) {
    store.Run(
        "INSERT INTO friendship (account, friend) SELECT ?1, id FROM account WHERE id != ?1"
        " UNION SELECT id, ?1 FROM account WHERE id != ?1",
        UserInfo::Inst().accountID());
    Look();
    auto removeOne = [&] {
        OnSend_R_FRIEND_REMOVE(friends.friendList.at(0).accountID(), 0);
        return Answered(A_FRIEND_REMOVE::id);
    };
    for (int i = 0; i < FriendDefineTBL::GetData(FriendDefineData::ListDeleteMax); ++i) EXPECT_TRUE(removeOne());
    size_t left = friends.friendList.size();
    EXPECT_FALSE(removeOne());
    Look();
    EXPECT_EQ(friends.friendList.size(), left);
    store.Run("UPDATE parting SET day = day - 1");
    EXPECT_TRUE(removeOne());
}

TEST_F(FriendsOfPlayer, ARequestRunsOut) {
    int late = friends.reqRecvList.at(0).accountID();
    store.Run("UPDATE friendRequest SET sent = 0 WHERE sender = ?", late);
    Look();
    EXPECT_EQ(friends.reqRecvList.size(), 1u);
    OnSend_R_FRIEND_REQUEST_RECV_CONFIRM(late, 0);
    EXPECT_EQ(Code(A_FRIEND_REQUEST_RECV_CONFIRM::id), E_FRIEND_IS_DELETED);
    OnSend_R_FRIEND_REQUEST_RECV_LIST();
    ASSERT_TRUE(Answered(A_FRIEND_REQUEST_RECV_LIST::id));
    EXPECT_EQ(DataCenter::Inst::notificationMgr->GetData(Notification::Type::X_FriendReqExpire)->count, 1);
}

TEST_F(FriendsOfPlayer, OthersSeeWhenSomebodyWasHere) {
    store.Run("INSERT INTO account (id, login, token, name) VALUES (7, 'lee', 'x', 'Leeway')");
    store.Run("INSERT INTO lastVisit (account, at) VALUES (7, unixepoch() - 7200)");
    OnSend_R_FRIEND_SEARCH("leeway");
    ASSERT_TRUE(Answered(A_FRIEND_SEARCH::id));
    EXPECT_NEAR(friends.searchList.at(0).logoutSec, 7200, 60);
}

TEST_F(FriendsOfPlayer, AListThatNamesAStrangerIsAFailureOnlyWhereItMustBeWhole) {
    Hear(Net::A_FRIEND_INFO{.accounts = {{.accountID = 5}}, .friends = {{.accountID = 6}, {.accountID = 5}}});
    EXPECT_EQ(friends.friendList.size(), 1u);
    bool isOK = true;
    int heard = DataGlobalProtocol::Received(A_FRIEND_LIST::id).Add([&](auto& result) { isOK = result.isOK(); });
    Hear(Net::A_FRIEND_LIST{{{.accountID = 8}}, {{.accountID = 6}}});
    DataGlobalProtocol::Received(A_FRIEND_LIST::id).Remove(heard);
    EXPECT_FALSE(isOK);
    EXPECT_TRUE(friends.friendList.Find(8));
}

TEST_F(FriendsOfPlayer, NothingIsToldOfWhoWasInNoList) {
    MainUI::SettingMessageBoxUI();
    Hear(Net::A_FRIEND_REQUEST_SEND{{.accountID = 999}});
    Hear(Net::A_FRIEND_REMOVE{{{.accountID = 999}}});
    EXPECT_THAT(Told(), testing::IsEmpty());
    Hear(Net::A_FRIEND_INFO{.accounts = {{.accountID = 5, .accountName = "Leeway"}}, .friends = {{.accountID = 5}}});
    Hear(Net::A_FRIEND_REMOVE{{{.accountID = 5}}});
    EXPECT_THAT(Told(), testing::ElementsAre(testing::HasSubstr("Leeway")));
}

TEST_F(FriendsOfPlayer, GiftsFillUpToAReward) {
    int account = Befriend(), full = FriendDefineTBL::GetData(FriendDefineData::FriendshipMax);
    Look();
    const int gotBefore = friends.friendList.at(0).recvGift;
    Friend same;
    same.accountInfo.accountID = account;
    OnSend_R_FRIEND_GIFT_SEND_ALL({same, same, same});
    ASSERT_TRUE(Answered(A_FRIEND_LIST::id)) << "asked for by the answer";
    EXPECT_EQ(friends.friendList.at(0).sendGift, 1) << "however often he is named";
    EXPECT_EQ(friends.friendList.at(0).state, FriendState::Send);
    EXPECT_EQ(friends.friendList.at(0).recvGift, gotBefore) << "he gives something back another day";
    EXPECT_EQ(Give(account), E_FRIEND_GIFT_SEND_IS_MAX) << "one a day";
    EXPECT_EQ(Give(4711), E_FRIEND_GIFT_SEND_IS_MAX) << "no friend";
    OnSend_R_FRIEND_REMOVE(account, 0);
    EXPECT_EQ(Code(A_FRIEND_REMOVE::id), E_FRIEND_REMOVE_FAIL_GIFTDATE);
    EXPECT_EQ(TakeReward(account), E_FRIEND_REWARD_FAIL_INVALID_DAY) << "a claim that isn't so";

    store.Run("UPDATE friendship SET giftDay = giftDay + 400");
    Look();
    EXPECT_EQ(Give(account), E_FRIEND_GIFT_SEND_IS_MAX) << "the clock was wrong then, but he has given something";
    for (int day = 1; day < full; ++day) {
        store.Run("UPDATE friendship SET giftDay = giftDay - 1");
        Look();
        EXPECT_EQ(Give(account), S_SUCCESS);
    }
    Look();
    if (friends.friendList.at(0).recvGift < full)  // the last one is given back a day later
        store.Run("UPDATE friendship SET giftDay = giftDay - 1"), Look();
    EXPECT_EQ(friends.friendList.at(0).state, FriendState::PointMax);
    EXPECT_EQ(TakeReward(account), E_FRIEND_REWARD_FAIL_INVALID_DAY) << "tomorrow";
    store.Run("UPDATE friendship SET giftDay = giftDay - 1");
    Look();
    EXPECT_EQ(friends.friendList.at(0).state, FriendState::Reward);
    net.Initialize();
    Forget();
    ASSERT_TRUE(Enter());
    EXPECT_TRUE(DataCenter::Inst::notificationMgr->IsValid(Notification::Type::FriendReward));
    EXPECT_EQ(TakeReward(account), S_SUCCESS);
    EXPECT_TRUE(friends.friendList.at(0).isPlayRewardEff);
    EXPECT_EQ(TakeReward(account), E_FRIEND_REWARD_FAIL_INVALID_DAY) << "once";
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM letter"), 1);
}

TEST_F(FriendsOfPlayer, WhoAsksAgainAndAgainIsHeardOfOnceASecond) {
    const int player = UserInfo::Inst().accountID();
    Client other(port, client);
    other.Send(Net::R_ACCOUNT_LOGIN{{.deviceID = "lee"}, "a secret of somebody else"});
    other.Send(Net::R_ACCOUNT_CREATE());
    int told = 0;
    const int heard = DataGlobalProtocol::Received(E_GAMENOTI_UPDATE::id).Add([&](const Net::Result&) { ++told; });
    constexpr int times = 200;
    for (int i = 0; i < times; ++i) {
        other.Send(Net::R_FRIEND_REQUEST_SEND{{player}});
        if (i + 1 < times) other.Send(Net::R_FRIEND_REQUEST_SEND_CANCEL{{{player}}});
    }
    int asked = 0;
    ASSERT_TRUE(Until([&] {
        while (auto packet = other.Take()) asked += packet->id == A_FRIEND_REQUEST_SEND::id;
        return asked == times;
    }));
    server->skippedSeconds += 1;
    EXPECT_TRUE(Until([] {
        return DataCenter::Inst::notificationMgr->GetData(Notification::Type::FriendRequestRecv)->count == 3;
    })) << "the two who ask everybody, and he";
    EXPECT_LT(told, times / 10);
    DataGlobalProtocol::Received(E_GAMENOTI_UPDATE::id).Remove(heard);
}

TEST_F(FriendsOfPlayer, InvitationsGoFromOneToTheOther) {
    const auto absent = std::ranges::find(friends.recommendList, false, &FriendBase::isOnline);
    EXPECT_EQ((QuickMatch::Invite(2, 4, absent->accountID(), 0), Code(A_QUICKMATCH_EXERCISE_INVITE::id)),
              E_EXERCISE_OFFLINE);
    Client other(port, client);
    other.Send(Net::R_ACCOUNT_LOGIN{{.deviceID = "lee"}, "a secret of somebody else"});
    Net::A_ACCOUNT_LOGIN welcome;
    ASSERT_EQ(other.Take(*server, welcome), S_SUCCESS);
    other.Send(Net::R_ACCOUNT_CREATE());
    while (other.Next(&*server)->id != A_ACCOUNT_CREATE::id) {
    }
    int lee = *store.Value<int>("SELECT id FROM account WHERE login = 'lee'");
    EXPECT_LT(lee, Service::Neighbours::firstAccount);
    auto heard = [&](auto id) {
        for (int i = 0; i < 10; ++i)
            if (auto packet = other.Next(&*server); packet && packet->id == +id) return true;
        return false;
    };

    for (int modeType : {0, 1}) {
        QuickMatch::Invite(2, 4, lee, modeType);
        EXPECT_EQ(Code(A_QUICKMATCH_EXERCISE_INVITE::id), E_EXERCISE_INVALID_USER) << "a stranger";
    }
    store.Run("INSERT INTO friendship (account, friend) VALUES (?1, ?2), (?2, ?1)", lee, UserInfo::Inst().accountID());
    QuickMatch::Invite(2, 4, lee, 0);
    EXPECT_EQ(Code(A_QUICKMATCH_EXERCISE_INVITE::id), S_SUCCESS);
    EXPECT_TRUE(heard(E_QUICKMATCH_EXERCISE_INVITE::id));
    OnSend_R_QUICKMATCH_EXERCISE_INVITE_DENY();
    EXPECT_EQ(Code(A_QUICKMATCH_EXERCISE_INVITE_DENY::id), S_SUCCESS);
    EXPECT_TRUE(heard(E_QUICKMATCH_EXERCISE_INVITE_DENY::id));
    other.Send(Net::R_QUICKMATCH_EXERCISE_ANSWER{.isAgree = 1});
    Net::A_QUICKMATCH_EXERCISE_ANSWER answer;
    EXPECT_EQ(other.Take(*server, answer), E_QUICKMATCH_NOT_FOUND_MATCH) << "too late";

    QuickMatch::Invite(2, 4, lee, 0);
    EXPECT_EQ(Code(A_QUICKMATCH_EXERCISE_INVITE::id), S_SUCCESS);
    other.Send(Net::R_QUICKMATCH_EXERCISE_ANSWER{.isAgree = 0, .denyType = 1});
    EXPECT_TRUE(Answered(E_QUICKMATCH_EXERCISE_ANSWER::id));

    // Without a screen to ask him on, the player says no.
    other.Send(Net::R_QUICKMATCH_EXERCISE_INVITE{2, 3, UserInfo::Inst().accountID(), 0});
    EXPECT_TRUE(Answered(A_QUICKMATCH_EXERCISE_ANSWER::id));
    EXPECT_EQ(DataCenter::Inst::quickMatchMgr->friendInfo.playTypeSettingTID, 3);
    EXPECT_TRUE(heard(E_QUICKMATCH_EXERCISE_ANSWER::id));

    // With one he is asked, and invites nobody meanwhile. When it is taken back, that is his no.
    MainUI::SettingUI();
    other.Send(Net::R_QUICKMATCH_EXERCISE_INVITE{2, 3, UserInfo::Inst().accountID(), 0});
    ASSERT_TRUE(Answered(E_QUICKMATCH_EXERCISE_INVITE::id));
    EXPECT_TRUE(AlarmBoxUI::instance()->isInviting());
    EXPECT_FALSE(QuickMatch::Invite(2, 4, lee, 0).isOK());
    other.Send(Net::R_QUICKMATCH_EXERCISE_INVITE_DENY());
    EXPECT_TRUE(Answered(A_QUICKMATCH_EXERCISE_ANSWER::id));
    EXPECT_FALSE(AlarmBoxUI::instance()->isInviting());

    // Both may ask at once. Whoever is later has the other's question, and hears nothing else.
    other.Send(Net::R_QUICKMATCH_EXERCISE_INVITE{2, 3, UserInfo::Inst().accountID(), 0});
    Net::A_QUICKMATCH_EXERCISE_INVITE invited;
    ASSERT_EQ(other.Take(*server, invited), S_SUCCESS);
    EXPECT_TRUE(QuickMatch::Invite(2, 4, lee, 0).isOK());
    EXPECT_EQ(Code(A_QUICKMATCH_EXERCISE_INVITE::id), E_EXERCISE_FAIL_EXERCISE_WAITING);
    EXPECT_TRUE(AlarmBoxUI::instance()->isInviting());
    EXPECT_FALSE(MainUI::IsActiveUI(UI::MessageBox));
    other.Send(Net::R_QUICKMATCH_EXERCISE_INVITE_DENY());
    EXPECT_TRUE(Answered(A_QUICKMATCH_EXERCISE_ANSWER::id));

    // On the way into another match the game says no for him, whatever he has said to the one before.
    DataCenter::Inst::quickMatchMgr->friendInfo.isInviteAgree = true;
    other.Send(Net::R_QUICKMATCH_EXERCISE_INVITE{2, 3, UserInfo::Inst().accountID(), 0});
    ASSERT_TRUE(Answered(E_QUICKMATCH_EXERCISE_INVITE::id));
    DataGlobalProtocol::OnSend_R_QUICKMATCH_EXERCISE_ANSWER(false, 1);
    EXPECT_TRUE(Answered(A_QUICKMATCH_EXERCISE_ANSWER::id));
    EXPECT_FALSE(AlarmBoxUI::instance()->isInviting());

    // Who takes back one invitation after the other has to wait with the next.
    auto asksAgain = [&] {
        other.Send(Net::R_QUICKMATCH_EXERCISE_INVITE{2, 3, UserInfo::Inst().accountID(), 0});
        auto packet = other.Next(&*server);
        while (packet && packet->id != A_QUICKMATCH_EXERCISE_INVITE::id) packet = other.Next(&*server);
        return packet && PacketRead(packet->body).ReadUInt16() == +S_SUCCESS;
    };
    int takenBack = 0;
    for (; takenBack < 10 && asksAgain(); ++takenBack) other.Send(Net::R_QUICKMATCH_EXERCISE_INVITE_DENY());
    EXPECT_GT(takenBack, 1);
    EXPECT_LT(takenBack, 10);
}

TEST_F(FriendsOfPlayer, TheQuestionOfTheWayBackEndsWithTheMatch) {
    using News = E_QUICKMATCH_EXERCISE_INVITE;
    const int player = UserInfo::Inst().accountID();
    MainUI::SettingUI();
    auto shown = [] { return MainUI::GetUI(UI::MessageBox)->object().FindBelow("message")->Get<Text>()->GetText(); };
    for (auto [mode, words] : {std::pair(News::BackToMatch, "isn't over"), {News::Won, "has given up"}}) {
        store.Run("INSERT INTO matchNews (account, opponent, mode) VALUES (?, 'Lee', ?)", player,
                  int(News::EndedWithoutHim));
        Hear(News{2, 3, "Lee", mode}, false);
        Stage::Frame(1);
        EXPECT_THAT(shown(), testing::HasSubstr(words));
        Hear(News{2, 3, "", News::NoWayBack}, false);
        Stage::Frame(1);
        EXPECT_FALSE(MainUI::IsActiveUI(UI::MessageBox));
        ASSERT_TRUE(Answered(News::id));
        EXPECT_THAT(Told(), testing::ElementsAre(testing::HasSubstr("has ended without you")));
    }
}

TEST_F(FriendsOfPlayer, TheInvitationBoxLeadsToTheSearchAndHearsOfWhatWasDoneThere) {
    constexpr auto type = FriendInviteBoxUI::InviteType::Championship;
    MainUI::SettingUI();
    FriendInviteBoxUI::Open(type);
    ASSERT_TRUE(Answered(A_FRIEND_LIST::id));
    ASSERT_TRUE(Answered(A_FRIEND_INFO::id)) << "who has no friends yet may have asked somebody";
    auto& box = MainUI::GetUI(UI::ChampionshipFriendInviteBoxUI)->object();
    EXPECT_TRUE(box.FindBelow("FindFriends")->Active());
    box.FindBelow("FindFriends")->Get<Button>()->Click();
    EXPECT_FALSE(MainUI::IsActiveUI(UI::FriendBoxUI)) << "until the answer is there";
    ASSERT_TRUE(Answered(A_FRIEND_INFO::id));
    EXPECT_TRUE(MainUI::GetUI(UI::FriendBoxUI)->object().FindBelow("SearchPage")->Active());

    FriendBoxUI::Close();
    ASSERT_TRUE(Answered(A_FRIEND_INFO::id));
    EXPECT_FALSE(MainUI::IsActiveUI(UI::FriendBoxUI));
    EXPECT_TRUE(FriendInviteBoxUI::IsOpen(type));
}
