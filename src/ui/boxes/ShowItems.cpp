#include "ui/boxes/ShowItems.h"

#include <algorithm>

#include "foundation/AppString.h"
#include "ui/boxes/MessageBoxUI.h"

void ShowItems(int msgNo, const ItemUnits& items) { ShowItems(AppString::GetString(msgNo), items); }

void ShowItems(const std::string& msg, const ItemUnits& items) { ShowItems({.msg = msg, .itemUnits = items}); }

void ShowItems(MessageBoxData box) {
    constexpr size_t perBox = 4;
    ItemUnits sums;
    for (auto& item : box.itemUnits) {
        auto same = std::ranges::find(sums, item.itemTID, &ItemUnit::itemTID);
        if (same == sums.end())
            sums.push_back(item);
        else
            same->AddCount(item);
    }
    // The last ones first: the newest box lies on top.
    const MessageBoxData plain{.msg = box.msg};
    do {
        auto page = sums.empty() ? sums.end() : sums.begin() + (sums.size() - 1) / perBox * perBox;
        box.itemUnits.assign(page, sums.end());
        MessageBoxUI::Open(std::exchange(box, plain));
        sums.erase(page, sums.end());
    } while (!sums.empty());
}
