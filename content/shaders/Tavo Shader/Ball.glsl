// The ball, its trail and its shadow: as bright in any light, so that it is never lost.
#pragma unlit

void Paint(inout Surface surface) { surface.color.rgb *= 0.92 + 0.08 * surface.normal.y; }
