/*
 * Makes the two reversed layout groups known as components.
 */
#include "ui/controls/ReverseLayoutGroups.h"

#include "runtime/object/Reflect.h"

COMPONENT(ReverseHorizontalLayoutGroup)
COMPONENT(ReverseVerticalLayoutGroup)
