#include "ui/UIBase.h"

#include "runtime/object/Reflect.h"

COMPONENT(UIBase)
