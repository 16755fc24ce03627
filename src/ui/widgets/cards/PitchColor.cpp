/*
 * Finds the colour under a key such as "pitch-3", else white.
 */
#include "ui/widgets/cards/PitchColor.h"

#include "runtime/base/Format.h"
#include "runtime/ui/Theme.h"

Color PitchColor(int pitchTID) { return Theme::FindColor(Format("pitch-{0}", pitchTID)).value_or(Color::White()); }
