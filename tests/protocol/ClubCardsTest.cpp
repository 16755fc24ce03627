#include "club/MyClubInfo.h"
#include "club/MyClubManager.h"
#include "protocol/club/Cards.h"
#include "protocol/club/Versus.h"
#include "protocol/lobby/ClubBriefs.h"
#include "protocol/packets/CardPackets.h"
#include "protocol/packets/ClubBriefPackets.h"
#include "protocol/packets/VersusRecordPackets.h"
#include "tests/protocol/Player.h"

using namespace Net::GProtocol;
using enum Net::PROTOCOL_TYPE;
using enum Net::ReturnCode;
using MyClub::VersusType;

namespace {
struct ClubCards : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
        roster().ResetInvenMaxCount(10);
        for (int uid = 1; uid <= 3; ++uid) {
            roster().BuildToInven(uid, PlayerTBL::GetDatas()[size_t(uid)].cardTID);
            card(uid)->MyClubInfoInit();
        }
    }
    MyClubManager& club() { return *DataCenter::Inst::myClubMgr; }
    Roster& roster() { return *club().roster; }
    Shared<PlayerBase> card(int uid) { return roster().FindCard(uid); }
    int64_t points() { return UserInfo::Inst().accountMoney.GetValue(MoneyType::MyClubTP); }
};
}  // namespace

TEST_F(ClubCards, WithoutAClubNothingIsDone) {
    OnSend_R_MYCLUB_CARD_UPGRADE(1, 0);
    EXPECT_EQ(Code(A_MYCLUB_CARD_UPGRADE), E_MYCLUB_NEED_CREATE);
    OnSend_R_MYCLUB_CARD_CHANGE_TRAINING({1, 2});
    EXPECT_EQ(Code(A_MYCLUB_CARD_CHANGE_TRAINING), E_MYCLUB_NEED_CREATE);
    EXPECT_EQ(roster().invenCount(), 3);
    OnSend_R_VERSUS_USER_LINEUP(UserInfo::Inst().accountID());
    EXPECT_EQ(Code(A_VERSUS_USER_LINEUP), E_MYCLUB_NEED_CREATE);
    OnSend_R_VERSUS_RECORD_MATCH_HISTORY(VersusType::Highlight, 1);
    EXPECT_EQ(Code(A_VERSUS_RECORD_MATCH_HISTORY), S_PAGE_IS_LASTPAGE);
    EXPECT_TRUE(club().versus.highlight.history.isLastPage);
}

TEST_F(ClubCards, TrainingRaisesOneRating) {
    constexpr auto stat = PlayerDetailStat(3);
    int before = card(1)->GetStat(stat);
    Hear(Net::A_MYCLUB_CARD_TRAINING{0, 1, uint8_t(stat), 4, {}, {{+MoneyType::MyClubTP, 0, 70}}});
    EXPECT_EQ(card(1)->GetStat(stat), before + 1);
    EXPECT_EQ(card(1)->myClubInfo->training.count, 4);
    EXPECT_EQ(points(), 70);
    Hear(Net::A_MYCLUB_CARD_TRAINING_RESET{1, 0, 0, {}});
    EXPECT_EQ(card(1)->GetStat(stat), before);
    EXPECT_EQ(card(1)->myClubInfo->training.count, 0);
}

TEST_F(ClubCards, CardsAreGivenUpAndUsedUp) {
    Hear(Net::A_MYCLUB_CARD_CHANGE_TRAINING{
        {{1, 99}}, {{+MoneyType::MyClubTP, 0, 20}}, {{+MoneyType::MyClubTP, 0, 90}}});
    EXPECT_FALSE(card(1));
    EXPECT_EQ(points(), 90);
    Hear(Net::A_MYCLUB_CARD_ENHANCE{2, 3, true, 5, 100});
    EXPECT_FALSE(card(3));
    EXPECT_EQ(card(2)->myClubInfo->enhance.count, 5);
    Hear(Net::A_MYCLUB_CARD_LOCK{1, {2, 77}});
    EXPECT_TRUE(card(2)->isLock);
}

TEST_F(ClubCards, AnUpgradeBeginsAnew) {
    int better = PlayerTBL::GetDatas()[9].cardTID;
    card(1)->myClubInfo->training.Build(5, 5);
    Hear(Net::A_MYCLUB_CARD_UPGRADE{1, better, 1});
    EXPECT_EQ(card(1)->cardTID(), better);
    EXPECT_EQ(card(1)->myClubInfo->training.count, 0);
}

TEST_F(ClubCards, AnotherClubCanBeLookedAt) {
    auto& design = PlayerTBL::GetDatas()[1];
    Net::A_VERSUS_USER_LINEUP answer{.accountID = 9, .accountName = "Kim"};
    answer.cards = {{7, design.cardTID, 1, 0, 3, 2}};
    answer.lineup = {{7, uint8_t(design.mainposition), 0}};
    answer.ladders = {{3, 3, 1, 1}, {5, 9, 9, 9}};
    Hear(answer);
    auto& lineup = club().viewedLineup;
    EXPECT_EQ(lineup.teamRoster->lineupCount(), 1);
    EXPECT_FLOAT_EQ(lineup.actionRec->winRate(), 60);
    EXPECT_FALSE(lineup.highlightRec);
}

TEST_F(ClubCards, TheLadderOfABriefIsItsType) {
    Net::A_VERSUS_HIGHLIGHT_BRIEF_INFO brief;
    brief.versusType = +VersusType::Action;
    brief.rank = 8;
    brief.rankers = {{1, "Lee"}};
    Hear(brief);
    EXPECT_EQ(club().versus.action.curRank.rank, 8);
    EXPECT_EQ(club().briefVersusInfo.lstHighlightRankInfo.size(), 1);
    EXPECT_TRUE(club().briefVersusInfo.lstActionRankInfo.empty());
    OnSend_R_VERSUS_HIGHLIGHT_BRIEF_INFO();
    EXPECT_TRUE(Answered(A_VERSUS_HIGHLIGHT_BRIEF_INFO));
    EXPECT_EQ(club().versus.action.curRank.rank, 8) << "that was the other ladder";
}
