#pragma once
#include "runtime/object/Action.h"
#include "runtime/ui/Touches.h"
#include "ui/UIBase.h"

class Button;

// Keys for a price. Once it is selected, the keyboard works as well.
class AuctionKeypadUI : public UIBase, public KeyTarget {
public:
    struct SetInfo {
        int64_t startValue = 0;                     // the first digit takes its place
        int64_t lowestPrice = 0, highestPrice = 0;  // what their keys enter; 0 locks them
        bool isEnabled = true;
        Action<int64_t> onChange;  // also for the start value
    };

    void Apply(SetInfo setInfo);
    void SetNumbersAndRefresh(int64_t value);

    bool OnKey(std::string_view key, bool control, bool shift) override;

private:
    void OnClickNumberKey(int digit);
    void OnClickBackKey();
    void OnClickResetKey();
    void OnClick00Key() { OnClickZeros(2); }
    void OnClick000Key() { OnClickZeros(3); }
    void OnClicklowestPriceKey();
    void OnClickhighestPriceKey();
    void OnClickZeros(int count);
    void Push(int digit);
    void Enter(int64_t value);

    std::vector<Ref<Button>> button_keypads;
    Ref<Button> button_lowestPriceKeypad, button_highestPriceKeypad;
    SetInfo info;
    int64_t numbers = 0;
    bool isFirstInput = true;

    FIELDS(UIBase, button_keypads, button_lowestPriceKeypad, button_highestPriceKeypad)
    METHODS(OnClickNumberKey, OnClickBackKey, OnClickResetKey, OnClick00Key, OnClick000Key, OnClicklowestPriceKey,
            OnClickhighestPriceKey)
};
