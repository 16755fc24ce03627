/*
 * Turns button states into events: entering Pressed raises onPress, leaving it raises onRelease,
 * repeats nothing.
 */
#include "ui/controls/HoldButton.h"

#include "runtime/object/Reflect.h"

COMPONENT(HoldButton)

void HoldButton::ShowState(State state) {
    Button::ShowState(state);
    bool isDown = state == State::Pressed;
    if (std::exchange(isHeld, isDown) != isDown) (isDown ? onPress : onRelease)();
}
