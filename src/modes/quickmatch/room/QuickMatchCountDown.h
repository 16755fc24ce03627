#pragma once
#include "foundation/timers/ExpireTimer.h"
#include "runtime/object/Action.h"
#include "runtime/ui/Text.h"
#include "ui/UIBase.h"

// Whole seconds that run out. It is shown while they do.
class QuickMatchCountDown : public UIBase {
public:
    void Start(int seconds);
    void Stop() { SetActive(false); }
    bool isRunning() const { return isActive(); }

    Action<> onExpire;  // once

protected:
    void OnFrame() override;

private:
    Ref<Text> label_Count;
    ExpireTimer timer;

    FIELDS(UIBase, label_Count)
};
