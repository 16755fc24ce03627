/*
 * Holds the value, money type and state of a choice beside its texts and pictures, and passes a
 * click on to onClick. Apply sets the data and colours together, while SetState only stores, so
 * the colours change once ApplyColor is called.
 */
#pragma once
#include "cards/MoneyType.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"
#include "runtime/ui/Touches.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

class Image;
class Text;

// One choice of a UnitFluidScrollUI: words, or a price.
class UnitFluidScrollItemUI : public UnitLoopScrollItem, public PointerTarget {
public:
    NESTED_ENUM(ItemType, Default, Cost)
    NESTED_ENUM(State, NonSelected, Selected, Disable)

    using UnitLoopScrollItem::Apply;
    // The text goes to the group that fits newType. newMoney picks an icon for Cost only, but is
    // kept for moneyType() either way.
    void Apply(std::string_view text, int UID, ItemType newType, MoneyType newMoney, State newState);
    void Apply(const UnitFluidScrollItemUI& itemUI);  // its name and value
    void ApplyColor();
    void SetState(State value) { shown = value; }
    std::string NameText() const;

    int value() const { return uid; }
    State state() const { return shown; }
    MoneyType moneyType() const { return money; }

    Action<> onClick;
    bool OnPointerDown(const Pointer&) override { return true; }
    bool OnPointerClick(const Pointer&) override {
        onClick();
        return true;
    }

private:
    Ref<Text> text_DefaultName, text_Cost;
    Ref<Image> image_Cost;
    Ref<SceneObject> group_Default, group_Cost;
    // The caller's own id for the choice, not its position in the wheel.
    int uid = 0;
    State shown = State::NonSelected;
    MoneyType money = MoneyType::NoCost;
    ItemType type = ItemType::Default;

    FIELDS(UnitLoopScrollItem, text_DefaultName, text_Cost, image_Cost, group_Default, group_Cost)
};
