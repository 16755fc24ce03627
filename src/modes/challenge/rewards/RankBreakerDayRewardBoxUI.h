#pragma once
#include "facts/challenge/Rewards.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Text;
class UnitItemUI;

// How a day has ended for somebody who took part: as its ranker, or as one of the challengers. What he won lies in his
// letters.
class RankBreakerDayRewardBoxUI : public UIBase {
public:
    // One of the two things that a day pays for.
    class SlotUI : public Component {
    public:
        void Apply(const Challenge::DayReward& day, Challenge::DayReward::Type type);

    private:
        Ref<Text> text_Type, text_Category, text_Desc;
        Ref<SceneObject> text_Fail;
        Ref<UnitItemUI> ui_Item;

        FIELDS(Component, text_Type, text_Category, text_Desc, text_Fail, ui_Item)
    };

    void OnBackKey() override { Closed(); }
    void Apply(const Challenge::DayReward& day);

    Action<> onClickClose;

private:
    void Closed();

    Ref<Text> text_MainDesc;
    std::vector<Ref<SlotUI>> lstSlotUI;

    FIELDS(UIBase, text_MainDesc, lstSlotUI)
    METHODS(Closed)
};
