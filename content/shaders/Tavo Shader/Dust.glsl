// A puff of dust on a card: thick in its middle, torn at its edge. uv.x counts on from one card to the next, so that no
// two are alike.
#pragma transparent

void Paint(inout Surface surface) {
    vec2 from = vec2(fract(surface.uv.x), surface.uv.y) * 2 - 1;
    float seed = floor(surface.uv.x) * 2.4, turn = atan(from.y, from.x);
    float torn = 0.14 * sin(turn * 3 + seed) + 0.1 * sin(turn * 5 - seed * 2) + 0.06 * sin(turn * 9 + seed * 3);
    float share = smoothstep(0.95 + torn, 0.1, length(from));
    surface.color *= share * share;
    surface.normal = vec3(0, 1, 0);
}
