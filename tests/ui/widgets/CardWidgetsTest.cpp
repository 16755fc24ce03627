#include "cards/records/CustomRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/tables/PlayerDefinePositionGradeTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/teamdeck/TeamDeckListTBL.h"
#include "cards/teamdeck/TeamDeckSlotTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "foundation/tables/StringTBL.h"
#include "runtime/base/Format.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "tests/cards/CardFixture.h"
#include "ui/widgets/cards/StatKeys.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitPosStatUI.h"
#include "ui/widgets/cards/UnitRecordUI.h"
#include "ui/widgets/cards/UnitStatCompareUI.h"
#include "ui/widgets/cards/UnitStatHigherUI.h"
#include "ui/widgets/cards/UnitStatSliderUI.h"
#include "ui/widgets/cards/UnitStatUI.h"
#include "ui/widgets/cards/UnitTeamDeckUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

using testing::ElementsAre;

namespace {
struct CardWidgetsTest : CardTest {
    CardWidgetsTest() {
        StringTBL::Inst().Initialize();
        PlayerDefinePositionIdTBL::Inst().Initialize();
    }
    ~CardWidgetsTest() override {
        Stage::Clear();
        StringTBL::Inst().Destroy();
    }

    template <class T>
    static Ref<T> Show(const std::string& xml) {
        auto made = Template::FromText("test", xml);
        EXPECT_TRUE(made && made->problems().empty());
        return Stage::Clone(made->root()).Get<T>();
    }
    static std::vector<std::string> Texts(const Component& widget) {
        std::vector<std::string> texts;
        for (auto& text : widget.object().GetAllBelow<Text>())
            if (text->object().Active()) texts.push_back(text->GetText());
        return texts;
    }
    // One with rating 50 in everything but this part.
    static Shared<PlayerBase> With(PlayerDetailStat part, int value) {
        auto card = Make({.cardTID = 1, .rating = 50});
        card->playerStatus[PlayerBase::Status::Table]->Set(part, value);
        return card;
    }
};
}  // namespace

TEST_F(CardWidgetsTest, ATeamHasItsSeason) {
    TeamListTBL::Inst().LoadText("200503,3,1982,1,h,a,1,1,1,1,71,72,1");
    auto team = Show<UnitTeamUI>(R"(<UnitTeamUI teamName.isYear="true"><Text field="teamName.txtName"/>
        <Text field="teamName.txtYear"/><Text field="teamName.txtDesc"/></UnitTeamUI>)");
    team->Apply(0);
    team->Apply(77);
    EXPECT_THAT(Texts(*team), ElementsAre("", "", ""));
    team->Apply(200503);
    EXPECT_THAT(Texts(*team), ElementsAre("'05 71", "05'", "Founded 1982, titles: 1"));
    team->SetTeamYear(2005, true);
    team->SetTeamNameByUserName("Old Barn");
    EXPECT_THAT(Texts(*team), ElementsAre("Old Barn", "2005", "Founded 1982, titles: 1"));
    team->SetStadiumByStadiumTID(99);
    EXPECT_FALSE(TeamUnit::Build(77));
    EXPECT_EQ(TeamUnit::BuildByGroupTID(3)->year, 2005);
}

TEST_F(CardWidgetsTest, APlayerHasHisPlace) {
    auto player = Show<UnitPlayerUI>(R"(<UnitPlayerUI lineupData.isP="true"><Text field="playerName.txtName"/>
        <Text field="playerData.txtOverall"/><Text field="playerData.txtPosition"/>
        <Text field="lineupData.txtPosition"/><Text field="lineupData.txtBattingNo"/></UnitPlayerUI>)");
    auto card = Make({.cardTID = 1, .position = PlayerPosition::SS, .rating = 60, .name = "Kim"});
    card->SetPosition(PlayerPosition::CF);
    card->SetIndex(4);
    player->Apply(card);
    EXPECT_THAT(Texts(*player), ElementsAre("Kim", ToText(card->overall()), "SS", "CF", "5"));
    player->SetPlayerLineupPosition(PlayerPosition::RP, 10, true, false, true);
    player->SetPlayerLineupBattingNo(-1);
    EXPECT_THAT(Texts(*player), ElementsAre("Kim", ToText(card->overall()), "SS", "P", " "));
    player->Apply(404);
    EXPECT_EQ(Texts(*player)[0], "Kim");
}

TEST_F(CardWidgetsTest, KeysStandForRatings) {
    using Key = UnitEnum::PlayerStat;
    struct {
        Key key;
        PlayerStat main = PlayerStat::Max;
        PlayerDetailStat part = PlayerDetailStat::Max;
    } cases[] = {{Key::None},
                 {Key::D_Defense, PlayerStat::D_Defense},
                 {Key::D_TH_ThrowBalance, PlayerStat::Max, PlayerDetailStat::D_THROW_BALANCE},
                 {Key::P_BP_FastBall, PlayerStat::Max, PlayerDetailStat::P_BallPower_FastBall},
                 {Key::P_CT_Crisis, PlayerStat::Max, PlayerDetailStat::P_Command_Crisis},
                 {Key::P_ST_PitchLimit, PlayerStat::Max, PlayerDetailStat::P_PitchLimit},
                 {Key::B_BE_Acuity, PlayerStat::Max, PlayerDetailStat::B_Acuity},
                 {Key::B_RunningSpeed, PlayerStat::R_Sense},
                 {Key::B_RS_StealSense, PlayerStat::Max, PlayerDetailStat::R_StealSense},
                 {Key::D_Position}};
    for (auto& [key, main, part] : cases) {
        EXPECT_EQ(UnitUtil::ConvertToStat(key), main) << NameOf(key);
        EXPECT_EQ(UnitUtil::ConvertToDetailStat(key), part) << NameOf(key);
    }
    auto stats = Show<UnitStatUI>(R"(<UnitStatUI mStats="B_RunningSpeed, D_Position, B_RS_RunningSense">
        <Text field="mStats.0.txtStat"/><Text field="mStats.1.txtStat"/><Text field="mStats.2.txtStat"/></UnitStatUI>)");
    stats->Apply(nullptr, UnitEnum::Length::Full);
    stats->Apply(With(PlayerDetailStat::R_RunningSense, 70), UnitEnum::Length::Full);
    EXPECT_THAT(Texts(*stats), ElementsAre("60", "0", "70"));
    UnitStatUI::SetItemType(stats, 3, Key::B_Power);
    stats->Remove(Key::D_Position);
    EXPECT_EQ(stats->stats().size(), 2u);
}

namespace {
const char* sides = R"(<Text field="mStats.0.txtLStat"/><Text field="mStats.0.txtRStat"/>
    <Slider field="mStats.0.sldLStat"/><Slider field="mStats.0.sldRStat"/>
    <Node field="mStats.0.csLStat"><add class="ColorSetter"/></Node>)";
}

TEST_F(CardWidgetsTest, TwoPlayersAreCompared) {
    auto compare =
        Show<UnitStatCompareUI>("<UnitStatCompareUI mStats=\"B_Power\">" + std::string(sides) + "</UnitStatCompareUI>");
    auto& row = compare->stats()[0];
    struct {
        int left, right;
        const char *leftText, *rightText;
        float leftBar, rightBar;
        ColorSetter::State leftState, rightState;
    } cases[] = {
        {55, 70, "55", "70", 0.55f, 0.7f, compare->lowState(), compare->highState()},
        {0, 70, "-", "70", 0.2f, 0.7f, compare->lowState(), compare->highState()},
        {55, -1, "55", "-", 0.55f, 0.2f, compare->equalState(), compare->equalState()},
        {60, 60, "60", "60", 0.6f, 0.6f, compare->equalState(), compare->equalState()},
    };
    for (auto& c : cases) {
        compare->ApplyStatCompare(row, c.left, c.right);
        EXPECT_THAT(Texts(*compare), ElementsAre(c.leftText, c.rightText));
        EXPECT_FLOAT_EQ(row.sldLStat->Value(), c.leftBar);
        EXPECT_FLOAT_EQ(row.sldRStat->Value(), c.rightBar);
        EXPECT_EQ(compare->GetState(c.left, c.right), c.leftState);
        EXPECT_EQ(compare->GetState(c.right, c.left), c.rightState);
    }
    auto higher =
        Show<UnitStatHigherUI>("<UnitStatHigherUI mStats=\"B_Power\">" + std::string(sides) + "</UnitStatHigherUI>");
    higher->ApplyStatHigher(higher->stats()[0], 55, 70);
    EXPECT_THAT(Texts(*higher), ElementsAre("15", "15"));
}

TEST_F(CardWidgetsTest, WhoComesInIsJudgedInTheOthersPlace) {
    auto compare = Show<UnitStatCompareUI>("<UnitStatCompareUI mStats=\"D_Position\">" + std::string(sides) +
                                           "</UnitStatCompareUI>");
    Load({{.cardTID = 1, .position = PlayerPosition::SS}, {.cardTID = 2, .position = PlayerPosition::CF}});
    auto shortstop = PlayerFactory::BuildNewCard(1), fielder = PlayerFactory::BuildNewCard(2);
    compare->Apply({shortstop, PlayerPosition::SS}, {fielder, PlayerPosition::CF}, UnitEnum::Length::Short);
    EXPECT_THAT(Texts(*compare), ElementsAre("48", "48"));
    compare->Apply({shortstop, PlayerPosition::SS}, {}, UnitEnum::Length::Short);
    EXPECT_THAT(Texts(*compare), ElementsAre("90", "-"));
    shortstop->SetPosition(PlayerPosition::SS);
    compare->Apply(shortstop, fielder, UnitEnum::Length::Short);
    EXPECT_THAT(Texts(*compare), ElementsAre("90", "48"));
}

TEST_F(CardWidgetsTest, ARingShowsWhatIsOverTheBase) {
    std::string limits = "150\n100\n1\n";
    for (int i = 3; i < +DefaultCommonData::Max; ++i) limits += "0\n";
    DefaultCommonTBL::Inst().LoadText(limits);
    auto gauge = Show<UnitStatSliderUI>("<UnitStatSliderUI><Slider field=\"slider.slider\"/></UnitStatSliderUI>");
    auto slider = gauge->object().GetBelow<Slider>();
    auto degrees = [&] { return glm::degrees(glm::eulerAngles(slider->object().Rotation())).z; };
    auto card = With(PlayerDetailStat::B_Impact, 120);
    card->playerStatus[PlayerBase::Status::Table]->Set(PlayerDetailStat::B_FollowSwing, 120);
    struct {
        int base;
        float rate, angle;
    } cases[] = {{90, 0.5f, 324}, {110, 0.2f, 72}, {130, 0, 216}};
    for (auto& [base, rate, angle] : cases) {
        gauge->Apply(card, PlayerStat::B_Power, base);
        EXPECT_NEAR(slider->Value(), rate, 0.001f) << base;
        EXPECT_NEAR(std::remainder(degrees() - (0.5f - angle), 360), 0, 0.1f) << base;
    }
    gauge->Apply(With(PlayerDetailStat::P_PitchLimit, 40), PlayerDetailStat::P_PitchLimit);
    EXPECT_NEAR(slider->Value(), 0.4f, 0.001f);
}

TEST_F(CardWidgetsTest, PositionsHaveGrades) {
    PlayerDefinePositionGradeTBL::Inst().LoadText("1,60,79,B,12,21,22,23,24\n2,80,100,S,15,25,26,27,28");
    auto grades = Show<UnitPosStatUI>(R"(<UnitPosStatUI mStats="SS, FB">
        <Node field="mStats.0.go_This"><Text field="mStats.0.txtName"/><Text field="mStats.0.txtStat"/>
            <Node name="top" field="mStats.0.go_Effect"/></Node>
        <Node field="mStats.1.go_This"><Text field="mStats.1.txtName"/><Text field="mStats.1.txtStat"/></Node>
        </UnitPosStatUI>)");
    grades->Apply(Make({.cardTID = 1, .position = PlayerPosition::SS}));
    EXPECT_THAT(Texts(*grades), ElementsAre(testing::HasSubstr(">SS<"), testing::HasSubstr(">S<"),
                                            testing::HasSubstr(">1B<"), testing::HasSubstr(">-<")));
    EXPECT_TRUE(grades->object().FindBelow("top")->Active());
    grades->Apply(Make({.cardTID = 2, .position = PlayerPosition::SP}));
    EXPECT_FALSE(grades->stats()[1].go_This->Active()) << "pitchers don't play there";
}

TEST_F(CardWidgetsTest, ARecordFillsItsSlots) {
    auto widget =
        Show<UnitRecordUI>(R"(<UnitRecordUI mRecords="B_AVG, P_Win, B_AVG"><Text field="mRecords.0.txtRecord"/>
        <Text field="mRecords.1.txtRecord"/><Text field="mRecords.2.txtRecord"/></UnitRecordUI>)");
    widget->Apply(nullptr);
    EXPECT_THAT(Texts(*widget), ElementsAre("-", "-", "-"));
    PitcherRecord pitcher;
    widget->Apply(&pitcher);
    EXPECT_THAT(Texts(*widget), ElementsAre("-", "0", "-")) << "a pitcher has no batting average here";
    CustomRecord custom(2);
    custom.SetRecord(0, std::string("0.250"));
    custom.SetRecord(1, 12);
    widget->Apply(&custom);
    EXPECT_THAT(Texts(*widget), ElementsAre("0.250", "12", "-"));
    widget->Remove(UnitEnum::PlayerRecord::B_AVG);
    widget->SetType(UnitEnum::PlayerRecord::B_Game, 7);
    EXPECT_EQ(widget->records()[0].recordType, UnitEnum::PlayerRecord::P_Win);
    EXPECT_EQ(widget->records().size(), 2u);
}

TEST_F(CardWidgetsTest, ADeckSlotIsHeldEmptyOrLocked) {
    TeamDeckSlotTBL::Inst().LoadText("3,1,0,0,0,0,0,outer,inner,bg,bottom");
    TeamDeckListTBLData deck;
    auto slot = Show<UnitTeamDeckUI>(R"(<UnitTeamDeckUI><UISprite name="lock" field="slotUI.imgLcokIcon"/>
        <UISprite name="box" field="slotUI.imgBox"/><UILabel name="number" field="slotUI.txtSlotIndex"/>
        <Node name="soon" field="goContentLock"/></UnitTeamDeckUI>)");
    auto shown = [&] {
        std::string names;
        for (auto& child : slot->object().children())
            if (child->Active()) names += child->name + " ";
        return names;
    };
    slot->Apply(3, nullptr, false, false);
    EXPECT_EQ(shown(), "box ");
    slot->Apply(3, nullptr, true, true);
    EXPECT_EQ(shown(), "lock box soon ");
    slot->Apply(3, &deck, true, false);
    EXPECT_EQ(shown(), "box number ");
    EXPECT_THAT(Texts(*slot), ElementsAre("3"));
    slot->Apply(9, &deck, false, false);
    EXPECT_EQ(shown(), "number ") << "there is no such slot";
}
