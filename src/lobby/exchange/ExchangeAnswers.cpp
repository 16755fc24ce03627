#include "lobby/exchange/Presenter.h"
#include "lobby/mail/MailInvenBoxUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/mail/ItemExchange.h"

using DataGlobalProtocol::OrShowFailure;
using namespace ItemExchange;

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
