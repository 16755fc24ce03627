// A sign or a name that floats on the field.
#pragma transparent
#pragma unlit
uniform sampler2D _MainTex;
uniform vec4 _MainTexArea = vec4(1, 1, 0, 0);

void Paint(inout Surface surface) { surface.color *= texture(_MainTex, surface.uv * _MainTexArea.xy + _MainTexArea.zw); }
