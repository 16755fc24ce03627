#include <gmock/gmock.h>

#include "foundation/AppString.h"
#include "net/Request.h"
#include "protocol/packets/AdvertisingPackets.h"
#include "protocol/packets/AttendancePackets.h"
#include "protocol/packets/FriendPackets.h"
#include "protocol/packets/InvitationPackets.h"
#include "protocol/packets/ItemExchangePackets.h"
#include "protocol/packets/LoadPackets.h"
#include "protocol/packets/LookPackets.h"
#include "protocol/packets/MailPackets.h"
#include "protocol/packets/NamePackets.h"
#include "protocol/packets/ProfilePackets.h"
#include "protocol/packets/VipPackets.h"
#include "tests/net/BytesOf.h"
#include "tests/protocol/Player.h"
#include "tests/ui/Shown.h"
#include "texts/AppStringTBL.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace Net::GProtocol;
using namespace Net;
using testing::HasSubstr;

namespace {
// What no scene claims.
struct Dispatch : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        MainUI::SettingMessageBoxUI();
    }
    static void Deliver(uint16_t id, const Bytes& body) {
        PacketRead packet(body, id, +SERVER_TYPE::GSERVER);
        GlobalProtocol::OnRecvMessage(id, packet);
    }
};
}  // namespace

TEST_F(Dispatch, ARefusalFreesItsRequestAndIsTold) {
    const Bytes refusal{10000 % 256, 10000 / 256};
    // clang-format off
    for (auto answer : {
            A_ACCOUNT_LINK_LOGIN::id, A_ACCOUNT_LINK_LOGOUT::id, A_ACCOUNT_GAMEINFO::id, A_ACCOUNT_CHANGE_NAME::id,
            A_ACCOUNT_EQUIP_EMBLEM::id, A_ACCOUNT_EQUIP_SKIN::id, A_ACCOUNT_PLAYBOARD_MASTERY::id,
            A_ACCOUNT_MASTERY_LEVELUP::id, A_ACCOUNT_MASTERY_PAGE_RESET::id, A_ACCOUNT_PLAYBOARD_QUICKMATCH::id,
            A_ACCOUNT_PLAYPATTERN_QUICKMATCH::id, A_ACCOUNT_PLAYBOARD_MYCLUB::id, A_ACCOUNT_PLAYPATTERN_MYCLUB::id,
            A_ADVERTISEMENT_REWARD::id, A_ATTENDANCE_INFO::id, A_ATTENDANCE_INFO_NEW_USER::id,
            A_ATTENDANCE_USER_INFO_COMEBACK::id, A_QUICKMATCH_EXERCISE_INVITE::id,
            A_QUICKMATCH_EXERCISE_INVITE_DENY::id, A_QUICKMATCH_EXERCISE_ANSWER::id, A_FRIEND_INFO::id,
            A_FRIEND_LIST::id, A_FRIEND_SEARCH::id, A_FRIEND_REQUEST_RECV_LIST::id, A_FRIEND_REQUEST_RECV_CONFIRM::id,
            A_FRIEND_REQUEST_RECV_DENY::id, A_FRIEND_REQUEST_SEND_LIST::id, A_FRIEND_REQUEST_SEND::id,
            A_FRIEND_REQUEST_SEND_CANCEL::id, A_FRIEND_GIFT_SEND::id, A_FRIEND_GIFT_RECV_REWARD::id,
            A_FRIEND_REMOVE::id, A_MAILITEM_LIST::id, A_MAILITEM_RECV::id, A_MAILITEM_DELETE::id,
            A_ITEM_EXCHANGE_LIST::id, A_ITEM_EXCHANGE_DEAL::id}) {
        // clang-format on
        SCOPED_TRACE(Net::NameOfId(answer));
        const uint16_t request = answer - 1;
        ASSERT_TRUE(Packet::Lock(request));
        Deliver(answer, refusal);
        EXPECT_FALSE(Packet::IsLock(request));
        EXPECT_THAT(Shown(), HasSubstr("That didn't work"));
        MessageBoxUI::Close();
        EXPECT_FALSE(MainUI::IsActiveUI(UI::MessageBox)) << "and nothing else";
    }
}

TEST_F(Dispatch, AnAnswerOfAnotherSceneIsDropped) {
    ASSERT_TRUE(Packet::Lock(R_ACCOUNT_CREATE::id));
    Deliver(A_ACCOUNT_CREATE::id, {0, 0});
    EXPECT_TRUE(Packet::IsLock(R_ACCOUNT_CREATE::id));
    EXPECT_FALSE(MainUI::IsActiveUI(UI::MessageBox));
    Packet::UnlockAll();
}

TEST_F(Dispatch, ALogoutSaysWhy) {
    for (auto [type, text] : {std::pair{0, Texts::signedInElsewhere},
                              {1, Texts::youWereSignedOut},
                              {2, Texts::serviceIsClosed},
                              {3, Texts::serviceClosedYourGame},
                              {4, Texts::connectionWasClosed},
                              {200, Texts::connectionWasClosed}}) {
        Deliver(E_ACCOUNT_LOGOUT::id, {uint8_t(type)});
        EXPECT_THAT(Shown(), HasSubstr(AppString::GetString(text))) << type;
    }
}

TEST_F(Dispatch, TheServiceObeysNoCheat) {
    ASSERT_TRUE(Enter());
    auto changes = [&] { return store.Value<int>("SELECT total_changes()"); };
    auto before = changes();
    OnSend_N_COMMAND_CHEAT("gold 1000000");
    Net::Ask<A_VIP_INFO>(R_VIP_INFO(), [](auto&) {});
    EXPECT_TRUE(Answered(A_VIP_INFO::id));
    EXPECT_EQ(changes(), before);
}

// Both sides share their lists of fields, so no round trip would notice these.
TEST(Wire, BlocksThatLookAlikeDiffer) {
    EXPECT_EQ(BytesOf(Net::EMBLEM_INFO{.isPeriod = 1}).at(4), 1);
    EXPECT_EQ(BytesOf(Net::E_LOAD_GAMEINFO::Look{.isPeriod = 1}).at(5), 1);
    EXPECT_EQ(BytesOf(Net::A_ATTENDANCE_INFO()).size(), 37u);
    EXPECT_EQ(BytesOf(Net::A_ATTENDANCE_INFO_NEW_USER()).size(), 45u);
    EXPECT_EQ(BytesOf(Net::E_ATTENDANCE_REWARD_RECV()).size(), 28u);
    EXPECT_EQ(BytesOf(Net::E_ATTENDANCE_REWARD_RECV_COMEBACK_USER()).size(), 36u);
}
