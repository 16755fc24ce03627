#include "service/shop/Rewards.h"

#include "service/account/Looks.h"
#include "service/account/Wallet.h"
#include "service/server/Handler.h"
#include "service/shop/Items.h"

namespace Service {
void Rewards::Give(Session& player, int itemTID, int64_t count) {
    auto item = ItemTBL::GetData(itemTID);
    if (!item || count < 1 || count > INT32_MAX) throw Refusal{E_ITEM_IS_INVALID_TID};
    int value = item->itemEffectValue, number = int(count);
    switch (item->itemEffectType) {
        case ItemEffectType::Gold:
        case ItemEffectType::Cash:
        case ItemEffectType::Mileage:
        case ItemEffectType::MyClubTP:
        case ItemEffectType::MyClubSP: {
            auto type = ItemTBL::GetMoneyType(item->itemEffectType);
            Wallet::Add(player, type, count);
            money.push_back({+type, 0, count});
            return;
        }
        case ItemEffectType::Emblem: emblems.push_back(Looks::Add(player, Looks::Kind::Emblem, value, 0)); return;
        case ItemEffectType::Emblem_Period:
            emblems.push_back(Looks::Add(player, Looks::Kind::Emblem, value, number));
            return;
        case ItemEffectType::UISkin:
        case ItemEffectType::Skin: skins.push_back(Looks::Add(player, Looks::Kind::Skin, value, 0)); return;
        case ItemEffectType::Skin_Period: skins.push_back(Looks::Add(player, Looks::Kind::Skin, value, number)); return;
        case ItemEffectType::Uniform:
        case ItemEffectType::UniformPatch: {
            auto added = Items::Add(player, *item, number);
            teamEquipment.push_back({added.uid, added.tid, number, added.effectTID});
            return;
        }
        case ItemEffectType::Card: throw Refusal{E_MYCLUB_NEED_CREATE};
        default: {
            auto added = Items::Add(player, *item, number);
            items.push_back({added.uid, added.tid, number, 0, added.effectTID});
        }
    }
}
}  // namespace Service
