#include "service/lobby/Announcements.h"

#include "cards/tables/PlayerTBL.h"
#include "protocol/packets/NoticePackets.h"
#include "service/account/Names.h"
#include "service/server/Server.h"

void Service::AnnounceCard(Session& player, int broadcastType, int cardTID) {
    constexpr int awards = 2;
    if (PlayerTBL::GetData(cardTID)->cardGroupTID != awards) return;
    player.server.SendAll(
        Net::E_BROADCAST_MESSAGE{broadcastType, Names::Of(player.store(), player.account), cardTID});
}
