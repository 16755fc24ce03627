#include <gmock/gmock.h>

#include <ranges>

#include "cards/club/MyClubInfo.h"
#include "cards/growth/EnhanceTables.h"
#include "cards/tables/PlayerAbleSeaonableTBL.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/tables/PlayerMyClubTBL.h"
#include "cardviews/detail/PlayerDetailRecordUI.h"
#include "club/ladder/records/RecordRanks.h"
#include "club/lineup/LineupView.h"
#include "facts/club/MyClubManager.h"
#include "facts/ladder/UserLineupInfo.h"
#include "facts/notification/Notification.h"
#include "net/Request.h"
#include "protocol/club/LadderRecords.h"
#include "protocol/lobby/ClubBriefs.h"
#include "protocol/packets/CardPackets.h"
#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/ClubBriefPackets.h"
#include "protocol/packets/InventoryPackets.h"
#include "protocol/packets/LadderRecordPackets.h"
#include "tests/protocol/Player.h"
#include "tests/protocol/Told.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;
using MyClub::LadderType;
using testing::ElementsAre;

namespace {
struct ClubCards : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
        MainUI::SettingMessageBoxUI();
        roster().ResetInvenMaxCount(10);
        auto designs = PlayerTBL::GetDatas() | std::views::filter([](auto& design) {
                           return !PlayerDefineKindTBL::GetData(design.cardKindTID)->isUpgradeMake;
                       });
        for (int uid = 0; auto& design : designs | std::views::take(3)) {
            roster().BuildToInven(++uid, design.cardTID);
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
    Request(R_MYCLUB_CARD_UPGRADE{1, 0});
    EXPECT_EQ(Code(A_MYCLUB_CARD_UPGRADE::id), E_MYCLUB_NEED_CREATE);
    Request(R_MYCLUB_CARD_CHANGE_TRAINING{{1, 2}});
    EXPECT_EQ(Code(A_MYCLUB_CARD_CHANGE_TRAINING::id), E_MYCLUB_NEED_CREATE);
    EXPECT_EQ(roster().invenCount(), 3);
    MyClub::ViewLineup(UserInfo::Inst().accountID());
    EXPECT_EQ(Code(A_VERSUS_USER_LINEUP::id), E_MYCLUB_NEED_CREATE);
    OnSend_R_VERSUS_RECORD_MATCH_HISTORY(LadderType::Highlight, 1);
    EXPECT_EQ(Code(A_VERSUS_RECORD_MATCH_HISTORY::id), S_PAGE_IS_LASTPAGE);
    EXPECT_TRUE(club().ladders.highlight.history.isLastPage);
    Request(R_RANKBREAKER_LIST());
    EXPECT_EQ(Code(A_RANKBREAKER_LIST::id), S_SUCCESS);
    Request(R_RANKBREAKER_START{*store.Value<int>("SELECT min(uid) FROM breakerRanker")});
    EXPECT_EQ(Code(A_RANKBREAKER_START::id), E_MYCLUB_NEED_CREATE);
}

TEST_F(ClubCards, TrainingRaisesOneRating) {
    constexpr auto stat = PlayerDetailStat(3);
    int before = card(1)->GetStat(stat);
    Hear(Net::A_MYCLUB_CARD_TRAINING{0, 1, uint8_t(stat), 4, {}, {{+MoneyType::MyClubTP, 0, 70}}});
    EXPECT_EQ(card(1)->GetStat(stat), before + 1);
    EXPECT_EQ(card(1)->myClubInfo->training.count, 4);
    EXPECT_EQ(points(), 70);
    ItemManager::Inst().AddItem(50, 12, 9, 0, 0, 0);
    Hear(Net::A_MYCLUB_CARD_TRAINING_RESET{1, 50, 2, {}});
    EXPECT_EQ(ItemManager::Inst().GetItemByUID(50)->itemCount(), 2);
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
    card(1)->myClubInfo->enhance.Build(3, 3);
    Hear(Net::A_MYCLUB_CARD_UPGRADE{1, better, 1});
    EXPECT_EQ(card(1)->myClubInfo->enhance.count, 0);
    EXPECT_EQ(card(1)->myClubInfo->cardTID, better);
    EXPECT_EQ(card(1)->cardTID(), better);
    EXPECT_EQ(card(1)->myClubInfo->training.count, 0);
}

TEST_F(ClubCards, AnotherClubCanBeLookedAt) {
    auto& design = PlayerTBL::GetDatas()[1];
    Net::A_VERSUS_USER_LINEUP answer{.accountID = 9, .accountName = "Kim"};
    answer.cards = {{7, design.cardTID, 1, 0, 3, 2}};
    answer.lineup = {{7, uint8_t(design.mainposition), 0}};
    answer.ladders = {{3, 3, 1, 1}, {5, 9, 9, 9}};
    const auto lineup = ToLineup(answer);
    EXPECT_EQ(lineup.teamRoster->lineupCount(), 1);
    EXPECT_FLOAT_EQ(lineup.actionRec->winRate(), 60);
    EXPECT_FALSE(lineup.highlightRec);
}

TEST_F(ClubCards, TheLadderOfABriefIsItsType) {
    Net::A_VERSUS_HIGHLIGHT_BRIEF_INFO brief;
    brief.ladderType = +LadderType::Action;
    brief.rank = 8;
    brief.rankers = {{1, "Lee"}};
    Hear(brief);
    EXPECT_EQ(club().ladders.action.curRank.rank, 8);
    EXPECT_EQ(club().briefLadderInfo.lstHighlightRankInfo.size(), 1);
    EXPECT_TRUE(club().briefLadderInfo.lstActionRankInfo.empty());
    OnSend_R_VERSUS_HIGHLIGHT_BRIEF_INFO();
    EXPECT_TRUE(Answered(A_VERSUS_HIGHLIGHT_BRIEF_INFO::id));
    EXPECT_EQ(club().ladders.action.curRank.rank, 8) << "that was the other ladder";
}

TEST_F(ClubCards, EnhancementAddsAllItsLevels) {
    constexpr auto stat = PlayerDetailStat::B_BatControl;
    std::string levels, rest;
    for (int i = 2; i < +PlayerDetailStat::Max; ++i) rest += ",0";
    for (int level : {1, 2, 3}) levels += Format("{0},{1},0,{1}{2}\n", card(1)->cardKindTID(), level, rest);
    MyClubEnhanceEffectTBL::Inst().LoadText(levels);
    int before = card(1)->GetStat(stat);
    Hear(Net::A_MYCLUB_CARD_ENHANCE{1, 2, true, 2});
    EXPECT_EQ(card(1)->GetStat(stat), before + 1 + 2);
    Hear(Net::A_MYCLUB_CARD_ENHANCE{1, 3, false, 1});
    EXPECT_EQ(card(1)->GetStat(stat), before + 1);

    Hear(Net::A_INVENTORY_ITEM_USE_CARDPACK{.cards = {{8, card(1)->cardTID(), 1, 0}, {9, card(1)->cardTID(), 1, 3}}});
    EXPECT_EQ(card(9)->GetStat(stat), card(8)->GetStat(stat) + 6) << "also out of a pack";
}

TEST_F(ClubCards, DotsCountWhatCanBeTrainedAndUpgraded) {
    using enum Notification::Type;
    auto& badges = *DataCenter::Inst::notificationMgr;
    PlayerAbleSeaonableTBL::Inst().LoadText(Format("{0},True", card(1)->cardTID()));  // he has a better card
    Hear(Net::A_MYCLUB_CARD_EXPUP{1, 1});
    EXPECT_FALSE(badges.IsValid(C_MyClubExpMax_Inven));
    Hear(Net::A_MYCLUB_CARD_EXPUP{1, 1000});
    EXPECT_TRUE(badges.IsValid(C_MyClubExpMax_Inven));
    EXPECT_FALSE(badges.IsValid(C_MyClubExpMax_Lineup));
    Hear(Net::A_MYCLUB_CARD_TRAINING{0, 1, 0, uint8_t(PlayerMyClubTBL::GetData(card(1)->cardTID())->maxTrainingCount)});
    EXPECT_FALSE(badges.IsValid(C_MyClubExpMax_Inven));
    EXPECT_TRUE(badges.IsValid(C_MyClubTrainingMax_Inven));
    Hear(Net::A_MYCLUB_CARD_CHANGE_SKILLPOINT{{{1}}});
    EXPECT_FALSE(badges.IsValid(C_MyClubTrainingMax_Inven));
}

TEST_F(ClubCards, AFailedLessonCostsItsPoints) {
    Hear(Net::A_MYCLUB_CARD_SKILL_LEVELUP{1, 2, false, 77, {}, {{+MoneyType::MyClubSP, 0, 15}}});
    EXPECT_EQ(UserInfo::Inst().myClubSP(), 15);
    EXPECT_EQ(card(1)->myClubInfo->attribute.lst[2].tID, 0);
    Hear(Net::A_MYCLUB_CARD_SKILL_LEVELUP{1, 2, true, 77});
    Hear(Net::A_MYCLUB_CARD_SKILL_LEVELUP{1, 200, true, 78});
    EXPECT_EQ(card(1)->myClubInfo->attribute.lst[2].tID, 77);
}

TEST_F(ClubCards, TheBestClubsComeInOrder) {
    struct : Lives {
        bool isActive() const { return true; }
    } screen;
    std::vector<int> told;
    AskForBest(&screen, MyClub::LadderRankType::Point, LadderType::Action, 1, [&](auto& best) {
        for (auto& user : best.users) told.push_back(user.userKey);
    });
    Net::A_VERSUS_USER_TOP_RANK page;
    page.users = {{5, 2}, {6, 1}, {7, 2}};
    Hear(page);
    EXPECT_THAT(told, ElementsAre(6, 7, 5));
}

TEST_F(ClubCards, ACardsGamesStandByTheirLadder) {
    using Page = PlayerDetailBoxUI::UIType;
    auto box = PlayerDetailBoxUI::Open({.isMyPlayer = true, .pBase = card(1), .currType = Page::Record});
    box->object().GetBelow<PlayerDetailRecordUI>()->onClickTab(PlayerDetailBoxUI::UIRecordTab::MyClub);
    Hear(Net::A_MYCLUB_CARD_RECORD_VERSUS{0, 1, {{4, {9}}, {2, {8}}, {5, {7}}}});
    const auto ladders = PlayerDetailBoxUI::setInfo().lstMyClubRec.value();
    EXPECT_EQ(ladders[0].gameType, 0);
    EXPECT_EQ(ladders[1].record[0], 9);
    PlayerDetailBoxUI::Close();
}

TEST_F(ClubCards, TheBestPlayersOfALadderStandByTheirPlace) {
    EXPECT_EQ(MyClub::Utility::ToLeaders({3, 0, 0, {{1, 2}, {2, 1}}}).at(0).ranking, 1);
}

TEST_F(ClubCards, AClubWithoutPlayersIsOnlyToldOf) {
    MyClub::ShowLineup(ToLineup({}), true);
    EXPECT_THAT(Told(), ElementsAre("Nobody plays for this club yet."));
}
