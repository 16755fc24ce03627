#pragma once
#include "protocol/packets/InvitationPackets.h"
#include "service/server/Session.h"

namespace Service::Invitations {
// What he asks of somebody, and what he answers who has asked him. Both may be neighbours.
Net::ReturnCode Ask(Session& player, const Net::R_QUICKMATCH_EXERCISE_INVITE& asked);
Net::ReturnCode Reply(Session& player, const Net::R_QUICKMATCH_EXERCISE_ANSWER& reply);
// He does something else now: what he has asked and what he was asked is over, and the others hear of it.
void End(Session& player);
}  // namespace Service::Invitations
