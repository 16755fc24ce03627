/*
 * Fills the shared log with one message of each kind, opens the viewer and reads back what its
 * label and scroll position show. The log is a singleton, so it is cleared both before and after
 * each test.
 */
#include "ui/app/LogManagerUI.h"

#include "runtime/ui/InputField.h"
#include "runtime/ui/ScrollRect.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/style/UILabel.h"

namespace {
struct LogManagerUITest : ShownTest {
    LogManagerUITest() {
        auto& log = LogManager::Inst();
        log.Clear();
        log.Log("first Error of all");
        log.LogWarning("w");
        log.LogError("e");
        log.LogException(std::runtime_error("x"));
        LogManagerUI::Open();
        viewer = Stage::All<LogManagerUI>().at(0);
        Frames(1);
    }
    ~LogManagerUITest() override { LogManager::Inst().Clear(); }

    // The messages that are seen, one letter each.
    std::string Shown() {
        Seconds(0.2f);
        std::string seen = viewer->object().GetBelow<UILabel>()->GetText() + "\n", letters;
        // Takes the letter before each line break; the break added above closes the last message.
        // The check on end keeps a leading break from reading before the string.
        for (size_t end = 0; (end = seen.find('\n', end)) != seen.npos; ++end)
            if (end) letters += seen[end - 1];
        return letters;
    }
    Ref<LogManagerUI> viewer;
};
}  // namespace

TEST_F(LogManagerUITest, FiltersAndSearches) {
    EXPECT_EQ(Shown(), "lwex");
    // Each call flips one filter, so the same three calls further down show everything again.
    viewer->OnNormal(), viewer->OnWarning(), viewer->OnError();
    EXPECT_EQ(Shown(), "x") << "an exception is always seen";
    viewer->OnNormal(), viewer->OnWarning(), viewer->OnError();
    viewer->object().GetBelow<InputField>()->SetText("Error");
    // The second entry is found although its own message is just "e", so the search covers more
    // than the message.
    EXPECT_EQ(Shown(), "le");
    LogManagerUI::Close();
    LogManagerUI::Open();
    EXPECT_EQ(Shown(), "lwex") << "it starts anew";
}

TEST_F(LogManagerUITest, FollowsTheEndUnlessThePlayerReads) {
    auto scroll = viewer->object().GetBelow<ScrollRect>();
    auto place = [&] {
        Seconds(0.2f);
        return scroll->NormalizedPosition().y;
    };
    for (int i = 0; i < 90; ++i) LogManager::Inst().Log(i);
    // A vertical position of 0 is the end of the list.
    EXPECT_NEAR(place(), 0, 0.001);
    Vec2 middle = MiddleOf(scroll->object());
    // Dragging down moves the list away from its end, and a new message must not pull it back.
    Drag(middle, middle - Vec2(0, 200));
    float read = place();
    EXPECT_GT(read, 0.05f);
    LogManager::Inst().Log("more");
    EXPECT_GT(place(), 0.05f);
    scroll->ScrollToBottom();
    // After the list is at its end and has been touched once more, new messages are followed
    // again.
    Tap(middle);
    LogManager::Inst().Log("more");
    EXPECT_NEAR(place(), 0, 0.001);
}
