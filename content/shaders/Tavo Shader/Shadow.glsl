// A shadow that is a mesh of its own: white leaves no trace, black covers what is below.
#pragma transparent
#pragma unlit
uniform vec4 _MainCol = vec4(1);

void Paint(inout Surface surface) {
    float light = max(_MainCol.r, max(_MainCol.g, _MainCol.b));
    surface.color = vec4(0, 0, 0, 1 - light);
}
