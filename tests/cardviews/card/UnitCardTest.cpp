#include "cards/PlayerFactory.h"
#include "cardviews/card/UnitCardUI.h"
#include "foundation/tables/AppTables.h"
#include "tests/runtime/ui/Shown.h"

namespace {
struct UnitCardTest : ShownTest {
    UnitCardTest() { AppTables::Initialize(); }
    ~UnitCardTest() override { AppTables::Destroy(); }
};
}  // namespace

TEST_F(UnitCardTest, ACardIsShownTappedAndTakenAway) {
    auto& canvas = Show("<Canvas><UnitCardUI name='place' cardType='Detail' size='196 274'/></Canvas>");
    auto place = canvas.FindBelow("place")->Get<UnitCardUI>();
    auto card = PlayerFactory::BuildNewCard(PlayerTBL::GetDatas()[0].cardTID);
    ASSERT_TRUE(card);
    Shared<PlayerBase> tapped;
    place->onClickCard = [&](const Shared<PlayerBase>& it) { tapped = it; };
    place->Apply(card, true);
    Frames(2);
    Tap(place->object());
    EXPECT_EQ(tapped, card);
    EXPECT_FALSE(place->normalCard());
    place->Apply(nullptr);
    EXPECT_FALSE(place->detailCard()->isActive());
    place->SetRaycastTarget(false);
    place->Apply(card);
    EXPECT_TRUE(place->detailCard()->isActive());
}
