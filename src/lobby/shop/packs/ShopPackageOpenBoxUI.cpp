#include "lobby/shop/packs/ShopPackageOpenBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Packs.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(ShopPackageOpenBoxUI)
POPUP(ShopPackageOpenBoxUI, 10, Popup::Show, 1001, UIResc(1018))

// Gems are gems, whether bought or given. None for what isn't money.
static std::optional<ItemEffectType> MoneyOf(const ItemUnitEx& item) {
    using enum ItemEffectType;
    auto row = ItemTBL::GetData(item.itemTID);
    if (!row || row->itemEffectType < Gold || row->itemEffectType > Mileage) return {};
    return row->itemEffectType == FreeCash ? Cash : row->itemEffectType;
}

ItemUnits ShopPackageOpenBoxUI::Filtering(const ItemUnits& items) {
    ItemUnits merged;
    std::map<ItemEffectType, std::pair<int, int64_t>> money;  // the first item of each kind, and the sum
    for (const ItemUnitEx& item : items) {
        if (auto kind = MoneyOf(item))
            money.try_emplace(*kind, item.itemTID, 0).first->second.second += item.itemCount;
        else
            merged.push_back(item);
    }
    for (auto& [kind, sum] : money) merged.emplace_back(sum.first, sum.second);
    return merged;
}

Ref<ShopPackageOpenBoxUI> ShopPackageOpenBoxUI::Open(const Net::ItemUseResult& used) {
    auto box = MainUI::Open<ShopPackageOpenBoxUI>(UI::ShopPackageOpenBoxUI);
    if (!box) return {};
    ItemUnits items = Filtering(used.getItems);
    box->SetList(items);
    box->SetDesc(used.useItemTID, items);
    return box;
}

void ShopPackageOpenBoxUI::SetList(const ItemUnits& items) {
    for (size_t i = 0; i < uiItems.size(); ++i) {
        uiItems[i]->SetActive(i < items.size());
        if (i < items.size()) uiItems[i]->Apply(items[i], UnitItemUI::NameType::xCOUNT);
    }
    rt_ItemLayOut->SetScale(Vec3(items.size() <= 3 ? 1 : items.size() == 4 ? 0.9f : 0.75f));
}

void ShopPackageOpenBoxUI::SetDesc(int useItemTID, const ItemUnits& items) {
    auto used = ItemTBL::GetData(useItemTID);
    auto first = items.empty() ? nullptr : ItemTBL::GetData(items[0].itemTID);
    if (!used || !first) return UIUtil::SetText(label_Desc, "");
    UIUtil::SetText(label_Desc, items.size() > 1 ? Texts::gaveYouSeveral : Texts::gaveYou, used->itemName(),
                    first->itemName(), items.size() - 1);
}

void ShopPackageOpenBoxUI::Close() {
    if (auto box = MainUI::GetUI<ShopPackageOpenBoxUI>(UI::ShopPackageOpenBoxUI)) box->OnClickClose();
}

void ShopPackageOpenBoxUI::OnClickClose() {
    SetActive(false);
    AppSound::PlayUISound(UIEffectSound::Ok);
}
