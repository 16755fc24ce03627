#pragma once
#include "runtime/object/Fields.h"
#include "runtime/object/Life.h"

// A plain part of a component with fields of its own: a row of a list, a page of a popup. Callbacks may be bound to it.
// In a vector it moves when the vector grows, and its callbacks fall silent: size the vector first, or use a deque.
class Record : public Lives {};
