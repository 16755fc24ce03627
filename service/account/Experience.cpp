/*
 * Keeps players' experience and hands out what new levels bring. Add raises the total, lets
 * SendGifts mail the gifts and has the shop announce offers. CatchUp sends gifts for levels that
 * were reached without Add. The account's giftedLevel remembers how far the gifts have gone, so
 * both can run again without giving twice.
 */
#include "service/account/Experience.h"

#include "account/UserLevelTBL.h"
#include "protocol/packets/NoticePackets.h"
#include "service/neighbours/Career.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/shop/Shop.h"
#include "service/social/Mail.h"

namespace Service::Experience {
int64_t Of(Session& player) { return Of(player, player.account); }

int64_t Of(Session& player, int64_t account) {
    // A neighbour's experience isn't read from the account table: it follows from his career and
    // the present moment.
    if (Neighbours::isOne(account)) return Neighbours::Career::Of(player.store(), int(account)).ExperienceAt(Day::Now());
    return *player.store().Value<int64_t>("SELECT exp FROM account WHERE id = ?", account);
}

int Level(Session& player) { return UserLevelTBL::GetLevel(Of(player)); }

// Each level's gift once, however he came to it. Gives the last level that had brought one before.
static int SendGifts(Session& player) {
    const int before = *player.store().Value<int>("SELECT giftedLevel FROM account WHERE id = ?", player.account);
    const int reached = Level(player);
    // With giftedLevel 3 and level 5 reached, the gifts of 4 and 5 are sent.
    for (int level = before + 1; level <= reached; ++level)
        if (auto row = UserLevelTBL::GetDataByLevel(level); row && row->giftItemID > 0)
            Mail::Send(player, Mail::From::Level, row->giftItemID, row->giftItemValue);
    // The mark never goes down, even if the level does.
    player.store().Run("UPDATE account SET giftedLevel = max(giftedLevel, ?) WHERE id = ?", reached, player.account);
    return before;
}

int64_t Add(Session& player, int64_t gained) {
    // Must be read before the update, since Level works from the stored total.
    int before = Level(player);
    player.store().Run("UPDATE account SET exp = exp + ? WHERE id = ?", gained, player.account);
    SendGifts(player);
    Shop::AnnounceOffers(player, before);
    return Of(player);
}

void CatchUp(Session& player) {
    using News = Net::E_BROADCAST_MESSAGE;
    if (int before = SendGifts(player); before < Level(player))
        player.Send(News{.broadcastType = News::levelsCameNearer, .count = before});
}
}  // namespace Service::Experience
