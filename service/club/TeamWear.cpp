#include "service/club/TeamWear.h"

#include "facts/club/equipment/EquipRules.h"
#include "protocol/packets/StaffPackets.h"
#include "service/club/Club.h"
#include "service/lobby/Badges.h"
#include "service/server/Handler.h"
#include "service/shop/Items.h"

namespace Service::TeamWear {
using MyClub::EquipType;

namespace {
const Schema wardrobe("teamWear", {"CREATE TABLE teamWear (account INTEGER, type INTEGER, item INTEGER NOT NULL,"
                                   " PRIMARY KEY (account, type)) WITHOUT ROWID"});

struct Kind {
    EquipType type;
    Notification::Type ranOut;
    Net::ReturnCode notOwned, alreadyWorn;
};
constexpr Kind uniform{EquipType::Uniform, Notification::Type::MyClubUniform, E_MYCLUB_UNIFORM_NOT_FOUND,
                       E_MYCLUB_ALREADY_EQUIP_SAME_UNIFORM};
constexpr Kind patch{EquipType::Patch, Notification::Type::MyClubPatch, E_MYCLUB_PATCH_NOT_FOUND,
                     E_MYCLUB_ALREADY_EQUIP_SAME_PATCH};

// The item's number; 0 when there is none, or it has run out.
int Worn(Session& player, EquipType type) {
    return player.store()
        .Value<int>(
            "SELECT uid FROM teamWear JOIN item ON uid = teamWear.item"
            " WHERE teamWear.account = ? AND type = ? AND expires > unixepoch()",
            player.account, +type)
        .value_or(0);
}

bool Forget(Session& player, EquipType type) {
    player.store().Run("DELETE FROM teamWear WHERE account = ? AND type = ?", player.account, +type);
    return player.store().changed();
}

Net::TAKEN_OFF TakeOff(Session& player, EquipType type) {
    int itemUID = Worn(player, type);
    Forget(player, type);
    if (!itemUID || !MyClub::EquipRules::IsDelChange(type)) return {};
    Items::Use(player, itemUID, Items::Find(player, itemUID).count);
    return {1, itemUID};
}

template <class Request, class Answer>
Handler Equip(Kind kind) {
    return Handler([kind](Session& player, const Request& asked, Answer& answer) {
        Club::Require(player);
        auto item = ItemTBL::GetData(Items::Find(player, asked.invenUID).tid);
        if (!item || item->itemEffectType != MyClub::EquipRules::EffectTypeOf(kind.type)) return kind.notOwned;
        if (asked.invenUID == Worn(player, kind.type)) return kind.alreadyWorn;
        auto before = TakeOff(player, kind.type);
        player.store().Run("INSERT INTO teamWear (account, type, item) VALUES (?, ?, ?)", player.account, +kind.type,
                           asked.invenUID);
        auto worn = Items::StartClock(player, asked.invenUID);
        Club::LineupChanged(player);
        answer = {worn.uid, worn.tid, worn.effectTID, 1, worn.expireSec, before};
        return S_SUCCESS;
    });
}

template <class Request, class Answer>
Handler Unequip(Kind kind) {
    return Handler([kind](Session& player, const Request&, Answer& answer) {
        if (!Worn(player, kind.type)) return kind.notOwned;
        answer.before = TakeOff(player, kind.type);
        Club::LineupChanged(player);
        return S_SUCCESS;
    });
}

const Handler changes[] = {Equip<Net::R_MYCLUB_UNIFORM_EQUIP, Net::A_MYCLUB_UNIFORM_EQUIP>(uniform),
                           Equip<Net::R_MYCLUB_PATCH_EQUIP, Net::A_MYCLUB_PATCH_EQUIP>(patch),
                           Unequip<Net::R_MYCLUB_UNIFORM_UNEQUIP, Net::A_MYCLUB_UNIFORM_UNEQUIP>(uniform),
                           Unequip<Net::R_MYCLUB_PATCH_UNEQUIP, Net::A_MYCLUB_PATCH_UNEQUIP>(patch)};

int StillWorn(Session& player, Kind kind) {
    int itemUID = Worn(player, kind.type);
    if (!itemUID && Forget(player, kind.type)) {
        Badge::AddNews(player, kind.ranOut);
        Club::LineupChanged(player);
    }
    return itemUID;
}

const Club::Share wornItems([](Session& player, Net::MYCLUB_INFO& club) {
    club.uniformUID = StillWorn(player, uniform);
    club.patchUID = StillWorn(player, patch);
});

const Club::LineupWatcher wearing([](Session& player, const PlayerList& lineup) {
    for (auto type : {EquipType::Uniform, EquipType::Patch})
        if (int itemUID = Worn(player, type))
            MyClub::EquipRules::ApplyBuff(type, Items::Find(player, itemUID).effectTID, lineup);
    return false;
});
}  // namespace

EquipType Discard(Session& player, int itemUID) {
    auto type = player.store().Value<int>("DELETE FROM teamWear WHERE account = ? AND item = ? RETURNING type",
                                          player.account, itemUID);
    if (type) Club::LineupChanged(player);
    return EquipType(type.value_or(+EquipType::None));
}
}  // namespace Service::TeamWear
