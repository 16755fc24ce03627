#include "protocol/mail/ItemExchange.h"

#include "lobby/exchange/Presenter.h"
#include "lobby/mail/MailInvenBoxUI.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"

using namespace ItemExchange;

namespace Net::GProtocol {
Result OnSend_R_ITEM_EXCHANGE_LIST() { return Request(R_ITEM_EXCHANGE_LIST()); }
Result OnSend_R_ITEM_EXCHANGE_DEAL(const DealRequestParam& requestParam) { return Request(requestParam); }

Result OnRecv_A_ITEM_EXCHANGE_LIST(PacketRead& packet, ListAnswerParam& offers) { return Answer(packet, offers); }
Result OnRecv_A_ITEM_EXCHANGE_DEAL(PacketRead& packet, DealAnswerParam& deal) { return Answer(packet, deal); }
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

RECEIVE(A_ITEM_EXCHANGE_LIST) {
    ListAnswerParam offers;
    auto result = Net::GProtocol::OnRecv_A_ITEM_EXCHANGE_LIST(packet, offers);
    if (!result.isOK()) return OrShowFailure(result);
    Presenter::OnSucceedReceiveList(offers);
    MailInvenBoxUI::RefreshBox();
    return result;
}

RECEIVE(A_ITEM_EXCHANGE_DEAL) {
    DealAnswerParam deal;
    auto result = Net::GProtocol::OnRecv_A_ITEM_EXCHANGE_DEAL(packet, deal);
    if (!result.isOK()) return OrShowFailure(result);
    Presenter::OnSucceedExchange(deal);
    MailInvenBoxUI::RefreshBox();
    return result;
}
