#pragma once
#include "facts/notification/NotificationType.h"
#include "protocol/packets/SharedBlocks.h"
#include "service/server/Session.h"

namespace Service {
// A red dot of the lobby. Each topic counts what waits for the player there, whenever somebody asks:
//     static const Badge mail(Notification::Type::MailBox, [](Session& player) { return UnreadLetters(player); });
class Badge {
public:
    Badge(Notification::Type type, int (*count)(Session&));
    static std::vector<Net::GAMENOTI> All(Session& player);
    // Their counts have changed. He hears of it at once, but once a second at most of what others do.
    static void Tell(Session& player);

    // Badges of things that are new until the player looks at them.
    static void AddNews(Session& player, Notification::Type type);
    static void DropNews(Session& player, Notification::Type type);  // it is no news any more
};
}  // namespace Service
