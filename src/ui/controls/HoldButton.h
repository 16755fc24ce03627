#pragma once
#include "runtime/ui/Selectable.h"

// A button that shows something for as long as it is held.
class HoldButton : public Button {
public:
    Event<> onPress, onRelease;

protected:
    void ShowState(State state) override;

private:
    bool isHeld = false;

    FIELDS(Button, onPress, onRelease)
};
