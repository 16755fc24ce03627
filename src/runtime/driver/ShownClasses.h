#pragma once

// REXBALL_SHOWN=out/shown.txt: adds the component classes of all that players' walks have on the screen to that file,
// where other games add theirs too. tools/unseen asks for it.
namespace ShownClasses {
void Note();  // in each frame of a walk
}
