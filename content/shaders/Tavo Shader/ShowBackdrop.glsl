// The night around the stage of a pack: haze in a club's colour, banks of lamps, and their beams.
#pragma unlit
#pragma twosided
uniform vec4 _MainCol = vec4(0.2, 0.3, 0.5, 1);

const vec3 night = vec3(0.031, 0.071, 0.106), lamp = vec3(1, 0.93, 0.78);
const float banks = 10, bankHeight = 0.2;

void Paint(inout Surface surface) {
    vec3 way = normalize(surface.place);
    float between = 6.2832 / banks;
    vec2 at = vec2((fract(atan(way.x, way.z) / between) - 0.5) * between, way.y - bankHeight);  // from the next bank

    vec3 color = night + _MainCol.rgb * 0.85 * exp(-6 * abs(way.y - 0.05)) * smoothstep(-0.01, 0.06, way.y);
    float below = max(-at.y, 0.0);
    color += lamp * 0.16 * smoothstep(0.05 + 0.5 * below, 0.02, abs(at.x)) * smoothstep(0.0, 0.02, below) *
             smoothstep(bankHeight, 0.0, below);
    color += lamp * 0.5 * exp(-16 * length(at));
    float bulb = smoothstep(0.42, 0.25, length(fract(at / 0.017) - 0.5));
    surface.color = vec4(color + lamp * bulb * step(abs(at.x), 0.051) * step(abs(at.y), 0.017), 1);
}
