// The ground of a pack's stage: a circle of clay in mown grass, lit in the middle and lost in the dark around.
const vec3 clay = vec3(0.753, 0.498, 0.322), chalk = vec3(0.973, 0.945, 0.886), grass = vec3(0.184, 0.490, 0.310);
const vec3 night = vec3(0.031, 0.071, 0.106);
const float circle = 2.6;

void Paint(inout Surface surface) {
    float away = length(surface.place.xz), pixel = fwidth(away);
    float crumbs = fract(sin(dot(floor(surface.place.xz * 90), vec2(12.9898, 78.233))) * 43758.5) - 0.5;
    vec3 color = mix(clay, grass * (1 + 0.1 * sign(sin(away * 2))), smoothstep(-pixel, pixel, away - circle));
    color = mix(color, chalk, smoothstep(pixel, -pixel, abs(away - circle) - 0.04));
    color *= 1 + 0.12 * crumbs * smoothstep(0.02, 0.0, pixel);
    surface.color = vec4(mix(night, color, exp(-away * away / 28)), 1);
}
