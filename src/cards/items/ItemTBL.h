#pragma once
#include "cards/MoneyType.h"
#include "foundation/tables/Table.h"

// What an item does.
// clang-format off
ENUM(ItemEffectType, None, Gold, Cash, FreeCash, Mileage, UISkin, Uniform, Card, TeamChange, CardPack, UniformPatch,
     Package, RandomItemPackage, RandomMoneyPackage, LeagueQuick = 21, MyClubQuick, MyClubTP = 31, MyClubSP,
     MyClubTeamSP, ChallengePoint = 41, AccountExp = 51, Condition, Emblem, Emblem_Period, Skin, Skin_Period,
     HighlightSkip, RecruitTicket, RecontractTicket, TrainingReset, EnhanceProtect, QuickTicket, ChallengeTicket,
     UpdateCommemorativeCoins, SkillPoint = 99)
// clang-format on

// Whose inventory holds it.
ENUM(ItemStorageCategory, None = -1, Common, Quick, MyClub, League, Emblem = 21, Skin)
ENUM(ItemStorageType, None, Amount, Period)

struct ItemData {
    int TID = 0;
    int nameStringTID = 0;
    ItemStorageCategory storageCategory = ItemStorageCategory::None;
    int itemKindTID = 0;
    bool isAccrue = false;  // pieces of it lie together
    ItemStorageType storageType = ItemStorageType::None;
    bool isUseable = false;
    ItemEffectType itemEffectType = ItemEffectType::None;
    int itemEffectValue = 0;  // which uniform, patch, pack, emblem or skin; how much else
    int descStringTID = 0;
    std::string itemIcon;

    std::string itemName() const;
    std::string itemDesc() const;

    COLUMNS(TID, nameStringTID, storageCategory, itemKindTID, IfOne(isAccrue), storageType, isUseable, itemEffectType,
            itemEffectValue, descStringTID, itemIcon)
};

// Everything a player can own besides cards, the currencies among it.
class ItemTBL : public KeyedTable<ItemTBL, ItemData, &ItemData::TID> {
public:
    using KeyedTable::GetData;
    static Row<ItemData> GetData(ItemEffectType type);  // the first one that does that
    static int GetItemTID(ItemEffectType type);
    static int GetMoneyTID(MoneyType type);  // 0 for what no wallet holds
    // The currency that an item stands for; Max for all others.
    static MoneyType GetMoneyType(ItemEffectType type);

protected:
    void AddData(const ItemData& row) override;

private:
    std::array<int, +MoneyType::Max> moneyTIDs{};
};
