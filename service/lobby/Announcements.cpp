#include "service/lobby/Announcements.h"

#include "cards/tables/PlayerTBL.h"
#include "protocol/packets/NoticePackets.h"
#include "service/account/Names.h"
#include "service/server/Server.h"

void Service::AnnounceCard(Session& player, CardNews news, int cardTID, int64_t figure) {
    constexpr int awards = 2;
    if (PlayerTBL::GetData(cardTID)->cardGroupTID != awards) return;
    const bool isLevel = news == CardNews::Enhanced;
    player.server.SendAll(Net::E_BROADCAST_MESSAGE{.broadcastType = int(news),
                                                   .name = Names::Of(player.store(), player.account),
                                                   .cardTID = cardTID,
                                                   .count = isLevel ? int(figure) : 0,
                                                   .amount = isLevel ? 0 : figure});
}
