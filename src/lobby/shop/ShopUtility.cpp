#include "lobby/shop/ShopUtility.h"

#include "cards/PlayerBase.h"
#include "cards/utility/TextUtility.h"
#include "lobby/contentslock/ContentsLock.h"
#include "lobby/shop/ShopEntry.h"
#include "lobby/shop/ShopEntryTables.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/boxes/ShowItems.h"

using Manage::Utility::GetStringFormat;

namespace Shop::Utility {
void OpenCardPack(const Net::CardPackOpen& opened, RemainType remain) {
    constexpr size_t mostLines = 10;
    constexpr int waitingOfShop = 990738, waitingOfInventory = 990739, newCards = 987005, cardName = 987006,
                  more = 987002;
    auto& cards = opened.cardList;
    if (cards.empty()) return;
    if (remain != RemainType::None)
        MessageBoxUI::Open(MsgType::Ok, remain == RemainType::Shop ? waitingOfShop : waitingOfInventory);
    std::string text = Manage::Utility::GetString(newCards);
    for (auto& card : std::span(cards).first(std::min(cards.size(), mostLines)))
        text += "\n" + GetStringFormat(cardName, card->ToYearString(), card->name());
    if (cards.size() > mostLines) text += "\n" + GetStringFormat(more, cards.size() - mostLines);
    MessageBoxUI::Open(MsgType::Ok, text);
}

void OpenPackage(const Net::ItemUseResult& used) {
    constexpr int received = 990741;
    ShowItems(received, used.getItems);
}

bool IsOpen() {
    constexpr int shop = 90010000;
    return !ContentsLock::IsLock(shop);
}

void OpenOffer() {
    constexpr int takeALook = 987003;
    MessageBoxUI::Open(MsgType::OkCancel, takeALook, [](MsgID answer) {
        if (answer == MsgID::Ok) Enter(+ShopIntro::MainTop);
    });
}
}  // namespace Shop::Utility
