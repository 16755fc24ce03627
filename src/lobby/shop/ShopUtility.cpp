#include "lobby/shop/ShopUtility.h"

#include "cards/PlayerBase.h"
#include "cards/utility/TextUtility.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Shop::Utility {
namespace {
constexpr int received = 990741;
}

void OpenCardPack(const Net::CardPackOpen& opened, RemainType remain) {
    constexpr size_t mostLines = 10;
    constexpr int waitingOfShop = 990738, waitingOfInventory = 990739, cardName = 980023;
    if (opened.cardList.empty()) return;
    if (remain != RemainType::None)
        MessageBoxUI::Open(MsgType::Ok, remain == RemainType::Shop ? waitingOfShop : waitingOfInventory);
    std::string text = Manage::Utility::GetString(received);
    for (auto& card : std::span(opened.cardList).first(std::min(opened.cardList.size(), mostLines)))
        text += "\n" + Manage::Utility::GetStringFormat(cardName, card->ToYearString(), card->name());
    MessageBoxUI::Open(MsgType::Ok, text);
}

void OpenPackage(const Net::ItemUseResult& used) {
    MessageBoxUI::Open({.msg = Manage::Utility::GetString(received), .itemUnits = used.getItems});
}
}  // namespace Shop::Utility
