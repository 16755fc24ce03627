#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class UILabel;

// Chooses a number with two buttons, which count faster the longer they are held.
class CountControllerUI : public UIBase {
public:
    enum class CountingMode { None = 0, Left = -1, Right = 1 };

    int Count = 0;
    int maxCount = 999;
    Action<> OnRefresh;

    void Apply(Action<> onRefresh);  // from the lowest number on
    void Refresh();
    void SetEnable(bool enable);

    void OnTouchLeft() { StartCounting(CountingMode::Left); }
    void OnTouchRight() { StartCounting(CountingMode::Right); }
    void OnTouchUp();

protected:
    void OnStep() override;

private:
    void StartCounting(CountingMode mode);
    void Add(int count);

    Ref<UILabel> text_Count;
    int countUnit = 1, minCount = 1;
    float holdonTimePerSec = 3;              // where the hold begins, in frames
    float holdonAccelerationTimePerSec = 2;  // and what it gains, once the number has come this far
    int accelerationStartCount = 3;
    Ref<SceneObject> group_Disable;
    float currentTime = 0;
    CountingMode countingMode = CountingMode::None;

    FIELDS(UIBase, text_Count, countUnit, minCount, maxCount, holdonTimePerSec, holdonAccelerationTimePerSec,
           accelerationStartCount, group_Disable)
    METHODS(OnTouchLeft, OnTouchRight, OnTouchUp)
};
