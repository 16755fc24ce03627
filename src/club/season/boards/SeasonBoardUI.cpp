#include "club/season/boards/SeasonBoardUI.h"

#include "runtime/object/Reflect.h"

COMPONENT(SeasonBoardUI)
