// The ball field from above, in metres: home plate at 0, x to the right, z to centre field. Drawn by distances, so
// that chalk stays sharp below a batter's feet and fine from the last row. uv.x holds the metres left to the wall.
#pragma shiny
uniform float _LTBlend;  // how much of the lamplight falls on it

const vec3 grass = vec3(0.184, 0.490, 0.310), mown = vec3(0.220, 0.549, 0.349);
const vec3 innerGrass = vec3(0.227, 0.569, 0.376), innerMown = vec3(0.204, 0.525, 0.353);
const vec3 clay = vec3(0.753, 0.498, 0.322), homeClay = vec3(0.773, 0.522, 0.341), track = vec3(0.690, 0.447, 0.290);
const vec3 moundClay = vec3(0.796, 0.553, 0.373), chalk = vec3(0.973, 0.945, 0.886);

// The share of a pixel that lies inside, where distances are below 0.
float Inside(float distance) { return clamp(0.5 - distance / max(fwidth(distance), 1e-4), 0.0, 1.0); }

// The share that a line covers, that far to both sides of 0: thin ones grow faint, not jagged.
float Line(float distance, float reach) {
    float pixel = max(fwidth(distance), 1e-4);
    return clamp((min(distance + pixel / 2, reach) - max(distance - pixel / 2, -reach)) / pixel, 0.0, 1.0);
}

float Box(vec2 at, vec2 reach) { return max(abs(at.x) - reach.x, abs(at.y) - reach.y); }

// Every second stripe of a width, with edges as smooth as everything else.
float Stripes(float at, float width) {
    float pixel = fwidth(at / width);
    float wave = abs(fract(at / width / 2) * 2 - 1) * 2 - 1;
    return clamp(0.5 + wave / max(pixel * 4, 1e-4), 0.0, 1.0);
}

vec3 Ground(vec2 at, float toWall) {
    float side = abs(at.x);
    float behindLine = (side - at.y) * 0.7071;  // metres into foul ground
    float fromHome = length(at);
    vec3 color = mix(grass, mown, Stripes(fromHome - 46, 7.4) * Inside(max(behindLine, 46 - fromHome)));
    color = mix(color, track, Inside(toWall - 5));

    float infield = max(length(at - vec2(0, 18.44)) - 28.95, behindLine - 1.7);
    color = mix(color, clay, Inside(infield));
    float square = (side + abs(at.y - 19.4)) * 0.7071 - 12.2;
    float bases = min(length(vec2(side, at.y) - vec2(19.4, 19.4)), length(at - vec2(0, 38.8))) - 3.96;
    color = mix(color, mix(innerGrass, innerMown, Stripes(at.x - 5, 5)), Inside(max(square, -bases)));
    color = mix(color, homeClay, Inside(length(at - vec2(0, 0.3)) - 4.1));
    float toMound = length(at - vec2(0, 18.8));
    return mix(mix(color, track, Inside(toMound - 3)), moundClay, Inside(toMound - 2.3));
}

float Chalk(vec2 at, float toWall) {
    float side = abs(at.x);
    float foul = Line((side - at.y) * 0.7071, 0.06) * Inside(1.3 - at.y) * Inside(-toWall);
    float batter = Line(Box(vec2(side - 0.98, at.y - 0.19), vec2(0.57, 0.87)), 0.04);
    return max(foul, batter);
}

void Paint(inout Surface surface) {
    vec2 at = surface.place.xz;
    vec3 color = Ground(at, surface.uv.x);
    surface.shine = color.r > color.g ? 1 : 0.4;  // puddles stand on clay
    surface.color = vec4(mix(color, chalk, Chalk(at, surface.uv.x)), 1);
}
