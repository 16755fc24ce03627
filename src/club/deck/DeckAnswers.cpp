// What the player is told of the service's answers about his team decks.
#include "club/deck/setting/TeamDeckSettingBoxUI.h"
#include "club/scene/MyClubSceneProtocol.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/TeamDecks.h"
#include "protocol/packets/TeamDeckPackets.h"

using MyClubSceneProtocol::OrTellFailure;
using namespace Net::GProtocol;

static Net::Result OnDeckSlotChanged(const Net::Result& result) {
    if (result.isOK()) TeamDeckSettingBoxUI::Close();
    return OrTellFailure(result);
}

RECEIVE(A_MYCLUB_TEAMDECK_EQUIP) { return OnDeckSlotChanged(OnRecv_A_MYCLUB_TEAMDECK_EQUIP(packet)); }
RECEIVE(A_MYCLUB_TEAMDECK_UNEQUIP) { return OnDeckSlotChanged(OnRecv_A_MYCLUB_TEAMDECK_UNEQUIP(packet)); }
RECEIVE(A_MYCLUB_TEAMDECK_SLOT_EXTEND) { return OrTellFailure(OnRecv_A_MYCLUB_TEAMDECK_SLOT_EXTEND(packet)); }
RECEIVE(A_MYCLUB_TEAMDECK_INFO) { return OrTellFailure(OnRecv_A_MYCLUB_TEAMDECK_INFO(packet)); }
