#include <gmock/gmock.h>

#include "account/UserEmblemListTBL.h"
#include "account/UserLevelTBL.h"
#include "foundation/AppString.h"
#include "foundation/tables/UserSkinListTBL.h"
#include "lobby/profile/looks/UserInfoEmblemBoxUI.h"
#include "lobby/profile/looks/UserInfoSkinBoxUI.h"
#include "lobby/profile/looks/UserInfoSkinPreviewUI.h"
#include "lobby/profile/names/UserNameAdvanceBoxUI.h"
#include "lobby/profile/names/UserNameChangeBoxUI.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Looks.h"
#include "protocol/packets/LookPackets.h"
#include "protocol/packets/MissionPackets.h"
#include "protocol/packets/NamePackets.h"
#include "protocol/packets/ProfilePackets.h"
#include "protocol/packets/ShopPackets.h"
#include "protocol/packets/VisitPackets.h"
#include "protocol/shop/Shop.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "tests/protocol/Player.h"
#include "ui/MainUI.h"

OTHER_POPUPS(NotificationMsgUI, UserInfoEmblemBoxUI, UserNameChangeBoxUI, UserNameAdvanceBoxUI)

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;
using testing::ElementsAre;

namespace {
struct AccountBoxes : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
        Text::findString = [](int id) { return std::string(AppString::GetString(id)); };
    }

    template <class T>
    T& Part(std::string_view name) {
        return *box->object().FindBelow(name)->GetBelow<T>();
    }
    bool isShown(std::string_view name) { return box->object().FindBelow(name)->isShown(); }
    bool Says(std::string_view text) {
        return std::ranges::any_of(box->object().GetAllBelow<Text>(),
                                   [&](auto& label) { return label->object().isShown() && label->GetText() == text; });
    }
    void Press(std::string_view name) { Part<Button>(name).OnPointerClick({}); }
    void Choose(int TID) { Part<Toggle>(std::to_string(TID)).OnPointerClick({}); }

    // As the page of an owner who notes what he is asked for.
    template <class LookBox>
    void OpenPage() {
        auto page = UIBase::MakeUI<LookBox>(&MainUI::Layer(960), UIResc(LookBox::RESC_ID), false);
        page->onClickShop = [this](int link) { asked.push_back(Format("shop {0}", link)); };
        page->onClickEquip = [this](int TID) { asked.push_back(Format("wear {0}", TID)); };
        page->onClickAppMove = [this](int move) { asked.push_back(Format("move {0}", move)); };
        page->SetActive(true);
        box = page;
    }
    void OpenNameBox() {
        UserNameChangeBoxUI::Open();
        box = MainUI::GetUI(UI::UserNameChangeBoxUI);
    }

    UserInfo& user = UserInfo::Inst();
    Ref<UIBase> box;
    std::vector<std::string> asked;
};
}  // namespace

TEST_F(AccountBoxes, TheButtonFollowsTheChosenEmblem) {
    UserEmblemListTBL::Inst().LoadText(
        "0,0,0,0,0,0,0,,0\n2,1,1,0,0,302,0,,0\n3,2,1,0,0,303,0,,0\n4,3,1,0,0,304,0,,0\n5,4,1,0,0,0,777,,0\n"
        "6,5,2,0,0,306,0,,0\n7,6,2,0,0,307,0,,0\n8,7,2,0,0,308,0,,0\n");
    for (int TID : {2, 3, 8}) user.emblemMgr.Add({TID, false, false});
    user.emblemMgr.SetCurrent(2);
    user.emblemMgr.ApplyUnLockEmblemList({7});
    OpenPage<UserInfoEmblemBoxUI>();
    struct {
        int TID;
        const char *state, *button, *asks;
        bool staysOpen;
    } cases[] = {
        {2, "Worn", "Take it off", "wear 0", false},      {3, "In your locker", "Wear it", "wear 3", false},
        {4, "In the shop", "Buy it", "shop 304", true},   {5, "As a reward", "How to get it", "move 777", true},
        {6, "To be earned", "Buy it", "", true},          {7, "In the shop", "Buy it", "shop 307", true},
        {8, "In your locker", "Wear it", "wear 8", false}};
    for (auto& [TID, state, button, asks, staysOpen] : cases) {
        SCOPED_TRACE(TID);
        asked.clear();
        box->SetActive(true);
        Choose(TID);
        EXPECT_TRUE(Says(state) && Says(button));
        EXPECT_EQ(isShown("Time"), TID != 6);
        Press("Wear");
        EXPECT_EQ(asked.empty() ? "" : asked[0], asks);
        EXPECT_EQ(box->isActive(), staysOpen);
    }
}

TEST_F(AccountBoxes, WhoHasBoughtSomethingBeginsWithTheFirstThatIsHis) {
    auto buy = [] { DataGlobalProtocol::Received(A_SHOP_BUY::id)(Result::OK()); };
    UserEmblemListTBL::Inst().LoadText(
        "0,0,0,0,0,0,0,,0\n2,1,1,0,0,302,0,,0\n3,2,1,0,0,303,0,,0\n4,3,1,0,0,304,0,,0\n");
    OpenPage<UserInfoEmblemBoxUI>();
    Choose(4);
    buy();
    EXPECT_TRUE(Part<Toggle>("4").isOn()) << "nothing is his";

    user.emblemMgr.Add({3, false, false});
    Frames(1);
    EXPECT_TRUE(Part<Toggle>("4").isOn());
    buy();
    EXPECT_TRUE(Part<Toggle>("3").isOn());
}

TEST_F(AccountBoxes, ThePopupLeadsToWhereARewardIs) {
    UserEmblemListTBL::Inst().LoadText("5,4,1,0,0,0,90060200,,0\n");
    UserInfoEmblemBoxUI::Open({}, {});
    box = MainUI::GetUI(UI::UserInfoEmblemBoxUI);
    Press("Wear");
    EXPECT_FALSE(box->isActive());
    EXPECT_TRUE(Answered(A_ACCOUNT_GAMEINFO::id));
}

TEST_F(AccountBoxes, AKindNarrowsTheListUntilTheBoxCloses) {
    OpenPage<UserInfoEmblemBoxUI>();
    auto listed = [&] { return box->object().FindBelow("grid")->childCount(); };
    size_t all = listed();
    Part<Dropdown>("Kind").SetValue(2);
    EXPECT_EQ(listed(), 6u);
    EXPECT_TRUE(Says("Fourth Day")) << "the first of them is chosen";
    EXPECT_TRUE(box->Shuts());
    EXPECT_FALSE(box->Shuts());
    box->SetActive(true);
    EXPECT_EQ(listed(), all);
    EXPECT_TRUE(Says("All emblems"));
}

TEST_F(AccountBoxes, TheThirdKindOfSkinsIsCovered) {
    std::string noPictures = std::string(23, ',') + "\n";
    UserSkinListTBL::Inst().LoadText("1,1,1,0,0,351,0,1" + noPictures + "9,9,2,0,0,0,555,1" + noPictures);
    user.skinMgr.Initialize();
    user.skinMgr.Add({0, true, false});
    OpenPage<UserInfoSkinBoxUI>();
    Choose(9);
    Press("Wear");
    Choose(1);
    Press("Wear");
    EXPECT_THAT(asked, ElementsAre("move 555", "shop 351"));
    for (int index : {1, 2, 0}) {
        Part<Dropdown>("Kind").SetValue(index);
        EXPECT_EQ(isShown("Block"), index == 2);
    }
}

TEST_F(AccountBoxes, AnUnknownSkinHasNoPreview) {
    auto preview = UIBase::MakeUI<UserInfoSkinPreviewUI>(&MainUI::Layer(960), UIResc(UserInfoSkinPreviewUI::RESC_ID));
    box = preview;
    preview->Apply(99);
    EXPECT_TRUE(Says("ERROR : NOT EXIST SKIN"));
    EXPECT_FALSE(isShown("Pages"));
    preview->Apply(2);
    EXPECT_TRUE(Says("The Sandlot skin") && isShown("Pages"));
}

TEST_F(AccountBoxes, WhatRanOutIsToldOnceWhenTheBoxIsEntered) {
    store.Run("UPDATE look SET expires = unixepoch()");
    Net::Send(N_ACCOUNT_ENTER_EMBLEM());
    OpenPage<UserInfoEmblemBoxUI>();
    ASSERT_TRUE(Until([] { return MainUI::IsActiveUI(UI::NotificationMsgUI); }));
    ASSERT_TRUE(Until([&] { return !store.Value<int>("SELECT 1 FROM news WHERE type = 41"); }));
    MainUI::InactiveUI(UI::NotificationMsgUI);
    box->SetActive(true);
    EXPECT_FALSE(MainUI::IsActiveUI(UI::NotificationMsgUI));
}

TEST_F(AccountBoxes, TakingAnEmblemOffDoesNotStopItsClock) {
    constexpr int rookie = 24, week = 7 * 24 * 3600;
    auto wear = [&](int TID) {
        OnSend_R_ACCOUNT_EQUIP_EMBLEM(TID);
        return Code(A_ACCOUNT_EQUIP_EMBLEM::id);
    };
    EXPECT_EQ(wear(2), E_EMBLEM_NO_GOT_EMBLEM);
    EXPECT_EQ(wear(rookie), S_SUCCESS);
    EXPECT_NEAR(user.emblemMgr.GetCurrent()->expireTimer.totalSeconds(), week, 10);
    EXPECT_EQ(wear(0), S_SUCCESS);
    store.Run("UPDATE look SET expires = expires - 1000");
    EXPECT_EQ(wear(rookie), S_SUCCESS);
    EXPECT_NEAR(user.emblemMgr.GetCurrent()->expireTimer.totalSeconds(), week - 1000, 10);
}

TEST_F(AccountBoxes, ALevelEarnsAnEmblem) {
    constexpr int champion = 21, hallOfFame = 22, championInTheShop = 321;
    int64_t level15 = UserLevelTBL::GetDataByLevel(14)->accExp;
    for (int64_t exp : {level15 - 1, level15}) {
        store.Run("UPDATE account SET exp = ?", exp);
        OnSend_R_SHOP_EMBLEM_CONDITION_CLEAR_LIST();
        ASSERT_TRUE(Answered(A_SHOP_EMBLEM_CONDITION_CLEAR_LIST::id));
        EXPECT_EQ(user.emblemMgr.GetUnLockState(champion), exp == level15);
        EXPECT_FALSE(user.emblemMgr.GetUnLockState(hallOfFame));
        OnSend_R_SHOP_BUY(championInTheShop, 0, false, false);
        EXPECT_EQ(Code(A_SHOP_BUY::id), exp == level15 ? S_SUCCESS : E_SHOP_CONDITION_NOT_CLEAR);
    }
}

TEST_F(AccountBoxes, OnlyTheNameThatTheServiceSawCanBeTaken) {
    OpenNameBox();
    auto& input = Part<InputField>("Name");
    auto canChange = [&] { return Part<Button>("Change").isInteractable(); };
    input.SetText("Slugger");
    Press("Check");
    input.SetText("Slugger2");
    ASSERT_TRUE(Answered(A_ACCOUNT_NAMECHECK::id));
    EXPECT_FALSE(canChange()) << "he typed on before the answer";
    Press("Check");
    ASSERT_TRUE(Answered(A_ACCOUNT_NAMECHECK::id));
    EXPECT_TRUE(canChange());
    input.SetText("Slugger3");
    EXPECT_FALSE(canChange());
}

TEST_F(AccountBoxes, WithoutChangesLeftNothingIsAsked) {
    user.SetNameChangeCount(UserInfo::maxNameChangeCount());
    UserNameChangeBoxUI::Open(
        {.inputName = "Slugger", .onPacketNameCheck = [this](auto& name) { asked.push_back(name); }});
    box = MainUI::GetUI(UI::UserNameChangeBoxUI);
    EXPECT_TRUE(Says("You can't change your name any more."));
    Part<InputField>("Name").onSubmit("Slugger");
    EXPECT_THAT(asked, ElementsAre());
    user.IncNameChangeCount(-1);
    Part<InputField>("Name").onSubmit("Slugger");
    EXPECT_THAT(asked, ElementsAre("Slugger"));
}

TEST_F(AccountBoxes, AWrongCodeTurnsRedAndALongOneIsNotSent) {
    UserNameAdvanceBoxUI::Open({.inputName = "Legend"});
    box = MainUI::GetUI(UI::UserNameAdvanceBoxUI);
    auto& hint = Part<Text>("placeholder");
    Color plain = hint.GetColor();
    for (size_t length : {20, 19}) {
        Part<InputField>("Code").SetText(std::string(length, 'a'));
        EXPECT_EQ(Part<Button>("Claim").isInteractable(), length == 19);
        EXPECT_EQ(isShown("TooLong"), length == 20);
    }
    UserNameAdvanceBoxUI::Refresh(E_ALREADY_USE_CODE, "Used");
    EXPECT_EQ(Part<InputField>("Code").GetText(), "");
    EXPECT_NE(hint.GetColor(), plain);
    UserNameAdvanceBoxUI::Open({.inputName = "Legend"});
    EXPECT_EQ(hint.GetColor(), plain);
}
