// What the player sees of his pass.
#include "cards/items/ItemUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/lobby/VIPTables.h"
#include "lobby/vip/VIPViewBoxUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/lobby/Vip.h"
#include "protocol/shop/Offers.h"
#include "texts/Answers.h"
#include "ui/boxes/MessageBoxUI.h"

RECEIVE(E_MANAGE_GIVE_VIP) {
    Net::VIPBuyResult given;
    auto result = Net::GProtocol::OnRecv_E_MANAGE_GIVE_VIP(packet, given);
    auto& [vipTID, base, day] = given;
    auto pass = UserVIPTBL::GetData(vipTID);
    MessageBoxUI::Open(MsgType::Ok,
                       Manage::Utility::GetStringFormat(
                           Texts::seasonTicketWelcome, pass ? Manage::Utility::GetString(pass->nameStringID) : "",
                           Items::Utility::GetItemNameWithCount(base.itemTID, base.itemCount),
                           Items::Utility::GetItemNameWithCount(day.itemTID, day.itemCount)));
    VIPViewBoxUI::Open(vipTID, true);
    Net::GProtocol::OnSend_R_SHOP_POPUP_CONDITION_CLEAR_LIST();
    return result;
}
