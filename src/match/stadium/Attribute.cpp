#include "match/stadium/Attribute.h"

#include "runtime/object/Reflect.h"

COMPONENT(Attribute)
