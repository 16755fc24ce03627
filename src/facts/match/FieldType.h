#pragma once
#include "runtime/base/Enum.h"

// A side of a match. Max is neither: nobody leads.
ENUM(FieldType, Away, Home, Max)
