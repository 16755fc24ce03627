// Cloth in the wind, held at its left edge.
#pragma twosided
uniform sampler2D _MainTex;

void Paint(inout Surface surface) {
    float wave = surface.uv.x * 9 + surface.uv.y * 2 - time * 5 + surface.place.x;
    vec2 at = vec2(surface.uv.x, (surface.uv.y - 0.5) * 1.16 + 0.5 + sin(wave) * 0.08 * surface.uv.x);
    if (abs(at.y - 0.5) > 0.5) discard;
    vec3 cloth = mix(texture(_MainTex, at).rgb, vec3(1), 0.12);  // it lets light through: a dark one is seen at night too
    surface.color.rgb *= cloth * (0.93 + 0.12 * cos(wave));
}
