/*
 * Opens the detail box of a card with different settings and checks what it shows, which controls
 * it offers and what closing it leaves behind. Some checks set toggles directly, others touch the
 * screen and let time run so that the box can react. The box, the items and the club are shared
 * objects, so tests that change the latter two tidy up at the end.
 */
#include <regex>

#include "cards/items/ItemManager.h"
#include "cardviews/card/PlayerCard.h"
#include "cardviews/detail/PlayerDetailBoxUI.h"
#include "cardviews/detail/PlayerDetailStat_TreeUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/coach/CoachTables.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/match/RosterFactory.h"
#include "tests/cardviews/card/WithCards.h"
#include "ui/boxes/MessageBoxUI.h"

struct DetailBoxTest : WithCards {
    using UIType = PlayerDetailBoxUI::UIType;
    Ref<PlayerDetailBoxUI> box;

    void Open(PlayerDetailBoxUI::SetInfo info) { box = PlayerDetailBoxUI::Open(std::move(info)); }
    void Choose(std::string_view toggle) { box->object().FindBelow(toggle)->Get<Toggle>()->SetOn(true); }
    int shownDesign() const {
        return box->object().FindBelow("DetailCard")->Get<PlayerCard_Large>()->player()->cardTID();
    }
    // Hidden cards may still hold a design from before, so only those on show count.
    bool ShowsDesign(int cardTID) const {
        return std::ranges::any_of(box->object().GetAllBelow<PlayerCard_Normal>(),
                                   [=](auto& card) { return card->isShown() && card->player()->cardTID() == cardTID; });
    }
    // A text that is missing shows its id, and a value that is missing its place.
    bool ShowsAGap() const {
        // Finds a six-digit number beginning with 8 or 9 that stands alone, such as 900025, or a
        // brace followed by a digit, such as {0}.
        static const std::regex gap(R"(\b[89]\d{5}\b|\{\d)");
        return std::ranges::any_of(box->object().GetAllBelow<Text>(), [](auto& text) {
            return text->isShown() && std::regex_search(text->GetText(), gap);
        });
    }
};

TEST_F(DetailBoxTest, EveryDesignOfTheLeagueFillsEveryPage) {
    for (auto& design : PlayerTBL::GetDatas()) {
        // Names the design in every failure, as one loop goes through them all.
        SCOPED_TRACE(design.cardTID);
        auto card = ClubCard(design);
        Open({.isMyPlayer = true, .pBase = card});
        ASSERT_EQ(shownDesign(), design.cardTID);
        ASSERT_TRUE(Shows(box->object(), ToText(card->GetStat(PlayerStat::D_Throw))));
        ASSERT_FALSE(ShowsAGap()) << Shown();
        Choose("Positions");
        // The page shows other numbers for pitchers than for batters: the speed of the first
        // pitch, or that of the runner.
        int number =
            card->isPitcher() ? card->baseStatus()->pitchStats[0].velocity() : card->GetStat(PlayerDetailStat::R_Speed);
        ASSERT_TRUE(Shows(box->object(), ToText(number)));
        ASSERT_FALSE(ShowsAGap()) << Shown();
        Choose("CardTree");
        ASSERT_TRUE(ShowsDesign(design.cardTID));
        for (UIType page : {UIType::Training, UIType::Mentoring, UIType::Record}) {
            Open({.isMyPlayer = true, .pBase = card, .currType = page});
            ASSERT_FALSE(ShowsAGap()) << Shown();
            if (page == UIType::Training) {
                ASSERT_TRUE(ShowsDesign(design.cardTID));
            }
        }
        // The loop ended with the Record page, so these two checks are about that page alone.
        ASSERT_TRUE(Shows(box->object(), ToText(design.year)));
        ASSERT_FALSE(Shows(box->object(), "-")) << Shown();
    }
}

TEST_F(DetailBoxTest, OffersOnlyWhatTheCardAndItsOwnerHave) {
    // Built from the same design as the club's own card, so what the box offers can differ only
    // through the card itself.
    auto stranger = PlayerFactory::BuildNewCard(OfKind(1)->cardTID());
    struct Case {
        PlayerDetailBoxUI::SetInfo info;
        const char* offered;
    };
    // For a card of the club, isMyPlayer adds Tab1, Tab3, Lock and Next. Without isUseTab the four
    // tabs go, but the other controls stay.
    const Case cases[] = {{{.isMyPlayer = true, .pBase = OfKind(1)}, "Tab0 Tab1 Tab2 Tab3 Ratings CardTree Lock Next "},
                          {{.pBase = OfKind(1), .currType = UIType::Record}, "Tab0 Tab2 Ratings CardTree "},
                          {{.isMyPlayer = true, .isUseTab = false, .pBase = OfKind(1), .currType = UIType::Record},
                           "Ratings CardTree Lock Next "},
                          {{.pBase = stranger}, "Ratings "},
                          {{.isMyPlayer = true, .pBase = stranger}, "Tab1 Tab3 "}};
    for (auto& [info, offered] : cases) {
        Open(info);
        Seconds(0.3f);
        std::string seen;
        // The names are asked in a fixed order, so the strings can be compared as they are.
        for (const char* name : {"Tab0", "Tab1", "Tab2", "Tab3", "Ratings", "CardTree", "Lock", "Next"})
            if (Sees(name)) seen += std::string(name) + " ";
        EXPECT_EQ(seen, offered);
        PlayerDetailBoxUI::Close();
    }
}

TEST_F(DetailBoxTest, NothingOfOneOpeningIsLeftForTheNext) {
    int closed = 0;
    Open({.pBase = OfKind(1), .nTeamTID = 202003, .onClose = [&] { ++closed; }});
    EXPECT_TRUE(MainUI::Shuts());
    // The next opening starts from the info the box hands out, which must be blank again. If the
    // first onClose were still in it, the second closing would count to 2.
    auto next = PlayerDetailBoxUI::setInfo();
    EXPECT_EQ(next.nTeamTID, 0);
    next.pBase = OfKind(2);
    Open(next);
    PlayerDetailBoxUI::Close();
    EXPECT_EQ(closed, 1);
}

TEST_F(DetailBoxTest, TheBackKeyAnswersItsQuestionFirst) {
    Open({.isMyPlayer = true, .pBase = OfKind(1)});
    Seconds(0.3f);
    Touch("Lock");
    ASSERT_TRUE(MainUI::IsActiveUI(UI::MessageBox));
    // One Shuts closes only what lies on top, so the question goes and the box under it stays.
    MainUI::Shuts();
    EXPECT_FALSE(MainUI::IsActiveUI(UI::MessageBox));
    EXPECT_TRUE(PlayerDetailBoxUI::IsActive());
}

TEST_F(DetailBoxTest, ADesignOfTheTreeIsLargeWhileItIsHeld) {
    auto special = OfKind(5);
    CardTree tree = CardTree::Of(*special);
    // The design is dereferenced below, so the test stops here if the tree has none.
    ASSERT_TRUE(tree.normal);
    Open({.isMyPlayer = true, .pBase = special});
    Choose("CardTree");
    Seconds(0.3f);
    // The press isn't released yet: the large card shows the other design only while the finger is
    // down, and then returns to its own.
    Press(MiddleOf(*Driver::FindVisible("NormalKind")));
    EXPECT_EQ(shownDesign(), tree.normal->cardTID);
    Touches::Release();
    Touches::Move({0, 0});
    EXPECT_EQ(shownDesign(), special->cardTID());
}

TEST_F(DetailBoxTest, ADayIsLiftedOnlyWhenItIsBadAndThereIsAnItem) {
    auto card = OfKind(1);
    auto canLift = [&](ConditionState state) {
        card->SetCondition(state);
        // The box is opened anew after each change, so the button is judged by the card as it is
        // now.
        Open({.isMyPlayer = true, .pBase = card});
        return box->object().FindBelow("Recover")->Get<Button>()->Interactable();
    };
    // Starts without items, so the first refusal is due to the missing item and the last one to
    // the condition alone.
    ItemManager::Inst().Initialize();
    EXPECT_FALSE(canLift(ConditionState::Bad));
    ItemManager::Inst().AddItem(1, ItemTBL::GetItemTID(ItemEffectType::Condition), 1, 0, 0, 0);
    EXPECT_TRUE(canLift(ConditionState::Bad));
    EXPECT_FALSE(canLift(ConditionState::Normal));
    ItemManager::Inst().Destroy();
}

TEST_F(DetailBoxTest, ACoachWhoseContractEndsOnTheScreenAddsNoMoreButStays) {
    auto& club = *DataCenter::Inst::myClubMgr;
    club.roster = RosterFactory::BuildRoster_MyClubSelectTeam(202001);
    for (auto& card : club.roster->GetPlayers()) card->MyClubInfoInit();
    club.ApplyTeamHeadCoach(MyClubHeadCoachKindTBL::GetDatas().back().TID, 3);
    // A coach needn't help every card, so one is sought whose rating he raises above its base. The
    // list must not be empty, as front() needs an element.
    auto coached = club.roster->GetPlayers([](auto& card) { return card.overall() > card.baseOverall(); });
    ASSERT_FALSE(coached.empty());
    auto card = coached.front();

    Open({.isMyPlayer = true, .pBase = card});
    Seconds(0.3f);
    Touch("Next");
    Touch("Next");
    // Together with the time above this outlasts the contract of 3. The bonus must vanish from the
    // card and from the open box, while the coach himself stays in teamOption.
    Seconds(4);
    EXPECT_EQ(card->overall(), card->baseOverall());
    EXPECT_TRUE(Shows(*box->object().FindBelow("DetailCard"), ToText(card->baseOverall())));
    EXPECT_TRUE(club.teamOption->headCoach.isValid());
    // The club is shared, so the coach is removed before another test uses it.
    club.ClearTeamHeadCoach();
}
