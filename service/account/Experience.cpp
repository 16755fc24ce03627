#include "service/account/Experience.h"

#include "account/UserLevelTBL.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/Neighbours.h"
#include "service/shop/Shop.h"
#include "service/social/Mail.h"

namespace Service::Experience {
int64_t Of(Session& player) { return Of(player, player.account); }

int64_t Of(Session& player, int64_t account) {
    if (Neighbours::isOne(account)) return Neighbours::ExperienceOf(int(account), Day::UnixNow());
    return *player.store().Value<int64_t>("SELECT exp FROM account WHERE id = ?", account);
}

int Level(Session& player) { return UserLevelTBL::GetLevel(Of(player)); }

int64_t Add(Session& player, int64_t gained) {
    int before = Level(player);
    player.store().Run("UPDATE account SET exp = exp + ? WHERE id = ?", gained, player.account);
    for (int level = before + 1, reached = Level(player); level <= reached; ++level)
        if (auto row = UserLevelTBL::GetDataByLevel(level); row && row->giftItemID > 0)
            Mail::Send(player, Mail::From::Level, row->giftItemID, row->giftItemValue);
    Shop::AnnounceOffers(player, before);
    return Of(player);
}
}  // namespace Service::Experience
