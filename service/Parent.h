#pragma once
#include <exception>
#include <string>

#include "net/wire/ServiceState.h"

namespace Service {
class Server;
}

// The game that has started this service, or a tool. It hears how the service fares, and gives it orders.
namespace Service::Parent {
void Tell(ServiceState state, int64_t number = 0);
void TellWhyNot(const std::string& folder, const std::exception& error);  // the service can't start

// Its next order: a line of standard input. False when there is none: the parent has ended.
bool Obey(Server& server);
}  // namespace Service::Parent
