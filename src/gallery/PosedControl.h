#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Component.h"

// Holds the control on its object in one of its states, as if somebody touched it, for the page that shows them all.
class PosedControl : public Component {
public:
    NESTED_ENUM(Pose, Hovered, Pressed, Focused, Open, Wrong)

protected:
    void OnStarted() override;

private:
    Pose pose = Pose::Hovered;

    FIELDS(Component, pose)
};
