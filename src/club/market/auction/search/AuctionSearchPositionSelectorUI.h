#pragma once
#include <set>

#include "cards/PlayerPosition.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class UnitChoiceUI;

// The positions that a search asks for: some by themselves, or a whole group. Nothing marked asks for all.
class AuctionSearchPositionSelectorUI : public UIBase {
public:
    NESTED_ENUM(FunctionKeyType, None = -1, All, Pitcher, Batter)
    struct Marks {
        FunctionKeyType group = FunctionKeyType::All;
        std::set<PlayerPosition> positions;  // none as long as a group is marked

        std::vector<PlayerPosition> GetSelectedPosition() const;
    };

    void Init() override;
    void Apply(const Marks& newMarks);

    Action<const Marks&> onChange;  // the player has pressed a key

private:
    void OnCheckGroup(FunctionKeyType group);
    void OnCheckPosition(PlayerPosition position);
    void Show();

    std::vector<Ref<UnitChoiceUI>> functionKeys;  // by FunctionKeyType
    std::vector<Ref<UnitChoiceUI>> positionKeys;  // pitchers first, then batters
    Marks marks;

    FIELDS(UIBase, functionKeys, positionKeys)
};
