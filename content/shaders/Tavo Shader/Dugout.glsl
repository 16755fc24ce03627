// The wall behind the bench, in the colours of who sits there.
uniform sampler2D _MainTex;

void Paint(inout Surface surface) { surface.color *= texture(_MainTex, surface.uv); }
