// A net of thin cords, one for each unit of uv. From afar they melt into a veil.
#pragma transparent
#pragma twosided

void Paint(inout Surface surface) {
    vec2 fromCord = 0.5 - abs(fract(surface.uv) - 0.5), pixel = fwidth(surface.uv);
    vec2 cords = clamp((0.03 + pixel / 2 - fromCord) / pixel, 0.0, 1.0) * min(0.06 / pixel, 1.0);
    surface.color *= mix(max(cords.x, cords.y), 0.12, smoothstep(0.1, 0.4, max(pixel.x, pixel.y)));
}
