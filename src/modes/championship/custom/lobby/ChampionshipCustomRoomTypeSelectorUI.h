#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "runtime/base/Enum.h"
#include "ui/widgets/UnitFluidScrollUI.h"

// Four wheels that say what a custom championship is like.
class ChampionshipCustomRoomTypeSelectorUI : public UIBase {
public:
    NESTED_ENUM(ScrollKind, PlayerType, Inning, Entry, Cost, Max)
    using Options = std::array<int, +ScrollKind::Max>;  // rows of the option tables; 0 is any

    static Options DefaultOptions();

    void Apply(const Options& chosen);  // to open a room: one of each
    void ApplyAll();                    // to look for one: any will do
    void Reset();
    int Chosen(ScrollKind kind) const;

    Action<> onChanged;

private:
    void ApplyWheels(const Options& chosen, bool hasAll);

    std::array<Ref<UnitFluidScrollUI>, +ScrollKind::Max> scrollUIs;

    FIELDS(UIBase, scrollUIs)
};
