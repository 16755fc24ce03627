#include "foundation/tables/AssetBundleLoadTBL.h"
#include "foundation/tables/GlobalDefineTBL.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/MainUI.h"
#include "ui/notification/NoticeUI.h"

namespace {
struct NoticeTest : ShownTest {
    Ref<NoticeUI> strip;

    NoticeTest() {
        AssetBundleLoadTBL::Inst().LoadText("1038,In_Common,NoticeUI\n");
        GlobalDefineTBL::Inst().LoadText("3\n8\n");
        strip = MainUI::Open<NoticeUI>(UI::NoticeUI, false);
        NoticeUI::Active(true);
    }
    ~NoticeTest() override {
        AssetBundleLoadTBL::Inst().Destroy();
        GlobalDefineTBL::Inst().Destroy();
    }
    Ref<Text> Label() const { return strip->object().GetBelow<Text>(); }
    std::string Read() const { return Label()->isShown() ? Label()->GetText() : ""; }
    float Middle() const { return MiddleOf(Label()->object()).x; }
};
}  // namespace

TEST_F(NoticeTest, ShowsTheLastWordForAWhile) {
    EXPECT_EQ(Read(), "");
    NoticeUI::Open("Gates open at six.");
    Seconds(5);
    NoticeUI::Open("Gates open at seven.");
    Seconds(6);
    EXPECT_EQ(Read(), "Gates open at seven.");
    float middle = Middle();
    Seconds(1);
    EXPECT_EQ(Middle(), middle) << "what fits stands still";
    Seconds(2);
    EXPECT_EQ(Read(), "");

    NoticeUI::Open("Rain.");
    NoticeUI::Active(false);
    NoticeUI::Active(true);
    Frames(1);
    EXPECT_EQ(Read(), "");
}

TEST_F(NoticeTest, ALongOneRunsThrough) {
    std::string text;
    for (int i = 0; i < 20; ++i) text += "the ballpark is closed for a while, ";
    NoticeUI::Open(text);
    Frames(2);
    float start = Middle();
    Seconds(3);
    EXPECT_LT(Middle(), start - 100);
    Seconds(7);
    EXPECT_EQ(Read(), "");
}
