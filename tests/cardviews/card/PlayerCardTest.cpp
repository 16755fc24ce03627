#include "cardviews/card/PlayerCard.h"

#include "cardviews/card/CardUtility.h"
#include "tests/cardviews/card/WithCards.h"
#include "ui/LongTouchUI.h"

struct PlayerCardTest : WithCards {
    SceneObject& table = Show("<Canvas><Button name='row' size='300 200'><PlayerCard_Normal/></Button></Canvas>");
    Ref<PlayerCard_Normal> card = table.GetBelow<PlayerCard_Normal>();
    int rowTaps = 0, taps = 0, holds = 0;

    PlayerCardTest() {
        table.GetBelow<Button>()->onClick.Add([this] { ++rowTaps; });
        card->SetPlayer(OfKind(5));
        Frames(2);
    }
    void PressFor(float seconds) {
        Press(MiddleOf(card->object()));
        Seconds(seconds);
        Touches::Release();
    }
};

TEST_F(PlayerCardTest, ACardThatWasHeldIsNotPicked) {
    card->onClickCard.Set([this](auto) { ++taps; });
    card->onLongPress.Set([this](auto) { ++holds; });
    PressFor(card->longPressTime + 0.1f);
    EXPECT_EQ(std::tuple(holds, taps, rowTaps), std::tuple(1, 0, 0));

    PressFor(card->longPressTime - 0.2f);
    EXPECT_FALSE(LongTouchUI::isPlay());
    Seconds(1);
    EXPECT_EQ(std::tuple(holds, taps, rowTaps), std::tuple(1, 1, 0));
}

TEST_F(PlayerCardTest, TapsThatItHasNoUseForGoToWhatItLiesOn) {
    PressFor(0.1f);
    card->onLongPress.Set([this](auto) { ++holds; });
    PressFor(0.1f);
    PressFor(2);
    EXPECT_EQ(std::tuple(holds, rowTaps), std::tuple(1, 2));
}

TEST_F(PlayerCardTest, ACardThatGoesUnderTheFingerLeavesNoRingBehind) {
    card->onLongPress.Set([this](auto) { ++holds; });
    Press(MiddleOf(card->object()));
    Seconds(0.5f);
    ASSERT_TRUE(LongTouchUI::isPlay());
    card->SetPlayer(nullptr);
    Seconds(2);
    Touches::Release();
    EXPECT_FALSE(LongTouchUI::isPlay());
    EXPECT_EQ(holds, 0);
}

TEST_F(PlayerCardTest, TheNextCardKeepsNoMarkOfTheLast) {
    auto shownParts = [&] {
        return std::ranges::count_if(card->object().GetAllBelow<Graphic>(), [](auto& part) { return part->isShown(); });
    };
    auto stranger = PlayerFactory::BuildNewCard(OfKind(1)->cardTID());
    card->SetPlayer(stranger);
    auto plain = shownParts();

    auto grown = OfKind(6);
    grown->isLock = grown->isNewCard = true;
    grown->myClubInfo->enhance.Build(7, 0);
    grown->myClubInfo->training.Build(0, grown->myClubInfo->training.maxCount());
    grown->myClubInfo->attribute.Build(0, 1);
    card->SetPlayer(grown);
    card->SetUpgradeTag(true);
    EXPECT_TRUE(Reads("+7") && Reads("MAX")) << Shown();

    card->SetEmpty("Add player");
    EXPECT_FALSE(Reads("+7"));
    card->SetPlayer(stranger);
    EXPECT_EQ(shownParts(), plain);
}

TEST_F(PlayerCardTest, ABatterIsKnownByTheSideHeBatsFrom) {
    using enum PlayerHand;
    for (auto [hand, name] : {std::pair{RTRH, "Right"}, {LTLH, "Left"}, {RTLH, "Left"}, {RTBH, "Switch"}}) {
        auto batter = ClubCardWith([hand = hand](auto& design) {
            return design.hithand == hand && !PlayerDefinePositionIdTBL::IsPitcher(design.mainposition);
        });
        EXPECT_EQ(Card::Utility::GetHandName(*batter), name);
    }
}
