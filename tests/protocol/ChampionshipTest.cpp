#include "club/MyClubManager.h"
#include "modes/championship/ChampionshipManager.h"
#include "modes/quickmatch/QuickMatchManagerX.h"
#include "protocol/championship/Championship.h"
#include "protocol/packets/ChampionshipPackets.h"
#include "protocol/packets/MatchPackets.h"
#include "tests/protocol/Player.h"

using namespace Net::GProtocol;
using enum Net::PROTOCOL_TYPE;
using enum Net::ReturnCode;

namespace {
struct Championships : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ChampionshipManager::Inst().Reset();
        ASSERT_TRUE(Enter());
    }
    ChampionshipManager& champ() { return ChampionshipManager::Inst(); }
};
}  // namespace

TEST_F(Championships, NobodyHoldsOneYet) {
    OnSend_R_CHAMP_JOININFO(5);
    EXPECT_EQ(Code(A_CHAMP_JOININFO), E_CHAMP_NOT_EXISTS);
    OnSend_R_CHAMP_PASSWORD_CHECK(5, 1234);
    EXPECT_EQ(Code(A_CHAMP_PASSWORD_CHECK), E_CHAMP_NOT_EXISTS);
    OnSend_R_CHAMP_JOIN(5, 0, 1, *DataCenter::Inst::myClubMgr->roster);
    EXPECT_EQ(Code(A_CHAMP_JOIN), E_CHAMP_NOT_EXISTS);
    EXPECT_FALSE(champ().isJoinRoom());
    Hear(Net::A_CHAMP_PASSWORD_CHECK{5, 1234});
    EXPECT_EQ(champ().joinInfo.password, 0) << "nobody waits for that answer any more";
}

TEST_F(Championships, AMatchLeadsToItsServer) {
    uint16_t matches = server->Listen(SERVER_TYPE::ASERVER);
    struct {
        uint8_t gameType;
        int* place;
    } types[] = {{3, &DataCenter::Inst::myClubMgr->versus.matchID},
                 {7, &DataCenter::Inst::myClubMgr->versus.matchID},
                 {8, &champ().matchID}};
    int matchID = 40;
    for (auto& type : types) {
        Hear(Net::E_MATCH_MATCHING{++matchID, type.gameType, "127.0.0.1", matches}, false);
        EXPECT_EQ(*type.place, matchID);
        EXPECT_TRUE(Until([&] { return net.IsConnected(SERVER_TYPE::ASERVER); }));
        net.Disconnect(SERVER_TYPE::ASERVER);
    }
    Hear(Net::E_MATCH_MATCHING{99, 77, "127.0.0.1", matches}, false);
    Frames(5);
    EXPECT_FALSE(net.IsConnected(SERVER_TYPE::ASERVER)) << "no such game";
}

TEST_F(Championships, AMembersTeamCanBeLookedAt) {
    auto& design = PlayerTBL::GetDatas()[1];
    Net::A_CHAMP_USER_LINEUP_INFO answer;
    answer.member.user.accountName = "Kim";
    answer.cards = {{design.cardTID, 1, 0, 2, uint8_t(design.mainposition), 0}};
    Hear(answer);
    EXPECT_EQ(champ().viewedLineup.teamRoster->lineupCount(), 1);
    answer.member.user.accountName = "Lee";
    answer.cards[0].cardTID = 7;
    Hear(answer);
    EXPECT_EQ(champ().viewedLineup.accountName, "Kim") << "nothing of a broken team is shown";
}

TEST_F(Championships, ACancelledOneIsLeft) {
    champ().joinInfo = {.roomID = 4};
    champ().matchID = 3;
    uint8_t reason = 1;
    PacketRead packet(ByteView(&reason, 1), +Net::E_CHAMP_CANCEL::id, +SERVER_TYPE::CHAMPSERVER);
    GlobalProtocol::OnRecvMessageChx(Net::E_CHAMP_CANCEL::id, packet);
    EXPECT_FALSE(champ().isJoinRoom());
    EXPECT_EQ(champ().matchID, 0);
}
