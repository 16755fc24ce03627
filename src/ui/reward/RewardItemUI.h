#pragma once
#include <array>

#include "runtime/object/Record.h"
#include "ui/reward/RewardStepUI.h"
#include "ui/widgets/UnitItemUI.h"

class ClipAnimation;

// What one level gives, and whether it has been reached.
class NextLevelUnitUI : public Component {
public:
    void Apply(int level, int reached);

    Ref<SceneObject> go_Current, go_Received;
    Ref<UnitItemUI> uiReward;
    Ref<Text> label_Level;

    FIELDS(Component, go_Current, go_Received, uiReward, label_Level)
};

// The items that a level or a mission gave. A level's page also shows what the levels around it give.
class RewardItemUI : public RewardStepUI {
public:
    struct SetInfo : Words {
        bool isValid() const { return !lst.empty(); }
        void Add(const ItemUnitEx& item);  // unless it is none

        ItemUnits lst;
        UnitItemUI::NameType nameType = UnitItemUI::NameType::NAMExCOUNT;
    };
    class ItemUI : public Record {
    public:
        Ref<UnitItemUI> uiItem;
        Ref<ClipAnimation> anim;

        FIELDS(Record, uiItem, anim)
    };

    static std::array<int, 5> GetLevels(int reached, int maxLevel);  // that one and the next, as far as there are any

    void Apply(const SetInfo& setInfo);
    bool isPlayEnd() const override;

protected:
    void OnShown() override;

private:
    std::vector<ItemUI> uiItems;
    std::vector<Ref<NextLevelUnitUI>> uiUnits;

    FIELDS(RewardStepUI, uiItems, uiUnits)
};
