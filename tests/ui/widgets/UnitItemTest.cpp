/*
 * Applies an item twice to a UnitItemUI whose icon root is empty, after loading the tables it
 * reads from. The first call has to create the icon from the template and the second has to reuse
 * it.
 */
#include "cards/items/ItemTBL.h"
#include "foundation/tables/AppTables.h"
#include "runtime/ui/Image.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/widgets/UnitItemUI.h"

using UnitItemTest = ShownTest;

TEST_F(UnitItemTest, AnIconIsMadeOnceWhereTheTemplateHasNone) {
    AppTables::Initialize();
    auto& canvas = Show(
        "<Canvas><UnitItemUI name='item' iconTemplate='widgets/ItemIcon240'><Node field='goIconRoot'/>"
        "</UnitItemUI></Canvas>");
    auto item = canvas.FindBelow("item")->Get<UnitItemUI>();
    // Takes whichever item comes first in the table, so the test does not depend on a particular
    // id.
    int tid = ItemTBL::GetDatas()[0].TID;
    for (int count : {1, 2}) item->Apply(tid, count, UnitItemUI::NameType::COUNT);
    auto icons = item->object().GetAllBelow<Image>();
    ASSERT_EQ(icons.size(), 1u);
    EXPECT_TRUE(icons[0]->GetSprite());
    AppTables::Destroy();
}
