/*
 * Plays reward videos in the platform's window and checks what they earn, with a signed-in player
 * and a service behind them. AdManager shows the video, and its end sends the request for the
 * reward. The answer updates the offer in advertisingMgr, which also derives whether the next
 * video is ready. Time passes only through Pass, so waits are exact and cost little.
 */
#include <gtest/gtest.h>

#include "facts/lobby/AdvertisingManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Packet.h"
#include "platform/ads/AdManager.h"
#include "protocol/packets/AdvertisingPackets.h"
#include "runtime/base/Clock.h"
#include "runtime/sound/Mixer.h"
#include "tests/protocol/Player.h"
#include "ui/MainUI.h"

namespace {
struct AdTest : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        MainUI::SettingMessageBoxUI();
        DataCenter::Inst::Allocate();
        AdManager::Create();
        Pass(0.1f);
    }
    static void Pass(float seconds) {
        // Ten steps a second, each moving the stage and the sound on by the same 0.1 s, so that
        // picture and sound stay together.
        for (int i = 0; i < int(seconds * 10); ++i) Stage::Frame(0.1), Mixer::Render(0.1f);
    }
    static bool isPlaying() { return MainUI::IsActiveUI(UI::PlatformWindowUI); }
};
constexpr int reward = +Advertising::AdvertisingType::Reward;
}  // namespace

TEST_F(AdTest, OnlyAVideoSeenToItsEndPays) {
    ASSERT_TRUE(Enter());
    AdManager::Show(reward);
    Pass(2);
    MainUI::GetUI(UI::PlatformWindowUI)->Shuts();
    EXPECT_FALSE(isPlaying());
    // A request would have locked its id, so an open lock shows that none went out.
    EXPECT_FALSE(Packet::IsLock(Net::R_ADVERTISEMENT_REWARD::id)) << "nothing was asked for";

    AdManager::Show(reward);
    EXPECT_FALSE(isPlaying()) << "one a minute";
    Pass(51);
    AdManager::Show(reward);
    EXPECT_TRUE(isPlaying());
    Pass(9);
    EXPECT_FALSE(isPlaying());
    EXPECT_TRUE(Answered(Net::A_ADVERTISEMENT_REWARD::id));
    auto* offer = DataCenter::Inst::advertisingMgr->Find(Advertising::AdvertisingType::Reward);
    ASSERT_TRUE(offer);
    // One and not two: the video that was shut after 2 seconds has not been counted.
    EXPECT_EQ(offer->viewCount, 1);
}

TEST_F(AdTest, ANewDayHasOffersOfItsOwn) {
    ASSERT_TRUE(Enter());
    DataCenter::Inst::advertisingMgr->SetData({.contentsTID = reward, .viewCount = 5});
    Clock::MoveDate(TimeSpan::FromDays(1));
    Pass(0.1f);
    ASSERT_TRUE(Answered(Net::A_ADVERTISEMENT_LIST::id));
    EXPECT_EQ(DataCenter::Inst::advertisingMgr->Find(Advertising::AdvertisingType::Reward)->viewCount, 0);
}

TEST_F(AdTest, AnOfferIsReadyWaitsOrIsUsedUp) {
    using enum Advertising::AdvertisingState;
    auto& offers = *DataCenter::Inst::advertisingMgr;
    offers.SetData({.contentsTID = 77});
    EXPECT_FALSE(offers.Find(Advertising::AdvertisingType(77)) || offers.updateTime > 0) << "no such place";
    offers.SetData({.contentsTID = reward});
    // SetData changes the offer in place, so this pointer sees each of the cases below.
    auto* offer = offers.Find(Advertising::AdvertisingType::Reward);
    // Four views with time left mean waiting. The fifth uses the offer up, and then the time no
    // longer matters: 5 views give None with 0 seconds and with 30.
    for (auto [views, seconds, state] : {std::tuple{0, 0, Default}, {4, 30, Waiting}, {5, 0, None}, {5, 30, None}}) {
        offers.SetData({.contentsTID = reward, .viewCount = views, .flowTime = seconds});
        EXPECT_EQ(offer->adState(), state) << views << " views, " << seconds << " s";
    }
    EXPECT_EQ(offers.RemoveAt(Advertising::AdvertisingType::Reward)->viewCount, 5);
    EXPECT_FALSE(offers.Find(Advertising::AdvertisingType::Reward));
}
