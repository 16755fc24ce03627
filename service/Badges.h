#pragma once
#include "lobby/notification/Notification.h"
#include "protocol/packets/SharedBlocks.h"
#include "service/Session.h"

namespace Service {
// A red dot of the lobby. Each topic counts what waits for the player there, whenever somebody asks:
//     static const Badge mail(Notification::Type::MailBox, [](Session& player) { return UnreadLetters(player); });
class Badge {
public:
    Badge(Notification::Type type, int (*count)(Session&));
    static std::vector<Net::GAMENOTI> All(Session& player);
};
}  // namespace Service
