/*
 * Gathers what a player's game needs after login and sends it as a row of load packets. GameInfo
 * and ItemInfo build the two large ones here, from the account row and the service's other areas;
 * missions, club and cups build their own. SendLoads fixes the order, and nothing is kept between
 * calls.
 */
#include "service/account/Loads.h"

#include "protocol/packets/LoadPackets.h"
#include "service/account/Looks.h"
#include "service/account/Mastery.h"
#include "service/account/Wallet.h"
#include "service/championship/Lobby.h"
#include "service/club/Cards.h"
#include "service/club/Club.h"
#include "service/lobby/Badges.h"
#include "service/market/Favorites.h"
#include "service/missions/Missions.h"
#include "service/server/Day.h"
#include "service/shop/Items.h"
#include "service/shop/Vip.h"

namespace Service {
namespace {
// Emblems and skins travel in the same block, so one function fills both. The packet has 16 bits
// for the hours.
std::vector<Net::E_LOAD_GAMEINFO::Look> Owned(Session& player, Looks::Kind kind) {
    std::vector<Net::E_LOAD_GAMEINFO::Look> looks;
    for (auto& look : Looks::All(player, kind))
        looks.push_back({look.tid, look.isUsed, look.isPeriod, int16_t(look.hours), look.remainSec});
    return looks;
}

Net::E_LOAD_GAMEINFO GameInfo(Session& player) {
    Net::E_LOAD_GAMEINFO load;
    load.accountID = int32_t(player.account);
    // The targets stand in the order of the selected columns, and the types in Rows must follow it
    // too. An account without a row throws at at(0).
    std::tie(load.accountName, load.nameChangeCount, load.accountExp) =
        player.store()
            .Rows<std::string, int, int64_t>("SELECT name, nameChanges, exp FROM account WHERE id = ?", player.account)
            .at(0);
    load.emblemTID = Looks::Worn(player.store(), player.account, Looks::Kind::Emblem);
    load.skinTID = Looks::Worn(player.store(), player.account, Looks::Kind::Skin);
    load.dayOfWeek = uint8_t(Day::Now().dayOfWeek());
    load.conditionSec = Day::SecondsLeft();
    load.auctionInterests = Market::Favorites(player);
    load.notifications = Badge::All(player);
    load.emblems = Owned(player, Looks::Kind::Emblem);
    load.skins = Owned(player, Looks::Kind::Skin);
    load.masteryPoints = Mastery::Points(player);
    load.masterySkills = Mastery::Skills(player);
    load.wallet = Wallet::All(player);
    load.vip = Vip::Of(player);
    return load;
}

Net::E_LOAD_ITEMINFO ItemInfo(Session& player) {
    Net::E_LOAD_ITEMINFO load;
    // The flag before expireSec is derived from it: 0 gives false, and anything above it true.
    for (auto& item : Items::All(player))
        load.items.push_back({item.uid, item.tid, item.count, item.expireSec > 0, item.expireSec, item.effectTID});
    return load;
}
}  // namespace

void SendLoads(Session& player) {
    // Comes before all loads, so that what Club::Info reads further down already has the change in
    // it. Players without a club have no lineup to renew.
    if (Cards::hasClub(player)) Club::LineupChanged(player);  // contracts may have ended while he was away
    player.Send(GameInfo(player));
    player.Send(ItemInfo(player));
    player.Send(Net::E_LOAD_MISSION_GROW{Missions::Growth(player)});
    player.Send(Net::E_LOAD_MYCLUB{Club::Info(player)});
    player.Send(Cups::LoadOf(player));  // the last: the login is complete with it
}
}  // namespace Service
