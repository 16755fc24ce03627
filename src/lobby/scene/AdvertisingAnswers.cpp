// What the player is told of the films that he has watched to their end.
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Recruit.h"
#include "protocol/lobby/Advertising.h"
#include "protocol/packets/AdvertisingPackets.h"
#include "texts/Answers.h"
#include "ui/boxes/MessageBoxUI.h"

using DataGlobalProtocol::OrShowFailure;

RECEIVE(E_ADVERTISEMENT_REWARD_TYPE_2) {
    auto result = Net::GProtocol::OnRecv_E_ADVERTISEMENT_REWARD_TYPE_2(packet);
    if (result.isOK()) MessageBoxUI::Open(MsgType::Ok, Texts::thanksForWatching);
    return OrShowFailure(result);
}
RECEIVE(E_ADVERTISEMENT_REWARD_TYPE_3) {
    auto result = Net::GProtocol::OnRecv_E_ADVERTISEMENT_REWARD_TYPE_3(packet);
    if (result.isOK()) {
        MessageBoxUI::Open(MsgType::Ok, Texts::scoutHasNewNames);
        Net::GProtocol::OnSend_R_MYCLUB_SCOUT_INFO();
    }
    return OrShowFailure(result);
}
