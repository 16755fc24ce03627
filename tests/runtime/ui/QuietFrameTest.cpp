#include "tests/runtime/ui/Shown.h"
#include "ui/widgets/scroll/LoopPager.h"

// Of the address sanitizer, which brings no header for it.
extern "C" int __sanitizer_install_malloc_and_free_hooks(void (*malloced)(const volatile void*, size_t),
                                                         void (*freed)(const volatile void*));

namespace {
int allocations = 0;
void Count(const volatile void*, size_t) { ++allocations; }
void Ignore(const volatile void*) {}
}  // namespace

using QuietFrameTest = ShownTest;

TEST_F(QuietFrameTest, AllocatesNothing) {
    auto page = Template::Load("scenes/GalleryScene");
    ASSERT_TRUE(page);
    auto& shown = Stage::Clone(page->root());
    for (auto& pager : shown.GetAllBelow<LoopPager>()) pager->SetEnabled(false);  // a turning page is no quiet frame
    Stage::present = [] { Screen::Update(); };
    Seconds(1);
    ASSERT_TRUE(__sanitizer_install_malloc_and_free_hooks(Count, Ignore));
    for (int i = 0; i < 90; ++i) Stage::Frame(0);  // a caret blinks meanwhile
    int counted = allocations;
    Stage::present = nullptr;
    EXPECT_EQ(counted, 0);
}
