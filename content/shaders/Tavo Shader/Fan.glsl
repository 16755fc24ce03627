// A spectator. He is given the colour of his shirt; where uv.x is above 1 is his head, whose tone follows from it.
#pragma twosided
uniform float _VarCont2 = 1;  // how much light is left in the stands

void Paint(inout Surface surface) {
    float tone = fract(dot(floor(surface.color.rgb * 255 + 0.5), vec3(0.37, 0.61, 0.83)));
    vec3 skin = mix(vec3(0.90, 0.71, 0.57), vec3(0.45, 0.30, 0.22), tone * tone);
    vec3 head = surface.uv.y > 0.66 ? surface.color.rgb * 0.8 * tone : skin;  // a cap, or hair
    surface.color.rgb = (surface.uv.x > 1 ? head : surface.color.rgb * (0.7 + 0.3 * surface.uv.y)) * _VarCont2;
}
