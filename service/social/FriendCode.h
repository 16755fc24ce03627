#pragma once
#include "service/server/Session.h"

// A number that he can give to others: who searches for it under Friends finds him, whatever he is called.
namespace Service::FriendCode {
void Send(Session& player);  // by letter, with a gift; only once
}  // namespace Service::FriendCode
