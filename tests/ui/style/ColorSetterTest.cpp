#include "ui/style/ColorSetter.h"

#include "runtime/ui/Canvas.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Shadow.h"
#include "runtime/ui/Text.h"
#include "tests/ui/style/Skin.h"

namespace {
using State = ColorSetter::State;
using ColorSetterTest = SkinTest;
}  // namespace

TEST_F(ColorSetterTest, FollowsTheControlBesideIt) {
    auto& root = Show(R"(<Canvas><Button name="button" size="100 40">
        <add class="ColorSetter" mIsInteractable="true" mList="Normal 1, Highlight 2, Press 3, Disable 4"/>
        <Text name="label" anchor="stretch"
              field="mList.0.mTarget; mList.1.mTarget; mList.2.mTarget; mList.3.mTarget"/></Button></Canvas>)");
    auto button = root.GetBelow<Button>();
    auto text = root.GetBelow<Text>();
    auto color = [&] {
        Frames(1);
        return text->GetColor();
    };
    EXPECT_EQ(color(), red);
    Press(MiddleOf(button->object()));
    EXPECT_EQ(color(), blue);
    Touches::Release();
    EXPECT_EQ(color(), green);
    Touches::Move({1, 1});
    EXPECT_EQ(color(), red);
    button->SetInteractable(false);
    EXPECT_EQ(color(), black);
    Press(MiddleOf(button->object()));
    EXPECT_EQ(color(), black) << "a touch on what is off changes nothing";
    Touches::Release();
    Touches::Move({1, 1});
    button->SetInteractable(true);
    EXPECT_EQ(color(), red);
}

TEST_F(ColorSetterTest, GivesEachTargetItsColorWhereItHasOne) {
    auto& root = Show(R"(<Node><add class="ColorSetter" mList="Custom0 1/0.5, Custom0 2, Custom0 3, Custom0 #112233"/>
        <CanvasGroup field="mList.0.mTarget"/>
        <Toggle field="mList.1.mTarget"><add class="Image" color="#445566"/></Toggle>
        <Text field="mList.2.mTarget; mList.3.mTarget" fontSize="20"/></Node>)");
    auto setter = root.Get<ColorSetter>();
    ColorSetterUtil::SetColorSetter(&root, State::Custom0);
    EXPECT_EQ(root.child(0).Get<CanvasGroup>()->Alpha(), 0.5f);
    EXPECT_EQ(root.child(1).Get<Toggle>()->StateColor(Selectable::State::Normal), green);
    EXPECT_EQ(root.child(1).Get<Image>()->GetColor(), Color::Hex(0x445566)) << "the toggle comes first";
    EXPECT_EQ(root.child(2).Get<Text>()->GetColor(), Color::Hex(0x112233)) << "the later one of a state holds";

    setter->FindUnits(State::Custom0)[3]->SetColor(black);
    setter->SetColor(State::Custom0);
    EXPECT_EQ(root.child(2).Get<Text>()->GetColor(), black);
    EXPECT_FALSE(setter->FindUnit(State::Custom5));

    ColorRegister::Destroy();
    setter->FindUnits(State::Custom0)[3]->SetColor(green);
    setter->SetColor(State::Custom0);
    EXPECT_EQ(root.child(2).Get<Text>()->GetColor(), black) << "without a skin all stay as they are";
    setter->SetColorGraphics(State::Custom0);
    EXPECT_EQ(root.child(2).Get<Text>()->GetColor(), green);
}

TEST_F(ColorSetterTest, BringsATextEffectOrTakesItAway) {
    auto& root = Show(R"(<Text><add class="ColorSetter" mList="Custom0 1, Custom1 1, Custom2 1"
        mList.0.mEffect="Outline" mList.0.mEffectColor="#00FF00" mList.0.mEffectDistance="2 -2"
        mList.2.mIsRegEffect="true"/></Text>)");
    for (State without : {State::Custom1, State::Custom2}) {
        ColorSetter::SetColor(&root, State::Custom0);
        auto outline = root.Get<Outline>();
        ASSERT_TRUE(outline && outline->Enabled());
        EXPECT_EQ(outline->GetColor(), green);
        EXPECT_EQ(outline->Distance(), Vec2(2, -2));
        ColorSetter::SetColor(&root, without);
        EXPECT_FALSE(outline->Enabled());
    }
}
