#pragma once
#include "service/server/Session.h"

// How many may come. From other machines it is a few a day, far more than a household has friends: so nobody fills the
// house with players whom he made up.
namespace Service::NewAccounts {
void LetIn(Session& player);  // counts him, or refuses him
// Whoever came from another machine and never got as far as the lobby. When he comes again, he begins as he did then.
void ForgetUnused(Store& store);
}  // namespace Service::NewAccounts
