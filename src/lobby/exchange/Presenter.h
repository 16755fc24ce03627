#pragma once
#include "facts/mail/ItemExchange.h"
#include "protocol/packets/ItemExchangePackets.h"

// The deals of the exchange, and what becomes of the service's answers.
namespace ItemExchange::Presenter {
bool ExistsExchangeableItems();
void RequestExchange(const Slot& slot, int count);
void OnSucceedReceiveList(const ListAnswerParam& offers);
void OnSucceedExchange(const DealAnswerParam& deal);  // the price is gone at once; what it bought is in the mail
}  // namespace ItemExchange::Presenter
