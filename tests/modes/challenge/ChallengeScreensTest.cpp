// The places of the rank challenge, and the boxes that open there.
#include <gmock/gmock.h>

#include "cards/items/ItemManager.h"
#include "facts/challenge/ChallengeManager.h"
#include "modes/challenge/SampleWeek.h"
#include "modes/challenge/progress/RankBreakerProgressSceneUI.h"
#include "modes/challenge/rewards/RankBreakerBreakerRewardBoxUI.h"
#include "modes/challenge/rewards/RankBreakerDayRewardBoxUI.h"
#include "modes/challenge/weeks/RankBreakerInvitingSceneUI.h"
#include "tests/lobby/Lobby.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/InfinityScrollTrigger.h"

using testing::AllOf;
using testing::HasSubstr;
using testing::Not;

namespace Challenge {
namespace {
struct RankBreakerScreens : WithLobby {
    RankBreakerScreens() {
        lobby->SetActive(false);
        UserInfo::Inst().account.accountID = 1;
    }
    ~RankBreakerScreens() override {
        challenge() = {};
        ItemManager::Inst().Initialize();
    }

    static Weeks& challenge() { return ChallengeManager::Inst().weeks; }
    template <class T>
    static Ref<T> Make(int resource) {
        return UIBase::MakeUI<T>(&MainUI::Layer(1), UIResc(resource));
    }
    Ref<RankBreakerProgressSceneUI> ShowWeek(WeekDay today) {
        if (!week) week = Make<RankBreakerProgressSceneUI>(13001);
        week->onChangeMission = [this](int index) {
            week->RefreshMission(challenge(), *challenge().season.lstRanker[size_t(index)]);
        };
        week->Apply(MakeUpWeek(today));
        Frames(2);
        return week;
    }
    // What is written below an object.
    static std::string Read(const SceneObject& place) {
        std::string all;
        for (auto& text : place.GetAllBelow<Text>())
            if (text->isShown()) all += (all.empty() ? "" : "|") + text->GetText();
        return all;
    }
    static std::string Read(std::string_view path) {
        auto place = Driver::FindVisible(path);
        return place ? Read(*place) : "hidden";
    }
    static std::string CardInFront() { return Read(*Driver::FindVisible("InFront")->parent()); }

    Ref<RankBreakerProgressSceneUI> week;
};
}  // namespace

TEST_F(RankBreakerScreens, TodaysRankerIsInFront) {
    struct {
        WeekDay today;
        const char *name, *before, *after;
    } cases[] = {{WeekDay::Thu, "Thursday", "Tuesday", "Friday"},
                 {WeekDay::Sun, "Sunday", "Saturday", "Monday"},
                 {WeekDay::Tue, "Tuesday", "Monday", "Thursday"}};
    for (auto& [today, name, before, after] : cases) {
        ShowWeek(today);
        EXPECT_THAT(CardInFront(), AllOf(HasSubstr(name), HasSubstr("Double rewards"))) << name;
        EXPECT_THAT(Read("Mission"), AllOf(HasSubstr("05:1"), HasSubstr("Challengers so far: 38"), HasSubstr("No. 7")));
        const auto window = Driver::FindVisible("Ring")->rect()->WorldBox();
        for (auto& label : Driver::FindVisible("Ring")->GetAllBelow<UILabel>()) {
            if (label->GetText() != before && label->GetText() != after) continue;
            EXPECT_TRUE(window.contains(label->object().rect()->WorldBox().center())) << label->GetText();
        }
    }
}

TEST_F(RankBreakerScreens, AnotherDayComesToTheFrontWithItsOwnGoal) {
    ShowWeek(WeekDay::Fri);
    Screen::Update();
    Driver::FindVisible("Ring")->Get<InfinityScrollTrigger>()->NextScreen();
    Seconds(1);
    EXPECT_THAT(CardInFront(), HasSubstr("Saturday"));
    EXPECT_THAT(Read("Mission"),
                AllOf(HasSubstr("Still to come"), HasSubstr("Challengers so far: 0"), HasSubstr("None yet")));
    week->Apply(challenge(), challenge().season.FindRanker(WeekDay::Sat)->uID);
    Frames(1);
    EXPECT_THAT(CardInFront(), HasSubstr("Saturday")) << "news don't turn the ring";
}

TEST_F(RankBreakerScreens, ACardTellsWhatAMatchCosts) {
    struct {
        int free, tickets;
        bool isOpen;
        const char* cost;
    } cases[] = {{2, 4, false, "Free today: 2 of 3"},
                 {0, 1200, false, "Tickets: 1,200"},
                 {0, 0, false, "No ticket left"},
                 {0, 0, true, "Go on with your game"}};
    for (auto& [free, tickets, isOpen, cost] : cases) {
        ShowWeek(WeekDay::Fri);
        ItemManager::Inst().Initialize();
        if (tickets)
            ItemManager::Inst().AddItem(1, ItemTBL::GetItemTID(ItemEffectType::ChallengeTicket), tickets, 0, 0, 0);
        challenge().freeCount = free;
        challenge().matchRankerUID = isOpen ? challenge().todayRankerUID() : 0;
        week->SetCount(challenge());
        EXPECT_THAT(CardInFront(), HasSubstr(cost));
    }
}

TEST_F(RankBreakerScreens, TheNextDayIsAskedForWhenOneIsOver) {
    int asked = 0;
    ShowWeek(WeekDay::Fri)->onDayOver = [&] { ++asked; };
    Seconds(1);
    EXPECT_EQ(asked, 0);
    challenge().season.GetMission(challenge().todayRankerUID())->remainTimer.Active(1);
    Seconds(2);
    EXPECT_GT(asked, 0);
    EXPECT_THAT(Read("Mission"), HasSubstr("00:00:00"));

    // Between two weeks it waits for the first day of the next one.
    challenge().season.SetStartTime(3);
    week->Apply(challenge());
    asked = 0;
    Seconds(1);
    EXPECT_FALSE(Sees("Mission") || Sees("Rankers"));
    EXPECT_EQ(asked, 0);
    Seconds(3);
    EXPECT_EQ(asked, 1);
}

TEST_F(RankBreakerScreens, InvitedRankersShowHowTheirDaysWent) {
    using enum InviteState;
    struct {
        InviteState state;
        WeekDay today;
        const char *thursday, *friday, *tuesday;
    } cases[] = {{Playing, WeekDay::Fri, "|Goal missed", "|Being played", ""},
                 {Empty, WeekDay::Wed, "|Goal missed", "|Goal reached", "|Goal reached"},
                 {Ready, WeekDay::Wed, "", "", ""}};
    auto invited = Make<RankBreakerInvitingSceneUI>(13002);
    for (auto& [state, today, thursday, friday, tuesday] : cases) {
        invited->Apply(MakeUpInvitations(state, today));
        Frames(1);
        const std::string rows = Read("ThisWeek/Rankers");
        EXPECT_THAT(rows, HasSubstr(std::string("Level 39 manager") + thursday + "|Fri|")) << int(state);
        EXPECT_THAT(rows, HasSubstr(std::string("Level 38 manager") + friday + "|Sat|")) << int(state);
        EXPECT_THAT(rows, testing::EndsWith(std::string("Level 34 manager") + tuesday)) << int(state);
        EXPECT_EQ(Read("ThisWeek").find("Today's ranker") != std::string::npos, state == Playing);
    }
    invited->Apply({});
    EXPECT_THAT(Read("NextWeek"), HasSubstr("Nobody is invited yet."));
}

TEST_F(RankBreakerScreens, PastWeeksEndAtTheFirstAndAtTheLast) {
    auto past = Make<RankBreakerHistorySceneUI>(13003);
    past->Apply(MakeUpBestRankers());
    for (int week : {1, 2, 4}) {
        const auto shown = MakeUpPastWeek(week);
        past->Apply(&shown, week, 4);
        Frames(1);
        EXPECT_THAT(Read("Week"), HasSubstr("Week " + ToText(week)));
        EXPECT_EQ(Driver::FindVisible("Week/Prev")->Get<Button>()->Interactable(), week > 1);
        EXPECT_EQ(Driver::FindVisible("Week/Next")->Get<Button>()->Interactable(), week < 4);
    }
    past->Apply(nullptr, 0, 0);
    Frames(1);
    EXPECT_FALSE(Sees("Week") || Sees("Best"));
}

TEST_F(RankBreakerScreens, TheRankingsBeginAroundThePlayer) {
    auto mission = MakeUpWeek(WeekDay::Fri).season.GetMission(challenge().todayRankerUID());
    std::vector<bool> asked;
    auto box = Make<RankBreakerBreakerRewardBoxUI>(13007);
    box->onClickRanking = [&](int, bool isTop) {
        asked.push_back(isTop);
        box->Refresh();
    };
    box->Apply(mission);
    Frames(1);
    EXPECT_THAT(Read("Own"), AllOf(HasSubstr("No. 7"), HasSubstr("Your runs|34"), HasSubstr("3,000")));
    EXPECT_THAT(Read("Challengers"), HasSubstr("Runs: 34"));
    for (auto tab : {"RankTab", "My", "Top", "RewardTab"}) Touch(tab);
    EXPECT_THAT(Read("RankPrizes"), AllOf(HasSubstr("No. 1|30 gems"), HasSubstr("2 to 3|15 gems")));
    Touch("RankTab");
    EXPECT_THAT(asked, testing::ElementsAre(false, true, false, true, true));

    mission->myRank = 0;
    mission->ClearRankers();
    box->Apply(mission);
    Frames(1);
    EXPECT_THAT(Read("Own"), AllOf(HasSubstr("Not ranked"), HasSubstr("None yet")));
    EXPECT_THAT(Read("Challengers"), Not(HasSubstr("Runs")));
}

TEST_F(RankBreakerScreens, ADayPaysForTwoThings) {
    using enum DayReward::Type;
    struct {
        bool isRanker;
        int points;
        std::vector<DayReward::Unit> prizes;
        const char *first, *second;
    } cases[] = {
        {false, 250, {{Challenger, {1, 800}}, {Clear, {1, 3000}}}, "For your part|No. 7", "250 runs: reached"},
        {false, 249, {{Challenger, {1, 800}}}, "For your part|No. 7", "250 runs: missed|No reward"},
        {true, 249, {{Ranker, {1, 800}}, {Failed, {1, 900}}}, "Challengers: 38", "For holding out|250 runs: they fell short"},
        {true, 250, {{Ranker, {1, 800}}}, "Challengers: 38", "250 runs: reached|No reward"}};
    auto box = Make<RankBreakerDayRewardBoxUI>(13024);
    for (auto& [isRanker, points, prizes, first, second] : cases) {
        DayReward day{.isRanker = isRanker, .myRanking = 7, .seasonNo = 5, .goalType = 1, .clearPoint = 250};
        day.totalPoint = points;
        day.totalCount = 38;
        day.lstReward = prizes;
        box->Apply(day);
        Frames(1);
        EXPECT_THAT(Read("First"), HasSubstr(first));
        EXPECT_THAT(Read("Second"), HasSubstr(second));
    }
}
}  // namespace Challenge
