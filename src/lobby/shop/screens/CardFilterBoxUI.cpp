#include "lobby/shop/screens/CardFilterBoxUI.h"

#include "cards/items/ItemManager.h"
#include "lobby/shop/ShopUtility.h"
#include "presentation/sound/AppSound.h"
#include "protocol/shop/Inventory.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/Text.h"
#include "texts/ShopScreens.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/PriceTagUI.h"
#include "ui/widgets/UnitItemUI.h"

RECORD(CardFilterBoxUI::FilterUI)
COMPONENT(CardFilterBoxUI)
POPUP(CardFilterBoxUI, 24, Popup::Question, 970, UIResc(1051))

void CardFilterBoxUI::FilterUI::Apply(const FilterManager& filter, const FilterData* data,
                                      const Action<FilterKind, int>& onChoose) {
    auto names = data ? Shop::Utility::GetFilterByRuleKind(data->filterTID) : std::vector<std::string>();
    UIUtil::SetActive(obj_this, !names.empty());
    if (names.empty()) return;
    price->Apply(data->moneyType, data->moneyValue);
    std::vector<std::string> options;
    std::vector<int> choices;
    for (int choice = -1; auto& name : names) {
        if (filter.IsThereACard(data->kind, choice)) {
            options.push_back(name);
            choices.push_back(choice);
        }
        ++choice;
    }
    obj_Dropdown->onChange.RemoveAll();
    obj_Dropdown->SetOptions(options);
    obj_Dropdown->SetValue(int(std::ranges::find(choices, data->index) - choices.begin()));
    obj_Dropdown->onChange.Add(
        [onChoose, kind = data->kind, choices](int index) { onChoose(kind, choices[size_t(index)]); });
}

bool CardFilterBoxUI::HasChoices(int itemTID) {
    FilterManager pack;
    pack.Save(itemTID);
    return pack.filterType == FilterType::Filter;
}

Ref<CardFilterBoxUI> CardFilterBoxUI::Open(int itemUID, int useCount, bool isShopOpen) {
    auto box = MainUI::Open<CardFilterBoxUI>(UI::CardFilterBoxUI);
    if (box) box->Apply(itemUID, useCount, isShopOpen);
    return box;
}

void CardFilterBoxUI::Close() { MainUI::InactiveUI(UI::CardFilterBoxUI); }

void CardFilterBoxUI::Apply(int uid, int count, bool isFromShop) {
    if (uid == 0) return Close();
    itemUID = uid;
    useCount = count;
    isShopOpen = isFromShop;
    onAnswer = {};
    ApplyItem();
    ApplyChoices();
    ApplyTotal();
}

void CardFilterBoxUI::ApplyChoices(std::optional<FilterKind> except) {
    for (int i = 0; FilterUI & row : obj_Filters) {
        auto* data = filter.GetData(i++);
        if (!data || data->kind != except) row.Apply(filter, data, Bind(this, &CardFilterBoxUI::OnChoose));
    }
}

void CardFilterBoxUI::ApplyItem() {
    auto item = ItemManager::Inst().GetItemByUID(itemUID);
    filter.Save(item ? item->itemTID() : 0);
    if (!item) return;
    ui_Item->Apply(item->itemTID(), useCount, UnitItemUI::NameType::NAME);
    UIUtil::SetText(txt_Count, Texts::soManyPacks, useCount);
    UIUtil::SetText(txt_Check, Texts::askToOpenPack, ItemTBL::GetData(item->itemTID())->itemName());
}

// Each choice is paid for each pack.
void CardFilterBoxUI::ApplyTotal() {
    std::map<MoneyType, int64_t> sums;
    for (const FilterData& choice : filter.GetFilterList())
        if (choice.moneyValue > 0) sums[choice.moneyType] += int64_t(choice.moneyValue) * useCount;
    if (sums.empty()) sums[MoneyType::Gold] = 0;
    auto sum = sums.begin();
    for (auto& total : totals) {
        total->SetActive(sum != sums.end());
        if (sum == sums.end()) continue;
        total->Apply(sum->first, sum->second);
        ++sum;
    }
}

// What is left to choose in the other lists follows.
void CardFilterBoxUI::OnChoose(FilterKind kind, int choice) {
    filter.Select(kind, choice);
    ApplyChoices(kind);
    ApplyTotal();
}

void CardFilterBoxUI::OnClickOK() {
    Close();
    AppSound::PlayUISound(UIEffectSound::Ok);
    onAnswer();
    Net::GProtocol::OnSend_R_INVENTORY_ITEM_USE_CARDPACK(itemUID, useCount, isShopOpen, filter.GetFilterList());
}

void CardFilterBoxUI::OnClickClose() {
    Close();
    AppSound::PlayUISound(UIEffectSound::Cancel);
    onAnswer();
}
