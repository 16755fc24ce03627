/*
 * Holds the COMPONENT entry for DynamicScrollObject, whose behaviour is inline in the header.
 */
#include "ui/widgets/scroll/DynamicScrollObject.h"

#include "runtime/object/Reflect.h"

COMPONENT(DynamicScrollObject)
