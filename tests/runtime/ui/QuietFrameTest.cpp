/*
 * Shows a whole scene from its template, lets it settle for a second, and then checks that 90
 * further frames, updating the screen included, allocate no memory.
 */
#include "tests/runtime/Allocations.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/widgets/scroll/LoopPager.h"

using QuietFrameTest = ShownTest;

TEST_F(QuietFrameTest, AllocatesNothing) {
    auto page = Template::Load("scenes/GalleryScene");
    ASSERT_TRUE(page);
    auto& shown = Stage::Clone(page->root());
    for (auto& pager : shown.GetAllBelow<LoopPager>()) pager->SetEnabled(false);  // a turning page is no quiet frame
    // Makes the screen's update part of each frame, so that its allocations count too. It is
    // shared by all tests and is reset below.
    Stage::present = [] { Screen::Update(); };
    Seconds(1);
    const int counted = AllocationsOf([] {
        for (int i = 0; i < 90; ++i) Stage::Frame(0);  // a caret blinks meanwhile
    });
    Stage::present = nullptr;
    EXPECT_EQ(counted, 0);
}
