#!/bin/sh
# Names this build by three numbers, the last of which is the count of commits: two builds that differ must not play
# each other. Writes the file only when that has changed, and nothing else is compiled then.
set -eu
count=$(git -C "$(dirname "$0")" rev-list --count HEAD 2>/dev/null || echo 0)
text="#include \"runtime/device/Device.h\"
const char* Device::AppVersion() { return \"1.0.$count\"; }"
[ "$(cat "$1" 2>/dev/null)" = "$text" ] || echo "$text" >"$1"
