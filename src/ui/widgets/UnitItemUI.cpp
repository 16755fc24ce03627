/*
 * Shows an item's picture, name line, theme and description. The overloads for an id, for money
 * and for own words lead to the one for ItemUnitEx, which makes a missing icon, builds the name
 * line through NameLine and fills the texts. The single setters are for use after Apply, since it
 * overwrites the name, theme and description they wrote.
 */
#include "ui/widgets/UnitItemUI.h"

#include "cards/items/ItemRules.h"
#include "cards/items/ItemUtility.h"
#include "cards/utility/TextUtility.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Format.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/ScreenToolTip.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/ItemIcons.h"

COMPONENT(UnitItemUI)

namespace {
std::string NameLine(const ItemData& item, int64_t count, UnitItemUI::NameType type) {
    using Type = UnitItemUI::NameType;
    std::string number = Manage::Utility::GetNumberString(count);
    std::string worded = Items::Utility::GetItemCountByEffectType(item.TID, count);
    // Compares the two ways to write the count: "3" against "x 3" is a counted item, while the
    // same text twice means that this item's count is itself the amount.
    const bool isAmount = worded == number;  // which reads "2,500 gold", whatever is asked for
    switch (type) {
        case Type::NAME: return item.itemName();
        case Type::COUNT: return number;
        case Type::xCOUNT: return worded;
        case Type::NAMExCOUNT:
            return isAmount ? Items::Utility::GetItemNameWithCount(item.TID, count)
                            : Format("{0} {1}", item.itemName(), worded);
        case Type::NAMEXCOUNTITARICFORCED:
            return isAmount ? Items::Utility::GetItemNameWithCount(item.TID, count)
                            : Format("{0} <i><size=22>x {1}</size></i>", item.itemName(), number);
        case Type::MONEY: return Items::Utility::GetItemNameWithCount(item.TID, count);
        case Type::NAMELINEXCOUNT:
            return isAmount ? Items::Utility::GetItemNameWithCount(item.TID, count)
                            : Format("{0}\n{1}", item.itemName(), worded);
        case Type::XCOUNT: return Format("X {0}", worded);
        // xCOUNT2EFFECT has no case of its own and ends here, so its name line is empty.
        default: return {};
    }
}
}  // namespace

void UnitItemUI::Apply(const ItemUnitEx& itemUnit, NameType nameType, bool useDescription) {
    if (!itemUnit.itemData) return;
    const ItemData& item = *itemUnit.itemData;
    // Made once and reused for later items. It goes below goIconRoot or, without one, below this
    // object; what is kept is the Image found in it, not the UnitIconUI.
    if (!unitIcon && iconTemplate)
        if (auto made = Items::Utility::CreateItemIcon(iconTemplate, goIconRoot ? goIconRoot : &object()))
            unitIcon = made->object().GetBelow<Image>();
    // Brings back the picture that SetEmpty may have hidden.
    UIUtil::SetActive(unitIcon, true);
    UIUtil::SetImage(unitIcon, Assets::Load<Sprite>(item.itemIcon));
    SetItemName(NameLine(item, itemUnit.itemCount, nameType));
    // Cleared so that a reused widget doesn't keep the theme of the item before; a caller sets its
    // own afterwards.
    SetItemTheme("");
    SetItemDesc(item.itemDesc());
    if (!useDescription) return;
    // One tool tip stays on the object and gets the new text when another item is shown.
    auto toolTip = object().GetOrAdd<ScreenToolTip>();
    toolTip->text = item.itemDesc();
    toolTip->pivot = &object();
}

void UnitItemUI::Apply(int itemTID, int64_t count, NameType nameType, bool useDescription) {
    Apply(ItemUnitEx(itemTID, count), nameType, useDescription);
}

void UnitItemUI::ApplyMoney(MoneyType moneyType, int64_t amount, NameType nameType) {
    Apply(ItemTBL::GetMoneyTID(moneyType), amount, nameType);
}

void UnitItemUI::SetItemName(std::string_view name) { UIUtil::SetText(txtName, name); }

void UnitItemUI::Apply(int itemTID, std::string_view name, std::string_view desc) {
    // Fills in the picture and the item's own texts first, then the given words replace name and
    // description. When no item data is found, this call changes nothing, but the words are still
    // written.
    Apply(itemTID, 1, NameType::NAME);
    SetItemName(name);
    SetItemDesc(desc);
}

void UnitItemUI::SetItemTheme(std::string_view text) { UIUtil::SetText(txtTheme, text); }

void UnitItemUI::SetIconPosition(bool isFirst) {
    // Index 0 puts the icon below the texts; the largest size_t stands for the last place, which
    // puts it over them.
    if (unitIcon) unitIcon->object().SetSiblingIndex(isFirst ? 0 : ~size_t(0));
}

void UnitItemUI::SetItemNameOption(EffectUnit::State state) {
    if (auto label = txtName ? txtName->object().Get<UILabel>() : nullptr) label->SetEffectOption(state);
}

void UnitItemUI::SetItemDesc(std::string_view text) { UIUtil::SetText(txtDesc, text); }

void UnitItemUI::SetEmpty(std::string_view name) {
    UIUtil::SetActive(unitIcon, false);
    SetItemName(name);
}
