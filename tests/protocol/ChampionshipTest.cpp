#include "facts/championship/ChampionshipManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/GameData.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "net/Request.h"
#include "protocol/championship/ChampionshipRecords.h"
#include "protocol/championship/Rooms.h"
#include "protocol/championship/Teams.h"
#include "protocol/packets/MatchPackets.h"
#include "protocol/packets/TournamentPackets.h"
#include "runtime/ui/Selectable.h"
#include "tests/protocol/Player.h"
#include "tests/protocol/Told.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/app/AppScene.h"

using namespace Net::GProtocol;
using namespace Net;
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
    Net::Request(R_CHAMP_JOININFO{5});
    EXPECT_EQ(Code(A_CHAMP_JOININFO::id), E_CHAMP_NOT_EXISTS);
    Net::Ask<A_CHAMP_PASSWORD_CHECK>(R_CHAMP_PASSWORD_CHECK{5, 1234}, [](auto&) {});
    EXPECT_EQ(Code(A_CHAMP_PASSWORD_CHECK::id), E_CHAMP_NOT_EXISTS);
    OnSend_R_CHAMP_JOIN(5, 0, 1, DataCenter::Inst::myClubMgr->roster);
    EXPECT_EQ(Code(A_CHAMP_JOIN::id), E_CHAMP_NOT_EXISTS);
    EXPECT_FALSE(champ().isJoinRoom());
}

TEST_F(Championships, AMatchLeadsToItsServer) {
    uint16_t matches = server->Listen(SERVER_TYPE::ASERVER);
    auto& versus = DataCenter::Inst::myClubMgr->ladders.matchDataMgr->setInfo;
    struct {
        uint8_t gameType;
        int* place;
        Match::GameMode mode;
    } types[] = {{3, &versus.gameNo, Match::GameMode::MyClub},
                 {8, &champ().matchID, Match::GameMode::Championship},
                 {7, &versus.gameNo, Match::GameMode::MyClub},
                 {8, &champ().matchMgr->setInfo.gameNo, Match::GameMode::Championship},
                 {2, &DataCenter::Inst::quickMatchMgr->matchInfo.matchID, Match::GameMode::QuickMatch}};
    int matchID = 40;
    for (auto& type : types) {
        Hear(Net::E_MATCH_MATCHING{++matchID, type.gameType, "127.0.0.1", matches}, false);
        EXPECT_EQ(*type.place, matchID);
        EXPECT_TRUE(Until([&] { return GameData::matchMode == type.mode; }));
        EXPECT_TRUE(net.IsConnected(SERVER_TYPE::ASERVER));
        net.Disconnect(SERVER_TYPE::ASERVER);
    }
    EXPECT_EQ(AppScene::sceneType(), SceneType::QuickMatchSceneX);
    EXPECT_EQ(AppScene::subSceneType(), 3) << "against a friend";
    Hear(Net::E_MATCH_MATCHING{99, 77, "127.0.0.1", matches}, false);
    Frames(5);
    EXPECT_FALSE(net.IsConnected(SERVER_TYPE::ASERVER)) << "no such game";
}

TEST_F(Championships, AMembersTeamCanBeLookedAt) {
    auto& design = PlayerTBL::GetDatas()[1];
    Net::A_CHAMP_USER_LINEUP_INFO answer;
    answer.team.cards = {{design.cardTID, 1, 0, 2, uint8_t(design.mainposition), 0}};
    EXPECT_EQ(TakeTeam(answer)->teamRoster->lineupCount(), 1);
    answer.team.cards[0].cardTID = 7;
    EXPECT_FALSE(TakeTeam(answer)) << "nothing of a broken team is shown";
}

TEST_F(Championships, ACancelledOneIsLeft) {
    champ().joinInfo = {.roomID = 4};
    champ().matchID = 3;
    uint8_t reason = 1;
    PacketRead packet(ByteView(&reason, 1), Net::E_CHAMP_CANCEL::id, +SERVER_TYPE::CHAMPSERVER);
    GlobalProtocol::OnRecvMessage(Net::E_CHAMP_CANCEL::id, packet);
    EXPECT_FALSE(champ().isJoinRoom());
    EXPECT_EQ(champ().matchID, 0);
}

TEST_F(Championships, AnInvitationLeadsToItsRoom) {
    OpenAlarmBox();
    auto invite = [&](int password) {
        AlarmBoxUI::instance()->SetActive(false);
        Hear(Net::E_CHAMP_INVITE{{}, {.summary = {.roomID = 5}, .password = password}}, false);
        return AlarmBoxUI::instance()->isActive();
    };
    EXPECT_TRUE(invite(1111));
    AlarmBoxUI::Close(false, true);
    EXPECT_FALSE(Packet::IsLock(R_CHAMP_JOININFO::id)) << "he declined";

    EXPECT_TRUE(invite(2222));
    EXPECT_EQ(champ().invitedRoom->password, 2222);
    AlarmBoxUI::instance()->object().FindBelow("accept")->Get<Button>()->Click();
    EXPECT_EQ(Code(A_CHAMP_JOININFO::id), E_CHAMP_NOT_EXISTS);

    champ().joinInfo.roomID = 4;
    EXPECT_FALSE(invite(3333)) << "he is in a room";
    EXPECT_EQ(champ().joinInfo.roomID, 4) << "he stays";
}

TEST_F(Championships, MembersStandInTheOrderTheyCame) {
    Net::A_CHAMP_JOININFO answer;
    answer.joined = {{7, DateTime::Of(2026, 5, 2)}, {8, DateTime::Of(2026, 5, 1)}};
    answer.members = {{{9, 0, "Stranger"}}, {{7, 0, "Kim"}}};
    const auto members = ToMembers(answer);
    ASSERT_EQ(members.Count(), 2);
    EXPECT_EQ(members.Get(0)->accountID, 8);
    EXPECT_EQ(members.Get(1)->accountName, "Kim");
}
