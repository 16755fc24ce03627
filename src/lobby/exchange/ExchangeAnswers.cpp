#include "protocol/DataGlobalProtocol.h"
#include "protocol/mail/ItemExchange.h"
#include "texts/Answers.h"
#include "ui/boxes/ShowItems.h"

RECEIVE(A_ITEM_EXCHANGE_DEAL) {
    ItemExchange::DealAnswerParam deal;
    auto result = Net::GProtocol::OnRecv_A_ITEM_EXCHANGE_DEAL(packet, deal);
    if (result.isOK()) ShowItems(Texts::tradedLookInMail, {{deal.tgtItemTID, deal.tgtItemCount}});
    return DataGlobalProtocol::OrShowFailure(result);
}
