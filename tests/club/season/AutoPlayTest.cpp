#include <gmock/gmock.h>

#include "cards/items/ItemManager.h"
#include "club/season/autoplay/MyClubSeasonAutoTool.h"
#include "club/season/choice/MyClubSeasonMatchSelectBoxUI.h"
#include "foundation/settings/GameSetting.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "tests/club/season/InSeason.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/app/AppMove.h"

OTHER_POPUPS(MyClubSeasonAutoPlayUI, RewardEffectBoxUI, MyClubSeasonSimulationBoxUI, OptionBoxUI)

using Match::PlayType;
using testing::AllOf, testing::ElementsAre, testing::HasSubstr;

// The club has two tickets.
struct SeasonAutoPlay : InSeason {
    static bool isRunning() { return MyClub::AutoPlayer::Inst().isPlaying(); }
    static void Tap(std::string_view path) {
        Stage::Frame(0);
        Driver::FindVisible(path)->Get<Button>()->onClick();
    }
    bool Run(int games) {
        Tap("PlayBall"), Tap("Quick/Face"), Tap("Go");
        Driver::FindVisible("GameCount/Games")->Get<Slider>()->SetValue(float(games));
        Tap("GameCount/Start");
        return Until(isRunning);
    }
    // What he is told, a moment after the run has ended.
    std::vector<std::string> Reasons() {
        EXPECT_TRUE(Until([] {
            Stage::Frame(0.1f);
            return MainUI::IsActiveUI(UI::MessageBox);
        }));
        EXPECT_FALSE(isRunning() || GameSetting::IsAutoPlaying || MainUI::IsActiveUI(UI::MyClubSeasonAutoPlayUI));
        return Told();
    }
    bool PlaysOneGame() { return Reaches(Place::SeasonMatchResult) && Reaches(Place::SeasonMatchMain); }
    int Tickets() { return store.Value<int>("SELECT count FROM item WHERE uid = ?", ticketUID).value_or(0); }
};

TEST_F(SeasonAutoPlay, EndsAfterItsGames) {
    ASSERT_TRUE(Begin() && Run(2));
    EXPECT_TRUE(Until([] {
        Stage::Frame(0.1f);
        return Shows("Game 1 of 2");
    }));
    ASSERT_TRUE(Reaches(Place::SeasonMatchResult));
    MainUI::Open<AlarmBoxUI>(UI::AlarmBoxUI);
    Stage::Frame(0.1f);
    EXPECT_TRUE(Driver::FindVisible("Break")) << "news leaves it its place";
    EXPECT_FALSE(Screen::isWithinReach(*Driver::FindVisible("MatchResultSceneUI/Next")));
    EXPECT_FALSE(MainUI::IsActiveUI(UI::RewardEffectBoxUI));
    ASSERT_TRUE(Reaches(Place::SeasonMatchMain) && PlaysOneGame());
    EXPECT_TRUE(Until([] {
        Stage::Frame(0.1f);
        return Shows("Your star");
    }));
    EXPECT_THAT(Reasons(), ElementsAre(AllOf(HasSubstr("all its games"), HasSubstr(" won"), HasSubstr("in its league"),
                                             HasSubstr(" | "))));
    EXPECT_EQ(league().roundNumber(), 3);
    EXPECT_EQ(store.Value<int>("SELECT round FROM season"), 3);
    EXPECT_EQ(Tickets(), 0);
}

TEST_F(SeasonAutoPlay, EndsWithItsLastTicket) {
    ASSERT_TRUE(Begin() && Run(3) && PlaysOneGame() && PlaysOneGame());
    EXPECT_THAT(Reasons(), ElementsAre(HasSubstr("no Fast forward ticket")));
    EXPECT_EQ(league().roundNumber(), 3);
}

TEST_F(SeasonAutoPlay, AGameThatIsBrokenOffInStillCounts) {
    ASSERT_TRUE(Begin() && Run(2) && Reaches(Place::SeasonMatchQuick));
    EXPECT_TRUE(MainUI::Shuts());
    EXPECT_TRUE(isRunning()) << "the back key is not the break button";
    Tap("Break");
    EXPECT_THAT(Reasons(), ElementsAre(HasSubstr("You have stopped")));
    ASSERT_TRUE(Reaches(Place::SeasonMatchResult));
    EXPECT_EQ(league().roundNumber(), 2);
    EXPECT_EQ(Tickets(), 1);
}

TEST_F(SeasonAutoPlay, AnyMessageEndsIt) {
    ASSERT_TRUE(Begin() && Run(2));
    MessageBoxUI::Open(MsgType::Ok, "Rain");
    Stage::Frame(0);
    EXPECT_THAT(Reasons(), ElementsAre("Rain"));
    Frames(60);
    EXPECT_EQ(Tickets(), 2);
    MessageBoxUI::Close();

    ASSERT_TRUE(Run(2));
    AppMove::Open(UI::OptionBoxUI);
    Stage::Frame(0);
    EXPECT_FALSE(isRunning()) << "he couldn't close what he has turned to in a match";
}

TEST_F(SeasonAutoPlay, AFriendIsAnsweredInItAndEndsItWhenHeIsFollowed) {
    ASSERT_TRUE(Begin() && Run(2) && Reaches(Place::SeasonMatchQuick));
    MainUI::SettingUI();
    for (auto answer : {"AlarmBoxUI/cancel", "AlarmBoxUI/accept"}) {
        EXPECT_TRUE(isRunning());
        AlarmBoxUI::OnFriendlyMatch("Kim", {});
        Frames(30);
        EXPECT_TRUE(Screen::isWithinReach(*Driver::FindVisible(answer)));
        EXPECT_GT(Driver::FindVisible(answer)->rect()->WorldBox().max.y,
                  Driver::FindVisible("Break")->rect()->WorldBox().center().y)
            << "below the run's bar it would lie over the score";
        Tap(answer);
        Frames(30);
    }
    EXPECT_FALSE(isRunning());
}

TEST_F(SeasonAutoPlay, ATestRunCanEndOnTheLastResultAndLeavesTimeAsItWas) {
    ASSERT_TRUE(Begin());
    auto& tool = MyClubSeasonAutoTool::Active();
    tool.isTesting = true;
    tool.autoConfig = {.maxPlayCount = 1, .matchResult = true};
    tool.autoConfig.itemCheckFlag.Active(+PlayType::Quick);
    ASSERT_TRUE(MyClubSeasonAutoTool::AutoPlaying(20) && Reaches(Place::SeasonMatchResult));
    EXPECT_THAT(Reasons(), ElementsAre(HasSubstr("all its games")));
    EXPECT_EQ(where(), Place::SeasonMatchResult);
    EXPECT_EQ(Clock::TimeScale(), 1);
    Frames(4 * 60);
    EXPECT_FALSE(Shows("You gained")) << "a run tells only what its games have opened";
    tool.isTesting = false;
}

TEST_F(SeasonAutoPlay, WithoutATicketTheShopIsOffered) {
    ASSERT_TRUE(Begin());
    ItemManager::Inst().DelItem(ticketUID);
    Tap("PlayBall"), Tap("Quick/Face"), Tap("Go");
    EXPECT_FALSE(Driver::FindVisible("GameCount"));
    EXPECT_THAT(Agree(), HasSubstr("shop"));
    EXPECT_FALSE(MainUI::IsActiveUI(UI::MyClubSeasonSimulationBoxUI));
    EXPECT_TRUE(Until([] { return Shows("Fast forward"); }));
}

TEST_F(SeasonAutoPlay, TheSelectBoxAsksForACountOnlyOfWatchedGames) {
    using Box = MyClubSeasonMatchSelectBoxUI;
    ASSERT_TRUE(Begin());
    GameSetting::UpdateSetting(SettingType::SeasonReplaySkip, false);
    std::vector<Box::SetInfo> chosen;
    const Box::SetInfo offer{.playCount = 99, .onMatchStat = [&](auto& info) { chosen.push_back(info); }};
    Box::Open(offer);
    Tap("Go");
    ASSERT_EQ(chosen.size(), 1u);

    Box::Open(offer);
    Tap("Watch/Face");
    Driver::FindVisible("Skip")->Get<Toggle>()->SetOn(true);
    EXPECT_THAT(Told(), ElementsAre(HasSubstr("no highlight reel")));
    Tap("Go"), Tap("GameCount/Back"), Tap("Go"), Tap("GameCount/Start");
    ASSERT_EQ(chosen.size(), 2u);
    EXPECT_EQ(chosen[1].playType, PlayType::Simulation);
    EXPECT_EQ(chosen[1].playCount, 20);
    EXPECT_FALSE(chosen[1].bUseHighlightSkip);
}
