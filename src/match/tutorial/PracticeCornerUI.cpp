/*
 * Registers the corner panel as a component and does nothing more.
 */
#include "match/tutorial/PracticeCornerUI.h"

#include "runtime/object/Reflect.h"

COMPONENT(PracticeCornerUI)
