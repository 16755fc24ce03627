#include "modes/quickmatch/scene/QuickMatchSceneUIX.h"

#include "runtime/object/Reflect.h"

COMPONENT(QuickMatchSceneUIX)
