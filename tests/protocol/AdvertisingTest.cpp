#include "facts/club/MyClubManager.h"
#include "facts/lobby/AdvertisingManager.h"
#include "facts/lobby/AdvertisingTables.h"
#include "facts/match/DataManager.h"
#include "match/results/earned/MatchResultMyClubVersusUI.h"
#include "protocol/lobby/Advertising.h"
#include "protocol/packets/AdvertisingPackets.h"
#include "tests/protocol/Player.h"
#include "ui/MainUI.h"
#include "ui/widgets/UnitItemUI.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;
using Advertising::AdvertisingState, Advertising::AdvertisingType;

namespace {
struct Adverts : WithPlayer {
    Net::ReturnCode Watch(AdvertisingType place) {
        OnSend_R_ADVERTISEMENT_REWARD(+place);
        return Code(A_ADVERTISEMENT_REWARD::id);
    }
    AdvertisingState State() { return DataCenter::Inst::advertisingMgr->Find(AdvertisingType::Reward)->adState(); }
    int letters() { return *store.Value<int>("SELECT count(*) FROM letter"); }
};
}  // namespace

TEST_F(Adverts, PayAsOftenAsTheyAreOffered) {
    ASSERT_TRUE(Enter());
    OnSend_R_ADVERTISEMENT_LIST();
    ASSERT_TRUE(Answered(A_ADVERTISEMENT_LIST::id));
    EXPECT_EQ(State(), AdvertisingState::Default);
    for (auto place :
         {AdvertisingType::Season, AdvertisingType::ActionPlay, AdvertisingType::HighlightPlay, AdvertisingType::Scout})
        EXPECT_TRUE(DataCenter::Inst::advertisingMgr->Find(place));

    EXPECT_EQ(Watch(AdvertisingType::Reward), S_SUCCESS);
    EXPECT_EQ(State(), AdvertisingState::Waiting);
    EXPECT_EQ(Watch(AdvertisingType::Reward), E_UNKNOWN) << "a claim that comes too soon";
    for (auto place : {AdvertisingType::None, AdvertisingType(77)}) EXPECT_EQ(Watch(place), E_UNKNOWN);
    EXPECT_EQ(letters(), 1);

    int most = AdvertisingSettingTBL::GetData(+AdvertisingType::Reward)->numberAdsViewed;
    for (int view = 1; view < most; ++view) {
        store.Run("UPDATE advert SET seen = 0");
        EXPECT_EQ(Watch(AdvertisingType::Reward), S_SUCCESS);
    }
    EXPECT_EQ(State(), AdvertisingState::None);
    store.Run("UPDATE advert SET seen = 0");
    EXPECT_EQ(Watch(AdvertisingType::Reward), E_UNKNOWN);
    store.Run("UPDATE daily SET day = day - 1");
    EXPECT_EQ(Watch(AdvertisingType::Reward), S_SUCCESS) << "a new day";
    EXPECT_EQ(letters(), most + 1);
}

TEST_F(Adverts, WhatOneBringsAfterALaddersMatchStandsAmongItsRewards) {
    ASSERT_TRUE(Enter());
    OnSend_R_ADVERTISEMENT_LIST();
    ASSERT_TRUE(Answered(A_ADVERTISEMENT_LIST::id));
    MainUI::SettingUI();
    auto& match = *DataCenter::Inst::myClubMgr->ladders.matchDataMgr;
    match.gameSubMode = Match::GameSubMode::MyClub_Ladder;
    match.gameReward.SetReward(Match::GameReward::Type::MyClubReward_Add, 100);
    match.gameReward.Complete();
    auto page =
        UIBase::MakeUI<MatchResultMyClubVersusUI>(&MainUI::Layer(920), UIResc(MatchResultMyClubVersusUI::RESC_TID));
    page->Apply(match);
    auto rewards = [&] {
        return std::ranges::count_if(page->object().GetAllBelow<UnitItemUI>(),
                                     [](auto& one) { return one->isShown(); });
    };
    Frames(1);
    const auto before = rewards();
    EXPECT_EQ(Watch(AdvertisingType::ActionPlay), S_SUCCESS);
    ASSERT_TRUE(Until([&] { return match.gameReward.hasFilmPaid; }));
    Frames(1);
    EXPECT_EQ(rewards(), before + 1);
    MainUI::Destroy();
}
