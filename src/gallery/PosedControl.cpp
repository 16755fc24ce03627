/*
 * Puts a control into its chosen pose on start by calling the same handlers that real input would
 * reach. Open needs a Dropdown on the object and Wrong an InputField; the other poses work on any
 * Selectable.
 */
#include "gallery/PosedControl.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/InputField.h"

COMPONENT(PosedControl)

void PosedControl::OnStarted() {
    auto control = object().Get<Selectable>();
    switch (pose) {
        case Pose::Hovered: control->OnPointerEnter({}); break;
        case Pose::Pressed: control->OnPointerDown({}); break;
        case Pose::Focused: control->OnSelected(); break;
        case Pose::Open: object().Get<Dropdown>()->Show(); break;
        case Pose::Wrong: object().Get<InputField>()->SetError("Use at least 12 letters."); break;
    }
}
