#include <gmock/gmock.h>
#include <sys/resource.h>

#include <csignal>

#include "facts/friends/FriendsManager.h"
#include "net/Request.h"
#include "protocol/account/Names.h"
#include "protocol/friends/Friends.h"
#include "protocol/lobby/Advertising.h"
#include "protocol/mail/Mail.h"
#include "protocol/packets/AdvertisingPackets.h"
#include "protocol/packets/ItemExchangePackets.h"
#include "protocol/packets/NamePackets.h"
#include "protocol/packets/NoticePackets.h"
#include "runtime/base/Copies.h"
#include "runtime/base/Files.h"
#include "tests/protocol/Player.h"
#include "tests/runtime/TemporaryFolder.h"
#include "tests/ui/Shown.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;

namespace {
// While it lives, no file takes another byte.
struct NoRoom {
    NoRoom() {
        std::signal(SIGXFSZ, SIG_IGN);
        getrlimit(RLIMIT_FSIZE, &before);
        rlimit none{0, before.rlim_max};
        setrlimit(RLIMIT_FSIZE, &none);
    }
    ~NoRoom() { setrlimit(RLIMIT_FSIZE, &before); }

    rlimit before;
};

struct StoreOnDisk : WithPlayer {
    void SetUp() override {
        server.emplace(disk, client);
        WithPlayer::SetUp();
        MainUI::SettingMessageBoxUI();
        ASSERT_TRUE(Enter());
    }
    // All that the requests below can change, on both sides.
    std::string Holdings() {
        auto& user = UserInfo::Inst();
        return user.account.accountName + " " + std::to_string(user.accountMoney.GetValue(MoneyType::Gold)) +
               *disk.Value<std::string>(
                   "SELECT json_array((SELECT total(amount) FROM wallet), (SELECT total(uid) FROM letter),"
                   " (SELECT count(*) FROM friendship), (SELECT total(gifts) FROM friendship),"
                   " (SELECT count(*) FROM advert), (SELECT group_concat(name) FROM account))");
    }

    TemporaryFolder folder;
    const std::string path = folder / "service.db";
    Service::Store disk{path};
};
}  // namespace

TEST_F(StoreOnDisk, WhenItIsFullThePlayerIsToldLosesNothingAndCanTryAgain) {
    constexpr int lobbyVideo = 5, drinks = 5, firstLetter = 1;
    OnSend_R_FRIEND_INFO(0);
    ASSERT_TRUE(Answered(A_FRIEND_INFO::id));
    disk.Run("INSERT INTO wallet (account, type, sub, amount) VALUES (?, ?, 0, 1) ON CONFLICT DO UPDATE SET amount = 1",
             UserInfo::Inst().accountID(), +MoneyType::Mileage);  // for the exchange
    int neighbour = FriendsManager::Inst().reqRecvList.at(0).accountID();
    const std::pair<uint16_t, std::function<void()>> requests[] = {
        {A_ADVERTISEMENT_REWARD::id, [] { OnSend_R_ADVERTISEMENT_REWARD(lobbyVideo); }},
        {A_MAILITEM_RECV::id, [] { OnSend_R_MAILITEM_RECV(firstLetter); }},
        {A_ITEM_EXCHANGE_DEAL::id,
         [] {
             Net::Request(R_ITEM_EXCHANGE_DEAL{{drinks, 1}});
         }},
        {A_ACCOUNT_CHANGE_NAME::id, [] { OnSend_R_ACCOUNT_CHANGE_NAME("Slugger"); }},
        {A_FRIEND_REQUEST_RECV_CONFIRM::id, [=] { OnSend_R_FRIEND_REQUEST_RECV_CONFIRM(neighbour, 0); }},
        {A_FRIEND_GIFT_SEND::id, [=] { OnSend_R_FRIEND_GIFT_SEND(neighbour, 0); }}};
    for (auto& [answer, ask] : requests) {
        SCOPED_TRACE(Net::NameOfId(answer));
        std::string before = Holdings();
        auto refusal = [&] {
            NoRoom full;
            ask();
            return Code(answer);
        }();
        EXPECT_EQ(refusal, E_SYSTEM_ERROR_DB);
        EXPECT_THAT(Shown(), testing::HasSubstr("couldn't be saved"));
        EXPECT_EQ(Holdings(), before);
        MessageBoxUI::Close();

        ask();
        EXPECT_EQ(Code(answer), S_SUCCESS);
        EXPECT_NE(Holdings(), before);
        Frames(10);
    }
}

// A clean-up tool, or a hand that slips.
TEST_F(StoreOnDisk, WhatIsDeletedWhileHePlaysIsPutBackWithAllHeWasPromised) {
    disk.Run("INSERT OR REPLACE INTO wallet (account, type, sub, amount) VALUES (?, ?, 0, 1000)",
             UserInfo::Inst().accountID(), +MoneyType::Cash);
    OnSend_N_LOGIN_EVENT();
    int changes = 0;
    for (const std::vector<const char*>& deleted :
         std::vector<std::vector<const char*>>{{""}, {"-wal"}, {"", "-wal", "-shm"}}) {
        for (auto end : deleted) ASSERT_TRUE(std::filesystem::remove(path + end)) << end;
        const std::string name = "Slugger" + std::to_string(++changes);
        OnSend_R_ACCOUNT_CHANGE_NAME(name);
        EXPECT_EQ(Code(A_ACCOUNT_CHANGE_NAME::id), S_SUCCESS);

        const TemporaryFolder afterPowerCut;
        std::filesystem::copy(folder.path, afterPowerCut.path);
        Service::Store next(afterPowerCut / "service.db");
        EXPECT_TRUE(next.Value<int>("SELECT 1 FROM account WHERE name = ?", name));
    }
    server->skippedSeconds += 1;
    EXPECT_TRUE(Answered(E_BROADCAST_NOTICE::id));
}

TEST_F(StoreOnDisk, WhenAnotherFileTakesItsPlaceNothingMoreIsPromised) {
    const std::string before = Holdings();
    Service::Store other(folder / "other");
    std::filesystem::rename(folder / "other", path);
    OnSend_R_ACCOUNT_CHANGE_NAME("Slugger");
    EXPECT_NE(Code(A_ACCOUNT_CHANGE_NAME::id), S_SUCCESS);
    EXPECT_THAT(Shown(), testing::HasSubstr("Close the game and start it again"));
    EXPECT_EQ(Holdings(), before);
    EXPECT_FALSE(std::filesystem::exists(path + "-wal")) << "it would damage the other file";
    for (int start = 0; start < 5; ++start) Copies(path).Add([](auto& copy) { Files::Write(copy, "the other's"); });
    Service::Store kept(Copies(path + ".replaced").All().at(0).path);
    const auto people = "SELECT count(*) FROM account WHERE name <> ''";
    EXPECT_EQ(kept.Value<int>(people), disk.Value<int>(people)) << "he can still find it after some starts";
}
