/*
 * Holds the COMPONENT entry for UnitLoopScrollItem, whose code is in the header.
 */
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

#include "runtime/object/Reflect.h"

COMPONENT(UnitLoopScrollItem)
