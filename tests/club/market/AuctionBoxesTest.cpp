// The boxes in which a player searches, bids and offers.
#include <gmock/gmock.h>

#include "cards/PlayerFactory.h"
#include "cards/utility/TeamUtility.h"
#include "club/market/auction/boxes/AuctionBidBoxUI.h"
#include "club/market/auction/boxes/AuctionKeypadUI.h"
#include "club/market/auction/boxes/AuctionRegistBoxUI.h"
#include "club/market/auction/boxes/AuctionRegistInputUI.h"
#include "club/market/auction/search/AuctionSearchBoxUI.h"
#include "foundation/AppString.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Selectable.h"
#include "tests/protocol/Player.h"
#include "tests/ui/Shown.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"

OTHER_POPUPS(AuctionSearchBoxUI, AuctionBidBoxUI)

using MyClub::AuctionSearchInfo, MyClub::SellType;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

namespace {
struct AuctionBoxes : WithPlayer {
    static constexpr int64_t gold = 10'000;

    void SetUp() override {
        WithPlayer::SetUp();
        AppString::Initialize();
        MainUI::SettingMessageBoxUI();
        UserInfo::Inst().accountMoney.SetValue(MoneyType::Gold, gold);
        card = PlayerFactory::BuildNewCard(77, PlayerTBL::GetDatas().front().cardTID);
        card->MyClubInfoInit();
    }
    ~AuctionBoxes() override { Stage::Clear(); }

    // The button of that name, or the one in a widget of that name.
    static Button& Find(const std::string& name) {
        for (auto& button : Stage::All<Button>())
            if (button->isShown() && (button->object().name == name || button->object().parent()->name == name))
                return *button;
        throw Error("no button " + name);
    }
    static bool CanTap(const std::string& name) { return Find(name).isInteractable(); }
    static void Tap(const std::vector<const char*>& names) {
        for (auto* name : names)
            if (CanTap(name)) Find(name).Click();
    }

    Shared<PlayerBase> card;
};

struct AuctionSearchBox : AuctionBoxes {
    void SetUp() override {
        AuctionBoxes::SetUp();
        Open();
        Tap({"Reset"});
    }
    void Open() {
        AuctionSearchBoxUI::Open([this](const AuctionSearchInfo& info) { asked = info; });
    }
    const AuctionSearchInfo& Search() {
        Tap({"Search"});
        Open();
        return asked;
    }
    static UnitFluidScrollUI& Wheel(const std::string& name) {
        return *MainUI::GetUI(UI::AuctionSearchBoxUI)->object().FindBelow(name)->Get<UnitFluidScrollUI>();
    }
    static std::string Chosen(const std::string& wheel) { return Wheel(wheel).selectedItemUI()->NameText(); }
    static void Choose(const std::string& wheel, const std::string& text) {
        for (auto& row : Wheel(wheel).object().GetAllBelow<UnitFluidScrollItemUI>())
            if (row->isShown() && row->NameText() == text) return row->onClick();
        FAIL() << text << " isn't among the choices of " << wheel;
    }

    AuctionSearchInfo asked;
};
}  // namespace

TEST_F(AuctionBoxes, KeysWriteAPrice) {
    struct Case {
        int64_t start;
        std::vector<const char*> keys;
        int64_t expected;
    };
    const Case cases[] = {{7, {"Key5"}, 5},
                          {7, {"Key00"}, 700},
                          {7, {"Key0", "Key4"}, 4},
                          {0, {"Key0", "Key000", "Key3"}, 3},
                          {45, {"KeyBack", "Key1"}, 41},
                          {4, {"KeyBack"}, 0},
                          {45, {"KeyReset"}, 0},
                          {123'456'789, {"Key5"}, 123'456'789},
                          {123'456'789, {"KeyBack", "Key5"}, 123'456'785},
                          {12'345'678, {"Key000"}, 123'456'780},
                          {7, {"KeyHighest", "Key1"}, 9001},
                          {7, {"KeyLowest"}, 7}};
    auto keypad = UIBase::MakeUI<AuctionKeypadUI>(&MainUI::Layer(1), {"widgets", "PriceKeypad"});
    int64_t price = -1;
    for (auto& each : cases) {
        keypad->Apply(
            {.startValue = each.start, .highestPrice = 900, .onChange = [&](int64_t value) { price = value; }});
        EXPECT_EQ(price, each.start);
        Tap(each.keys);
        EXPECT_EQ(price, each.expected) << "case " << &each - cases;
    }
    for (auto* key : {"Delete", "4", "Keypad 2", "0", "Backspace"}) Touches::Key(key);
    EXPECT_EQ(price, 42);
}

TEST_F(AuctionBoxes, ABidReachesThePriceAndIsCovered) {
    std::vector<int64_t> bid;
    AuctionBidBoxUI::Open({.sellType = SellType::Bid,
                           .playerBase = card,
                           .tradeNum = 5,
                           .defaultPrice = 500,
                           .onBid = [&](int64_t tradeNo, int64_t price) {
                               bid = {tradeNo, price};
                           }});
    EXPECT_FALSE(CanTap("button_Bid"));
    EXPECT_FALSE(CanTap("KeyLowest")) << "nobody like him was sold";
    Tap({"Key4", "Key9", "Key9"});
    EXPECT_FALSE(CanTap("button_Bid"));
    Tap({"KeyReset", "Key1", "Key000", "Key0", "Key1", "button_Bid"});
    EXPECT_THAT(Shown(), HasSubstr("You don't have enough"));
    MessageBoxUI::Close(true);
    Tap({"KeyReset", "Key5", "Key00", "button_Bid", "cancel"});
    EXPECT_THAT(bid, ElementsAre());
    Tap({"button_Bid", "ok"});
    EXPECT_THAT(bid, ElementsAre(5, 500));
    EXPECT_FALSE(MainUI::IsActiveUI(UI::AuctionBidBoxUI));
}

TEST_F(AuctionBoxes, WhoBuysAtOncePaysWhatHeSees) {
    int64_t paid = 0;
    AuctionBidBoxUI::Open({.sellType = SellType::BuyOut,
                           .playerBase = card,
                           .maxPrice = 9000,
                           .minPrice = 1,
                           .inputPrice = 800,
                           .defaultPrice = 800,
                           .onBuyout = [&](int64_t, int64_t price) { paid = price; }});
    for (auto* key : {"Key1", "KeyLowest", "KeyHighest", "KeyBack"}) EXPECT_FALSE(CanTap(key)) << key;
    Touches::Key("1");
    EXPECT_THAT(Shown(), testing::AllOf(HasSubstr("\n800\n"), HasSubstr("Highest\n9,000")));
    Tap({"button_Bid", "ok"});
    EXPECT_EQ(paid, 800);
}

TEST_F(AuctionBoxes, AnOfferBeginsAtTheLowestPriceAndTellsItsFee) {
    std::string offered;
    auto open = [&] {
        AuctionRegistBoxUI::Open({.playerBase = card,
                                  .minPrice = 100,
                                  .defaultPrice = 400,
                                  .onRegist = [&](int uid, int64_t price, int time, SellType type) {
                                      offered = Format("{0} {1} {2} {3}", uid, price, time, NameOf(type));
                                  }});
    };
    open();
    EXPECT_THAT(Shown(), HasSubstr("\n1 h\n"));
    EXPECT_TRUE(CanTap("button_Regist"));
    Tap({"KeyLowest"});
    EXPECT_FALSE(CanTap("button_Regist")) << "others sold him for less than the market takes now";
    Tap({"BuyNow", "button_Regist", "ok"});
    EXPECT_EQ(offered, "77 400 1 BuyOut");
    open();
    Tap({"Time2", "Key5", "Key000"});
    EXPECT_THAT(Shown(), HasSubstr("\n150\n")) << "3% of 5000";
    UserInfo::Inst().accountMoney.SetValue(MoneyType::Gold, 149);
    offered.clear();
    Tap({"button_Regist", "ok"});
    EXPECT_EQ(offered, "");
    UserInfo::Inst().accountMoney.SetValue(MoneyType::Gold, 150);
    Tap({"button_Regist", "ok"});
    EXPECT_EQ(offered, "77 5000 3 Bid");
}

TEST_F(AuctionBoxes, AWrittenPriceHasOnlyDigits) {
    int64_t price = 0;
    auto line = UIBase::MakeUI<AuctionRegistInputUI>(&MainUI::Layer(1), {"widgets", "PriceInput"});
    line->Apply(50, true);
    line->onSelectPrice = [&](int64_t value) { price = value; };
    auto& field = *line->object().GetBelow<InputField>();
    field.Focus();
    Touches::Text("1234");
    EXPECT_EQ(field.GetText(), "1,234");
    Touches::Text("x");
    EXPECT_EQ(field.GetText(), "1,234");
    EXPECT_THAT(Shown(), HasSubstr("That isn't a price"));
    Touches::Select({});
    EXPECT_EQ(price, 1234);
    EXPECT_EQ(field.GetText(), "");
}

TEST_F(AuctionSearchBox, BeginsWithTheWholeMarket) {
    EXPECT_TRUE(Search().isEverything());
    EXPECT_EQ(asked.lstRes.size(), std::min(PlayerTBL::GetDatas().size(), AuctionSearchInfo::mostResults));
    Choose("SellType", "Bid");
    EXPECT_FALSE(Search().isEverything()) << "the market as it opens has fixed prices too";
    EXPECT_THAT(asked.lstsellType, ElementsAre(+SellType::Bid));
}

TEST_F(AuctionSearchBox, PositionsAndGroupsExcludeEachOther) {
    using enum PlayerPosition;
    Tap({"SS", "C"});
    EXPECT_THAT(Search().lstPosition, ElementsAre(C, SS));
    Tap({"Pitchers"});
    EXPECT_THAT(Search().lstPosition, ElementsAre(SP, RP, CP));
    Tap({"1B"});
    EXPECT_THAT(Search().lstPosition, ElementsAre(FB));
    Tap({"1B"});
    EXPECT_EQ(Search().lstPosition.size(), 12) << "nothing is marked";
}

TEST_F(AuctionSearchBox, ATeamWithoutAYearIsItsWholeClub) {
    const int team = TeamListTBL::GetDatas().front().teamTID;
    const auto name = Manage::Utility::GetTeamNameFromTeamTID(team, false, false);
    Choose("Team", name);
    EXPECT_EQ(Search().lstTeam.size(), 2) << "two seasons";
    for (int each : asked.lstTeam) EXPECT_TRUE(Manage::Utility::IsSameTeamGroup(each, team));
    Choose("Year", "2020");
    EXPECT_EQ(Chosen("Team"), "All");
    Choose("Team", name);
    EXPECT_EQ(Search().lstTeam.size(), 1);
}

TEST_F(AuctionSearchBox, OpensWithTheLastSearch) {
    const std::string part = card->name().substr(1, 4);
    Touches::Text(part);
    Tap({"Batters", "Pitchers"});
    Choose("Year", "2019");
    Choose("Kind", "Slate");
    Search();
    MainUI::RemoveUI(UI::AuctionSearchBoxUI);
    Open();
    EXPECT_EQ(Chosen("Year") + Chosen("Kind") + Chosen("Team"), "2019SlateAll");
    EXPECT_THAT(Shown(), HasSubstr(part));
    EXPECT_EQ(Search().lstPosition.size(), 3);
    Tap({"Reset"});
    EXPECT_TRUE(Search().isEverything());
}

TEST_F(AuctionSearchBox, FindsAPlayerByAPartOfHisName) {
    Touches::Text(card->name().substr(1, 4));
    Touches::Key("Return");
    EXPECT_THAT(asked.lstRes, testing::Contains(card->cardTID()));
    EXPECT_LT(asked.lstRes.size(), 50);
    EXPECT_FALSE(MainUI::IsActiveUI(UI::AuctionSearchBoxUI));
}
