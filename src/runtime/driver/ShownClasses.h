#pragma once

// REXBALL_SHOWN=out/shown.txt: adds the component classes of all that walks have on the screen to that file, each after
// its scene. Other games add theirs too. tools/unseen asks for it.
namespace ShownClasses {
void Note();  // in each frame of a walk
}
