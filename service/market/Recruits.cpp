#include "service/market/Recruits.h"

#include "service/club/Cards.h"
#include "service/lobby/Announcements.h"
#include "service/server/Handler.h"

Net::ReturnCode Service::Recruits::Arrive(Session& player, By way, int cardTID, Net::NEW_CARD& card) {
    if (!Cards::Room(player)) return E_MYCLUB_IS_MAX_CARDSIZE;
    card = Cards::Add(player, cardTID, true);
    AnnounceCard(player, int(way), cardTID);
    return S_SUCCESS;
}
