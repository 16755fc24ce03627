#pragma once
#include "facts/mail/ItemExchange.h"
#include "ui/UIBase.h"

class Button;
class CountControllerUI;
class Text;
class UnitItemUI;

// One offer of the exchange: what it costs, what it gives, and how many the player wants.
class ItemExchangeSlotUI : public UIBase {
public:
    void Apply(const ItemExchange::Slot& offer);

protected:
    void OnFrame() override;

private:
    void ApplyOwned();
    void RefreshWhenAdjustCount();
    void RefreshStateLight();
    void RefreshEventTime();
    void OnTouchExchange();

    Ref<UnitItemUI> sourItemUI, destItemUI;
    Ref<Text> text_RemainingPerMax, text_DestCount, text_Remaining, text_Own, label_EndDate;
    std::vector<Ref<SceneObject>> lights;  // by Slot::State
    Ref<SceneObject> case_Event;
    Ref<CountControllerUI> countControllerUI;
    Ref<Button> button_Exchange;
    ItemExchange::Slot slot;
    float updateTime = 0;

    FIELDS(UIBase, sourItemUI, destItemUI, text_RemainingPerMax, text_DestCount, text_Remaining, text_Own,
           label_EndDate, lights, case_Event, countControllerUI, button_Exchange)
    METHODS(OnTouchExchange)
};
