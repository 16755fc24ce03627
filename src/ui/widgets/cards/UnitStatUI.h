/*
 * Describes a list of rating slots and the widget that shows them. The list can be changed while
 * running, and changes appear with the next Apply.
 */
#pragma once
#include "cards/utility/UnitEnum.h"
#include "runtime/object/Record.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class PlayerBase;
class Text;

namespace UnitS {
class Stat : public Record {
public:
    // Remove finds a slot by this; two slots may share one type.
    UnitEnum::PlayerStat statType = UnitEnum::PlayerStat::None;
    Ref<Text> txtName, txtStat;

    // A bare key sets statType and leaves both texts alone.
    bool Read(std::string_view text);  // a template lists them: "B_Contact, B_Power"

    FIELDS(Record, statType, txtName, txtStat)
};
}  // namespace UnitS

// A card's ratings with their names.
class UnitStatUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& pBase, UnitEnum::Length length);
    void ApplyStat(const UnitS::Stat& stat, const PlayerBase& pBase);
    void Add(UnitEnum::PlayerStat type, const Ref<Text>& txtValue, const Ref<Text>& txtName);
    void Remove(UnitEnum::PlayerStat type);  // the first of them
    static void SetItemType(const Ref<UnitStatUI>& ui, int index, UnitEnum::PlayerStat statType);
    // A view of the live list: Add and Remove can invalidate references to its slots.
    const std::vector<UnitS::Stat>& stats() const { return mStats; }

private:
    std::vector<UnitS::Stat> mStats;

    FIELDS(UIBase, mStats)
};
