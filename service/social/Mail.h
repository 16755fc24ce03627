#pragma once
#include "facts/mail/SpecialMail.h"
#include "service/server/Session.h"

// Letters with something in them.
namespace Service::Mail {
// As CommonMailTypeTBL titles them.
enum class From {
    League = 1,
    Sponsors = 2,
    Friends,
    InPlaceOfLook = 20,
    PennantRace,
    SeasonAwards,
    PostSeason,
    FirstTitle,
    Ladder,
    SoldCard = ::Mail::fromSales,
    UnsoldCard,
    BoughtCard = ::Mail::fromPurchases,
    LostBid = ::Mail::fromLostBids,
    NewPlayer,
    Championship = 31,
    ChampionshipFee,
    Challenge = 36,
    Stamp = 40,  // for a day at the ballpark
    Mission,
    Achievement,
    Level,
    Calls,
    Picks,
    Exchange,
    SeasonTicket = 48,
    Goals,
    Step,            // of the growth missions
    Invitation = 67  // it has a picture, and a code
};

void Send(Session& player, From from, int itemTID, int64_t count);  // it waits for 30 days
void SendInvitation(Session& player, int code, int itemTID, int64_t count);

// What is his own already waits until he opens it, or throws it away.
void SendGold(Session& player, From from, int64_t amount);
void SendCard(Session& player, From from, int cardUID);  // one that is in no club, with all that was made of it
}  // namespace Service::Mail
