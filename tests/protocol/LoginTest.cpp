#include "account/UserSettingDefineTBL.h"
#include "account/mastery/MasteryBase.h"
#include "facts/club/MyClubManager.h"
#include "net/NetScreens.h"
#include "net/Packet.h"
#include "protocol/account/Looks.h"
#include "protocol/account/Mastery.h"
#include "protocol/account/Names.h"
#include "protocol/packets/LoadPackets.h"
#include "protocol/packets/NamePackets.h"
#include "tests/net/BytesOf.h"
#include "tests/protocol/Player.h"
#include "tests/service/Client.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;

namespace {
struct Login : WithPlayer {
    int64_t Money(MoneyType type) { return UserInfo::Inst().accountMoney.GetValue(type); }
};
}  // namespace

TEST_F(Login, ASecondLoginFindsAllThatTheFirstLeft) {
    ASSERT_TRUE(Enter());
    EXPECT_TRUE(login.isNewAccount);
    auto& user = UserInfo::Inst();
    EXPECT_EQ(Money(MoneyType::Gold), UserSettingDefineTBL::GetData(UserSettingDefineData::UserBasicGold));
    EXPECT_FALSE(DataCenter::Inst::myClubMgr->isCreate());
    int items = ItemManager::Inst().count();
    EXPECT_GT(items, 0);

    OnSend_R_ACCOUNT_CHANGE_NAME("Slugger");
    ASSERT_TRUE(Answered(A_ACCOUNT_CHANGE_NAME::id));
    store.Run("UPDATE account SET exp = 100000");
    OnSend_R_ACCOUNT_MASTERY_LEVELUP(0, 2, 0);
    ASSERT_TRUE(Answered(A_ACCOUNT_MASTERY_LEVELUP::id));
    int points = user.masteryMgr.GetCore(Mastery::Type::MyClub).remainPoint;
    int account = user.accountID();

    net.Initialize();
    Forget();
    EXPECT_EQ(user.accountID(), 0);
    ASSERT_TRUE(Enter());
    EXPECT_FALSE(login.isNewAccount);
    EXPECT_EQ(user.accountID(), account);
    EXPECT_EQ(user.account.accountName, "Slugger");
    EXPECT_EQ(user.account.accountExp, 100000);
    EXPECT_EQ(ItemManager::Inst().count(), items);
    EXPECT_EQ(user.masteryMgr.GetMastery(2)->level, 1);
    EXPECT_EQ(user.masteryMgr.GetCore(Mastery::Type::MyClub).remainPoint, points);
}

TEST_F(Login, ANewPlayerGetsANameThatIsFree) {
    store.Run("INSERT INTO account (login, token, name) VALUES ('lee', 'x', 'player2')");
    ASSERT_TRUE(Enter());
    EXPECT_EQ(UserInfo::Inst().account.accountName, "Player20");
}

TEST_F(Login, NobodyEntersWithAnotherSecret) {
    ASSERT_TRUE(Enter());
    net.Initialize();
    for (auto& [who, token] : std::vector<std::pair<std::string, std::string>>{
             {"kim", "another secret of that length"}, {"kim", ""}, {"", secret}, {std::string(10000, 'x'), secret}}) {
        UsePort(port);
        EXPECT_FALSE(Enter(who, token));
        EXPECT_EQ(Last(A_ACCOUNT_LOGIN::id), E_LOGIN_BLOCK);
        net.Initialize();
    }
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM account"), 1);
    EXPECT_FALSE(store.Value<int>("SELECT 1 FROM account WHERE token LIKE ?", std::string("%") + secret + "%"));
}

TEST_F(Login, AnAccountPlaysInOnePlaceAtATime) {
    ASSERT_TRUE(Enter());
    std::vector<std::string> lost;
    NetScreens::lost = [&](auto& text) { lost.push_back(text); };
    Client other(port, client);
    other.Send(Net::R_ACCOUNT_LOGIN{{.deviceID = "kim"}, secret});
    EXPECT_TRUE(Answered(E_ACCOUNT_LOGOUT::id));
    EXPECT_FALSE(net.IsConnected(SERVER_TYPE::GSERVER));
    Frames(20);
    EXPECT_TRUE(lost.empty()) << "told already why";

    Net::A_ACCOUNT_LOGIN welcome;
    EXPECT_EQ(other.Take(*server, welcome), S_SUCCESS);
    EXPECT_FALSE(welcome.isNewAccount);
}

TEST_F(Login, GoesOnAfterTheServiceStoppedInTheMiddle) {
    for (auto stopsAfter : {A_ACCOUNT_LOGIN::id, A_ACCOUNT_CREATE::id}) {
        Connect();
        OnSend_R_ACCOUNT_LOGIN(OnSend_Login_Auth("kim", 1), secret, "");
        ASSERT_TRUE(Answered(A_ACCOUNT_LOGIN::id));
        EXPECT_TRUE(login.isNewAccount);
        if (stopsAfter == A_ACCOUNT_CREATE::id) {
            OnSend_R_ACCOUNT_CREATE();
            server->Serve(100);  // it is made, and nobody hears of it
        }
        server.emplace(store, client);
        port = server->Listen(SERVER_TYPE::GSERVER);
        net.Initialize();
        Packet::UnlockAll();
        Forget();
    }
    ASSERT_TRUE(Enter());
    EXPECT_EQ(Money(MoneyType::Gold), UserSettingDefineTBL::GetData(UserSettingDefineData::UserBasicGold));
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM account"), 1);
}

TEST_F(Login, AShortPacketChangesNothing) {
    ASSERT_TRUE(Enter());
    auto& user = UserInfo::Inst();
    std::string name = user.account.accountName;
    int64_t gold = Money(MoneyType::Gold);

    Bytes body = BytesOf(Net::E_LOAD_GAMEINFO{.accountName = "Nobody", .wallet = {{0, 0, 7}}});
    body.resize(body.size() - 1);
    PacketRead packet(body, E_LOAD_GAMEINFO::id, +SERVER_TYPE::GSERVER);
    EXPECT_ANY_THROW(OnRecv_E_LOAD_GAMEINFO(packet));
    EXPECT_EQ(user.account.accountName, name);
    EXPECT_EQ(Money(MoneyType::Gold), gold);
}
