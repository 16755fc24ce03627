/*
 * Makes the holder of the two tab rows a component.
 */
#include "ui/frames/TabFrameRC.h"

#include "runtime/object/Reflect.h"
#include "ui/widgets/UnitTabListUI.h"

COMPONENT(TabFrameRC)
