#pragma once
#include "runtime/object/Action.h"
#include "runtime/object/Routine.h"

namespace CachingModule {
// Closes all packages, then checks and opens the listed ones that are on this machine, a few at a time. One that fails
// is thrown away and stands among the downloads again; so are old versions thrown away.
Routine CachingAsset(Action<> onFinish);
}  // namespace CachingModule
