/*
 * Opens one popup after another and collects which of the Moment questions answer yes while it is
 * up. The answers are compared as one string with the table.
 */
#include "ui/app/Moment.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "ui/MainUI.h"

OTHER_POPUPS(CardPackOpenUI, AttendanceBoxUI, ShopDetailBoxUI, RewardEffectBoxUI, FriendBoxUI)

// Who may speak while a box is open: news of missions, what opens by itself, a friend's invitation, a run of games.
TEST(Moment, EachBoxHoldsUpWhatItWouldHideOrInterrupt) {
    struct Case {
        const Popup* box;
        const char* mayCome;
    };
    // The words must stand in the order in which the loop asks, since whole strings are compared.
    // Every box here lets an invitation through; only the first two let a greeting through.
    const Case cases[] = {{&UI::FriendBoxUI, "news greeting invitation run"},
                          {&UI::AlarmBoxUI, "news greeting invitation run"},
                          {&UI::Waiting, "news invitation run"},
                          {&UI::ShopDetailBoxUI, "news invitation run"},
                          {&UI::MessageBox, "invitation"},
                          {&UI::SystemMessageBox, "invitation"},
                          {&UI::RewardEffectBoxUI, "news invitation run"},
                          {&UI::AttendanceBoxUI, "news invitation run"},
                          {&UI::CardPackOpenUI, "invitation run"},
                          {&UI::GameSleepUI, "invitation run"}};
    for (auto& [box, mayCome] : cases) {
        // One shared resource serves all the boxes, so none needs a layout of its own.
        MainUI::Open(*box, UIResc("In_Common", "WaitingUI"));
        std::string may;
        if (Moment::isForNews()) may += "news ";
        if (Moment::isForGreeting()) may += "greeting ";
        if (Moment::isForInvitation()) may += "invitation ";
        if (Moment::isForAutoPlay()) may += "run ";
        EXPECT_EQ(may, std::string(mayCome) + " ") << box->slot;
        // The box must be gone before the next one opens, or it would still count in the next row.
        MainUI::InactiveUI(*box);
    }
    MainUI::Destroy();
    Stage::Clear();
}
