// The players in a dugout. The picture is a strip of their club's colours, and each piece of them points at one.
uniform sampler2D _MainTex;

void Paint(inout Surface surface) { surface.color *= texture(_MainTex, surface.uv); }
