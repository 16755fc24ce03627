/*
 * Changes the club's team decks in two steps: a request to equip, unequip or extend a slot, and,
 * once that is granted, a request for the whole list of slots. The answer to the second one is
 * what fills BuffManager. A forced removal is the exception and is applied as it arrives.
 */
#include "protocol/club/TeamDecks.h"

#include "account/UserInfo.h"
#include "facts/club/BuffManager.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/TeamDeckPackets.h"

namespace Net::GProtocol {
// Nobody waits for it: it may follow a message that he is about to answer.
Result OnSend_R_MYCLUB_TEAMDECK_INFO() { return Request(R_MYCLUB_TEAMDECK_INFO{}, Waiting::Hidden); }

Result OnSend_R_MYCLUB_TEAMDECK_EQUIP(int slotNumber, int teamDeckTID) {
    return Request(R_MYCLUB_TEAMDECK_EQUIP{slotNumber, teamDeckTID});
}

Result OnSend_R_MYCLUB_TEAMDECK_UNEQUIP(int slotNumber) { return Request(R_MYCLUB_TEAMDECK_UNEQUIP{slotNumber}); }

Result OnSend_R_MYCLUB_TEAMDECK_SLOT_EXTEND(int slotNumber) {
    return Request(R_MYCLUB_TEAMDECK_SLOT_EXTEND{slotNumber});
}

Result OnRecv_A_MYCLUB_TEAMDECK_INFO(PacketRead& packet) {
    A_MYCLUB_TEAMDECK_INFO answer;
    auto result = Answer(packet, answer, Waiting::Hidden);
    // A failed answer leaves the decks as they were.
    if (result.isOK()) BuffManager::Decks().PacketToData(answer.slots);
    return result;
}

// The body is unpacked for its result alone; the new state comes with the list asked for here.
template <class Body>
static Result ReadSlotChange(PacketRead& packet) {
    Body answer;
    auto result = Answer(packet, answer);
    if (result.isOK()) OnSend_R_MYCLUB_TEAMDECK_INFO();
    return result;
}
Result OnRecv_A_MYCLUB_TEAMDECK_EQUIP(PacketRead& packet) { return ReadSlotChange<A_MYCLUB_TEAMDECK_EQUIP>(packet); }
Result OnRecv_A_MYCLUB_TEAMDECK_UNEQUIP(PacketRead& packet) {
    return ReadSlotChange<A_MYCLUB_TEAMDECK_UNEQUIP>(packet);
}

Result OnRecv_A_MYCLUB_TEAMDECK_SLOT_EXTEND(PacketRead& packet) {
    A_MYCLUB_TEAMDECK_SLOT_EXTEND answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    // Extending has its own reader because its answer also carries the wallet.
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    OnSend_R_MYCLUB_TEAMDECK_INFO();
    return result;
}
}  // namespace Net::GProtocol

RECEIVE(E_MYCLUB_TEAMDECK_FORCE_UNEQUIP) {
    // The event names the slots itself, so no new list is asked for.
    BuffManager::Decks().Unequip(ReadFields<Net::E_MYCLUB_TEAMDECK_FORCE_UNEQUIP>(packet).slotNumbers);
    return Net::Result::OK();
}
