/*
 * Holds the COMPONENT entry for PoolingObject, whose code is in the header.
 */
#include "ui/widgets/scroll/PoolingObject.h"

#include "runtime/object/Reflect.h"

COMPONENT(PoolingObject)
