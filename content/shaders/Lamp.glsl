// Shines by itself; above 1 it blooms.
#pragma unlit
uniform float _Emission = 1;

void Paint(inout Surface surface) { surface.color.rgb *= _Emission; }
