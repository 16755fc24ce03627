#include "ui/widgets/UnitItemUI.h"

#include <gtest/gtest.h>

#include "foundation/tables/AppTables.h"
#include "runtime/object/Template.h"
#include "runtime/ui/Text.h"

TEST(UnitItemUI, WordsHowManyOfWhat) {
    AppTables::Initialize();
    auto item = Stage::Clone(Template::Load("widgets/ItemSlot")->root()).Get<UnitItemUI>();
    auto text = item->object().GetBelow<Text>();
    using Type = UnitItemUI::NameType;
    int gold = ItemTBL::GetMoneyTID(MoneyType::Gold), ticket = ItemTBL::GetItemTID(ItemEffectType::QuickTicket);
    std::string goldName = ItemTBL::GetData(gold)->itemName(), ticketName = ItemTBL::GetData(ticket)->itemName();
    struct {
        int itemTID;
        Type type;
        std::string text;
    } cases[] = {{gold, Type::NAME, goldName},
                 {gold, Type::COUNT, "12,000"},
                 {gold, Type::xCOUNT, "12,000"},
                 {ticket, Type::xCOUNT, "x 12,000"},
                 {gold, Type::xCOUNT2EFFECT, ""},
                 {ticket, Type::NAMExCOUNT, ticketName + " x 12,000"},
                 {gold, Type::NAMEXCOUNTITARICFORCED, "12,000 gold"},
                 {ticket, Type::NAMEXCOUNTITARICFORCED, ticketName + " <i><size=22>x 12,000</size></i>"},
                 {gold, Type::MONEY, "12,000 gold"},
                 {gold, Type::NAMELINEXCOUNT, "12,000 gold"},
                 {ticket, Type::NAMELINEXCOUNT, ticketName + "\nx 12,000"},
                 {gold, Type::XCOUNT, "X 12,000"}};
    for (auto& [itemTID, type, expected] : cases) {
        item->Apply(itemTID, 12000, type);
        EXPECT_EQ(text->GetText(), expected) << NameOf(type);
    }
    item->SetItemName("kept");
    item->Apply(987654, 1, Type::NAME);
    item->ApplyMoney(MoneyType::Max, 5);
    EXPECT_EQ(text->GetText(), "kept") << "no such item";
    Stage::Clear();
}
