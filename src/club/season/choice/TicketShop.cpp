#include "club/season/choice/TicketShop.h"

#include "facts/shop/ShopEntryTables.h"
#include "foundation/AppString.h"
#include "ui/app/ShopEntry.h"
#include "ui/boxes/MessageBoxUI.h"

void MyClub::Season::OfferTicketShop(int missingTextID, Action<> onLeave) {
    MessageBoxUI::Open(MsgType::OkCancel, missingTextID, [onLeave = std::move(onLeave)](MsgID answer) {
        if (answer != MsgID::Ok) return;
        onLeave();
        Shop::Utility::Enter(+ShopIntro::MyClub_Skip);
    });
}
