#include "account/UserLevelTBL.h"
#include "foundation/tables/StringTBL.h"
#include "lobby/account/UserExpInfoUI.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/style/ColorRegister.h"

namespace {
struct UserExpInfo : ShownTest {
    UserExpInfo() {
        StringTBL::Inst().Initialize();
        UserLevelTBL::Inst().LoadText("1,100,0,0,0,0,0\n2,2000,0,0,0,0,0\n3,0,0,0,0,0,0\n");
    }
    ~UserExpInfo() override {
        StringTBL::Inst().Destroy();
        UserLevelTBL::Inst().Destroy();
        ColorRegister::Destroy();
    }
};
}  // namespace

TEST_F(UserExpInfo, ShowsTheWayToTheNextLevel) {
    auto& info = Show("<UserExpInfo/>");
    struct {
        int64_t exp;
        const char* level;
        const char* gained;
        float bar;
    } cases[] = {{50, "1", "50 (50.0%)", 0.5f}, {1100, "2", "1,000 (50.0%)", 0.5f}, {5000, "3", "Highest level", 1}};
    for (auto& [exp, level, gained, bar] : cases) {
        info.Get<UserExpInfoUI>()->Apply(0, "Maple", exp);
        std::vector<std::string> texts;
        for (auto& text : info.GetAllBelow<Text>()) texts.push_back(text->GetText());
        EXPECT_EQ(texts, (std::vector<std::string>{level, "Maple", gained}));
        EXPECT_FLOAT_EQ(info.GetBelow<Slider>()->Value(), bar);
    }
}

TEST_F(UserExpInfo, SetsALongNameSmaller) {
    ColorRegister::SetColor(1, Color::White());
    auto& info = Show("<UserExpInfo/>");
    auto name = info.GetAllBelow<Text>()[1];
    auto widthOfMaple = [&](const std::string& shownBefore) {
        info.Get<UserExpInfoUI>()->ApplyUserName(shownBefore);
        name->SetText("Maple");
        return name->Preferred(0);
    };
    float usual = widthOfMaple("Maple");
    EXPECT_LT(widthOfMaple(std::string(20, 'W')), usual);
    EXPECT_EQ(widthOfMaple("Maple"), usual);
}
