// The big screen: as bright by night as by day.
#pragma unlit
uniform sampler2D _MainTex;

void Paint(inout Surface surface) { surface.color = vec4(texture(_MainTex, surface.uv).rgb * 0.94, 1); }
