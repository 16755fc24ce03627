#include "match/results/earned/MatchResultExpUI.h"

#include "runtime/object/Reflect.h"

COMPONENT(MatchResultExpUI)
