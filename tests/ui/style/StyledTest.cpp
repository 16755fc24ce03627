#include "foundation/tables/TextEffectTables.h"
#include "runtime/ui/Gradient.h"
#include "runtime/ui/Shadow.h"
#include "tests/ui/style/Skin.h"
#include "ui/style/BarGraphEx.h"
#include "ui/style/TextEffects.h"
#include "ui/style/UIColorGroup.h"
#include "ui/style/UIToggle.h"

namespace {
using UnitState = ColorUnit::State;

struct StyledTest : SkinTest {
    StyledTest() {
        ContentsShadowTBL::Inst().LoadText("3,4,0,-5\n4,0,2,-2\n");
        ContentsOutLineTBL::Inst().LoadText("2,3,1,-1\n");
        ContentsGradientTBL::Inst().LoadText("1,1,2\n");
        TextUIEffectTBL::Inst().LoadText("1,16,2,0,2,0\n2,16,2,0,0,0\n3,16,2,1,0,3\n4,16,1,0,0,4\n");
    }
    ~StyledTest() override {
        ContentsShadowTBL::Inst().Destroy();
        ContentsOutLineTBL::Inst().Destroy();
        ContentsGradientTBL::Inst().Destroy();
        TextUIEffectTBL::Inst().Destroy();
    }
    // "shadow outline gradient", those that are seen.
    static std::string Effects(const Ref<UILabel>& label) {
        std::string seen;
        auto add = [&seen](const Ref<GraphicEffect>& effect, const char* name) {
            if (effect && effect->Enabled()) seen += name;
        };
        add(Manage::Utility::GetShadow(&label->object()), "shadow ");
        add(Manage::Utility::GetOutline(&label->object()), "outline ");
        add(label->object().Get<Gradient>(), "gradient ");
        return seen;
    }
};
}  // namespace

TEST_F(StyledTest, ALabelHasAColorForEachState) {
    auto label = Show(R"(<UILabel style="body" mColors="2, Custom1 3, Custom1 1/0.5"/>)").Get<UILabel>();
    EXPECT_EQ(label->GetColor(), green);
    label->SetColorOption(UnitState::Custom1);
    EXPECT_EQ(label->GetColor().Packed(), red.WithAlpha(0.5f).Packed()) << "the later one of a state holds";
    label->SetColorOption(UnitState::Custom3);
    EXPECT_EQ(label->GetColor().Packed(), red.WithAlpha(0.5f).Packed()) << "nobody gave it a colour for that";
    ColorRegister::Destroy();
    label->SetColorOption(UnitState::Normal);
    EXPECT_EQ(label->GetColor().Packed(), red.WithAlpha(0.5f).Packed()) << "without a skin nothing changes";
}

TEST_F(StyledTest, EffectsComeAndGoWithTheirState) {
    auto label = Show(R"(<UILabel mEffects.0.mEffect="Shadow" mEffects.0.mColorID01="4"
        mEffects.1.mState="Custom0" mEffects.1.mEffect="Outline" mEffects.1.mColorID01="1"/>)")
                     .Get<UILabel>();
    EXPECT_EQ(Effects(label), "shadow ");
    label->SetEffectOption(UnitState::Custom0);
    EXPECT_EQ(Effects(label), "outline ");
    EXPECT_EQ(label->object().Get<Outline>()->GetColor(), red);
    label->SetEffectOption(UnitState::Normal);
    EXPECT_EQ(Effects(label), "shadow ");
}

TEST_F(StyledTest, ATextTakesAStyleOfTheTable) {
    const char* withShadow = R"(<UILabel mEffects.0.mEffect="Shadow" mEffects.0.mColorID01="1"/>)";
    struct {
        const char* xml;
        int style;
        Color color;
        const char* effects;
    } cases[] = {{withShadow, 1, green, "outline "},
                 {withShadow, 2, green, "shadow "},  // it has no effects to bring, and so leaves those it finds
                 {"<UILabel/>", 3, green, "shadow gradient "},
                 {withShadow, 9, Color::White(), "shadow "}};
    for (auto& [xml, style, color, effects] : cases) {
        auto label = Show(xml).Get<UILabel>();
        label->SetTextOption(style);
        EXPECT_EQ(label->GetColor(), color) << style;
        EXPECT_EQ(Effects(label), effects) << style;
    }
    auto label = Show(withShadow).Get<UILabel>();
    label->SetTextOption(4);
    auto shadow = Manage::Utility::GetShadow(&label->object());
    EXPECT_EQ(shadow->Distance(), Vec2(2, -2));
    EXPECT_EQ(shadow->GetColor(), red) << "a preset without a colour keeps the one before";
}

TEST_F(StyledTest, ControlsColorWhatBelongsToThem) {
    auto& root = *Show(R"(<Canvas><UIToggle size="100 40" mButtonOptions.0.mNormal="1" mButtonOptions.0.mPressed="2"
        mButtonOptions.0.mDisable="3" mToggleOptions.0.mOn="4" mToggleOptions.0.mOff="3">
        <Graphic anchor="stretch"/>
        <Text field="mButtonOptions.0.mTarget" name="label"/><Text field="mToggleOptions.0.mTarget" name="mark"/>
    </UIToggle></Canvas>)")
                      .Find("UIToggle");
    auto toggle = root.Get<UIToggle>();
    auto color = [&root](const char* name) { return root.Find(name)->Get<Text>()->GetColor(); };
    Frames(1);
    EXPECT_EQ(color("label"), red);
    EXPECT_EQ(color("mark"), blue);
    Press(MiddleOf(root));
    EXPECT_EQ(color("label"), green);
    Touches::Release();
    EXPECT_EQ(color("label"), red) << "with the mouse over it";
    toggle->SetOn(false);
    toggle->SetOn(true);
    Frames(1);
    EXPECT_EQ(color("mark"), black);
    toggle->SetInteractable(false);
    EXPECT_EQ(color("label"), blue);
}

TEST_F(StyledTest, AGroupChangesTogether) {
    auto& root = Show(R"(<Node><add class="UIColorGroup"/>
        <UISprite field="uis.0" mColors="Custom0 1"><add class="UILabel" mColors="Custom0 2"/></UISprite>
        <UILabel field="uis.1" mColors="Custom0 3"/><UILabel mColors="Custom0 3"/></Node>)");
    UIColorGroupUtil::SetColorOptionGroup(&root, UnitState::Custom0);
    EXPECT_EQ(root.child(0).Get<UISprite>()->GetColor(), red);
    EXPECT_EQ(root.child(0).Get<UILabel>()->GetColor(), green);
    EXPECT_EQ(root.child(1).Get<UILabel>()->GetColor(), blue);
    EXPECT_EQ(root.child(2).Get<UILabel>()->GetColor(), Color::White()) << "it isn't in the group";
    ColorUnitUtility::SetAllColorUnits(&root, UnitState::Custom0);
    EXPECT_EQ(root.child(2).Get<UILabel>()->GetColor(), blue);
}

TEST_F(StyledTest, ABarTellsItsValue) {
    auto bar =
        Show(R"(<BarGraphEx><Slider field="slider"/><UILabel field="label_Value"/></BarGraphEx>)").Get<BarGraphEx>();
    bar->SetValue(0, 10, 3.6f, true);
    EXPECT_EQ(bar->object().GetBelow<UILabel>()->GetText(), "4");
    EXPECT_EQ(bar->value(), 3.6f);
}
