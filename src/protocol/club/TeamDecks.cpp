#include "protocol/club/TeamDecks.h"

#include "net/Request.h"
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
}  // namespace Net::GProtocol
