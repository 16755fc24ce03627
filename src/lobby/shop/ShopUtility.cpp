#include "lobby/shop/ShopUtility.h"

#include "lobby/contentslock/ContentsLock.h"
#include "lobby/shop/ShopEntry.h"
#include "lobby/shop/ShopEntryTables.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "lobby/shop/packs/ShopPackageOpenBoxUI.h"
#include "lobby/topbar/MainTopUI.h"
#include "ui/RefreshUI.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Shop::Utility {
void OpenCardPack(const Net::CardPackOpen& opened) {
    if (opened.cardList.empty()) return;
    CardOpenFX_N::Open(opened.cardList);
    RefreshUI::Refresh(RefreshKey::GetPlayerCard);
}

void OpenPackage(const Net::ItemUseResult& used) {
    MainTopUI::Refresh();
    ShopPackageOpenBoxUI::Open(used);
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
