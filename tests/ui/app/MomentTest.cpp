#include "ui/app/Moment.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "ui/MainUI.h"

// Who may speak while a box is open: news of missions, what opens by itself, a friend's invitation, a run of games.
TEST(Moment, EachBoxHoldsUpWhatItWouldHideOrInterrupt) {
    struct Case {
        UI box;
        int depth;
        const char* mayCome;
    };
    const Case cases[] = {{UI::FriendBoxUI, 920, "news greeting invitation run"},
                          {UI::AlarmBoxUI, 1000, "news greeting invitation run"},
                          {UI::Waiting, 1000, "news invitation run"},
                          {UI::ShopDetailBoxUI, 970, "news invitation run"},
                          {UI::MessageBox, 1000, "invitation"},
                          {UI::SystemMessageBox, 10001, "invitation"},
                          {UI::RewardEffectBoxUI, 970, "news invitation run"},
                          {UI::AttendanceBoxUI, 980, "news invitation run"},
                          {UI::CardPackOpenUI, 1001, "invitation run"},
                          {UI::GameSleepUI, 10000, "invitation run"}};
    for (auto& [box, depth, mayCome] : cases) {
        MainUI::ActiveUI(box, UIResc("In_Common", "WaitingUI"), depth);
        std::string may;
        if (Moment::isForNews()) may += "news ";
        if (Moment::isForGreeting()) may += "greeting ";
        if (Moment::isForInvitation()) may += "invitation ";
        if (Moment::isForAutoPlay()) may += "run ";
        EXPECT_EQ(may, std::string(mayCome) + " ") << NameOf(box);
        MainUI::InactiveUI(box);
    }
    MainUI::Destroy();
    Stage::Clear();
}
