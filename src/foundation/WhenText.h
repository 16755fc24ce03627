#pragma once
#include <string>

#include "runtime/base/Dates.h"

// A moment of the past (UTC) as one says it: "today at 14:30", "yesterday at 09:05", "2026-05-12".
std::string WhenText(DateTime moment);
