#include "ui/UIUtil.h"

#include <gtest/gtest.h>

#include "runtime/object/Template.h"
#include "runtime/ui/Text.h"
#include "ui/style/ColorRegister.h"

namespace {
struct UIUtilTest : testing::Test {
    ~UIUtilTest() override { Stage::Clear(); }
    SceneObject& Show(const char* xml) { return Stage::Clone(Template::FromText("test", xml)->root()); }
};
}  // namespace

TEST_F(UIUtilTest, WritesTextsAsTablesMeanThem) {
    ColorRegister::Destroy();
    ColorRegister::SetColor(6, {1, 0.5f, 0, 1});
    auto text = Show("<Text/>").Get<Text>();
    struct {
        const char *written, *shown;
    } cases[] = {{"Top\\nBottom", "Top\nBottom"},
                 {"<colorid=#6>Home run</colorid>!", "<color=#FF7F00>Home run</color>!"},
                 {"<colorid=#7>Out</colorid>", "<colorid=#7>Out</color>"},
                 {"<colorid=#6>open", "<colorid=#6>open"},
                 {"<colorid=#</colorid>", "<colorid=#</color>"},
                 {"", ""}};
    for (auto& [written, shown] : cases) {
        UIUtil::SetText(text, written);
        EXPECT_EQ(text->GetText(), shown);
    }
    UIUtil::SetText(text, "{0} of {1}", 3, "five");
    EXPECT_EQ(text->GetText(), "3 of five");
    UIUtil::SetText(Ref<Text>(), "nowhere");
}

TEST_F(UIUtilTest, SpreadsShortNames) {
    EXPECT_EQ(UIUtil::ConvertName("이순신"), "이   순   신");
    EXPECT_EQ(UIUtil::ConvertName("Li"), "L     i");
    EXPECT_EQ(UIUtil::ConvertName("Baker"), "Baker");
    EXPECT_EQ(UIUtil::ConvertName("X"), "X");
}

TEST_F(UIUtilTest, AControlNamedTwiceIsFoundByWhatItHas) {
    auto& root = Show(R"(<Node>
        <Node name="title"><Text name="title"/></Node>
        <Node><Text name="title" text="this one"/></Node>
    </Node>)");
    auto found = UIUtil::FindChildComponentByName<Text>(&root, "title");
    ASSERT_TRUE(found);
    EXPECT_EQ(found->GetText(), "this one") << "not the one inside a namesake";
}

TEST_F(UIUtilTest, ASliderTakesValueAndRangeTogether) {
    auto slider = Stage::Create("slider").Add<Slider>();
    UIUtil::SetSlider(slider, 150, 0, 200);
    EXPECT_EQ(slider->Value(), 150);
}

TEST(UIColor, KeepsToItsBytes) {
    UIColor color = Color{1.5f, 0.5f, 0, 1};
    EXPECT_EQ(color.ToString(), "FF7F00");
    EXPECT_EQ(color.ToString("Win"), "[FF7F00]Win[-]");
    EXPECT_EQ(UIColor(300, 20, 3).ToString(), "FF1403");
}
