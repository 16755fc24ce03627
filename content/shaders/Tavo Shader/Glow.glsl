// The halo of a lamp, on a square.
#pragma transparent
#pragma unlit
uniform vec4 _MainCol = vec4(1, 0.86, 0.6, 0.75);
uniform float _VarCont2 = 1;  // how brightly

void Paint(inout Surface surface) {
    float near = clamp(1 - length(surface.uv * 2 - 1), 0.0, 1.0);
    float share = near * near * (0.3 + 0.7 * near) * _VarCont2;
    surface.color = vec4(_MainCol.rgb * _MainCol.a * share, 0) * surface.color.a;
}
