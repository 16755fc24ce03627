#include "service/market/Recruits.h"

#include "service/club/Cards.h"
#include "service/server/Handler.h"
#include "service/social/Mail.h"

Net::ReturnCode Service::Recruits::Arrive(Session& player, CardNews way, int cardTID, Net::NEW_CARD& card) {
    const bool hasRoom = Cards::Room(player) > 0;
    card = Cards::Add(player, cardTID, true);
    AnnounceCard(player, way, cardTID);
    if (hasRoom) return S_SUCCESS;
    Cards::Leave(player, Cards::Find(player, card.cardUID));
    Mail::SendCard(player, Mail::From::NewPlayer, card.cardUID);
    return S_PLAYER_IS_MAILSEND;
}
