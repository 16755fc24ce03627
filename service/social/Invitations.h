#pragma once
#include "service/server/Session.h"

namespace Service::Invitations {
// He does something else now: what he has asked and what he was asked is over, and the others hear of it.
void End(Session& player);
}  // namespace Service::Invitations
