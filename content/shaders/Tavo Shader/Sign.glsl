// Letters on a wall.
#pragma transparent
uniform sampler2D _MainTex;

void Paint(inout Surface surface) { surface.color *= texture(_MainTex, surface.uv); }
