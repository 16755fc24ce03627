#pragma once
#include "protocol/packets/ItemExchangePackets.h"

// What becomes of the service's answers about the exchange.
namespace ItemExchange::Presenter {
void OnSucceedReceiveList(const ListAnswerParam& offers);
void OnSucceedExchange(const DealAnswerParam& deal);  // the price is gone at once; what it bought is in the mail
}  // namespace ItemExchange::Presenter
