// The ball field from above, in metres: home plate at 0, x to the right, z to centre field. Drawn by distances, so
// that chalk stays sharp below a batter's feet and fine from the last row. uv.x holds the metres left to the wall.
#pragma shiny
uniform float _LTBlend;  // how much of the lamplight falls on it

uniform vec4 _Grass = vec4(0.184, 0.490, 0.310, 1);
uniform vec4 _Clay = vec4(0.753, 0.498, 0.322, 1);
uniform vec4 _Mowing = vec4(0, 0, 1, 0);  // stripes a metre: across, ahead, away from home; and 1 for a cross cut
uniform sampler2D _Grain;                 // around a half: blades in red, crumbs in green

const vec3 chalk = vec3(0.973, 0.945, 0.886);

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

// Blades that lean away are pale and warm, those that lean here dark and cool.
vec3 Mown(vec3 grass, float cut) {
#if DETAIL >= 200
    return grass * mix(vec3(0.88, 0.97, 1.0), vec3(1.3, 1.18, 1.02), cut);
#else
    return grass * (1 + 0.14 * cut);
#endif
}

// Each distance is used where it is known: a processor that has to draw this keeps few of them at hand.
vec3 Ground(vec2 at, float toWall) {
    float side = abs(at.x);
    float behindLine = (side - at.y) * 0.7071;  // metres into foul ground
    float fromHome = length(at);
    vec3 grass = _Grass.rgb, clay = _Clay.rgb, track = clay * 0.91;
    float cut = Stripes(dot(_Mowing.xyz, vec3(at, fromHome)), 1);
#if DETAIL >= 200
    cut = mix(cut, (cut + Stripes(dot(_Mowing.yx, vec2(-at.x, at.y)), 1)) / 2, _Mowing.w);
    vec3 color = Mown(grass, mix(0.35, cut, 0.4 + 0.6 * Inside(behindLine)));
#else
    vec3 color = Mown(grass, cut * Inside(behindLine));
#endif
    color = mix(color, track, Inside(toWall - 5));

    float infield = max(length(at - vec2(0, 18.44)) - 28.95, behindLine - 1.7);
    color = mix(color, clay, Inside(infield));
    float square = (side + abs(at.y - 19.3)) * 0.7071 - 12.2;
    float bases = min(length(vec2(side, at.y) - vec2(19.1, 19.4)), length(at - vec2(0, 38.5))) - 3.96;
    float lawn = max(square, -bases);
    color = mix(color, Mown(grass, cut) * 1.04, Inside(lawn));
    float fromPlate = length(at - vec2(0, 0.3)) - 4.1;
    color = mix(color, clay * 1.035, Inside(fromPlate));
    float toMound = length(at - vec2(0, 18.8));
    color = mix(mix(color, track, Inside(toMound - 3)), clay * 1.08, Inside(toMound - 2.3));
#if DETAIL >= 200
    // The turf ends in a lip: it throws some shade on the clay, and is pale where no mower gets.
    float toTurf = max(min(max(-infield, 5 - toWall), lawn), max(-fromPlate, 3 - toMound));
    color *= toTurf > 0 ? 1 - 0.22 * exp(-toTurf * 6) : 1 + 0.12 * exp(toTurf * 9);
#endif
    return color;
}

float Chalk(vec2 at, float toWall) {
    float side = abs(at.x);
    float foul = Line((side - at.y) * 0.7071, 0.06) * Inside(1.3 - at.y) * Inside(-toWall);
    float batter = Line(Box(vec2(side - 0.98, at.y - 0.19), vec2(0.57, 0.87)), 0.04);
#if DETAIL >= 200
    vec2 beside = vec2(side - at.y, side + at.y) * 0.7071;  // from the foul line, and along it
    float coach = Box(beside - vec2(4.4, 24.6), vec2(1.3, 3));
    float onDeck = length(vec2(side, at.y) - vec2(11, -5)) - 0.76;
    batter = max(batter, Line(min(coach, onDeck), 0.04));
#endif
    return max(foul, batter);
}

void Paint(inout Surface surface) {
    vec2 at = surface.place.xz;
    vec3 color = Ground(at, surface.uv.x);
    bool isClay = color.r > color.g;
    surface.shine = isClay ? 1 : 0.4;  // puddles stand on clay
#if DETAIL >= 200
    vec2 grain = texture(_Grain, at / 9).rg, close = texture(_Grain, at.yx / 1.3).rg;
    float patches = texture(_Grain, at / 71).r - 0.5;
    float fromHome = length(at), fromRubber = length(at - vec2(0, 18));
    if (isClay) {
        // Raked in rings, and trodden dark where batters, catcher and pitcher stand.
        vec2 fromBatter = vec2(abs(at.x) - 0.95, at.y), fromCatcher = at + vec2(0, 1.9);
        float trodden = exp(-2.2 * dot(fromBatter, fromBatter)) + 0.7 * exp(-1.3 * dot(fromCatcher, fromCatcher)) +
                        0.8 * exp(-2 * fromRubber * fromRubber);
        float rake = sin(fromHome * 42 + patches * 30) * clamp(1 - fwidth(fromHome) * 25, 0.0, 1.0);
        color *= (0.7 + 0.6 * grain.g) * (0.82 + 0.36 * close.g) * (1 + 0.5 * patches + 0.025 * rake);
        color *= 1 - (0.16 + 0.5 * (close.g - 0.5)) * min(trodden, 1.0);
    } else {
        color *= (0.74 + 0.52 * grain.r) * (0.8 + 0.4 * close.r) * (1 + 0.5 * patches);
        color.r *= 1 + 0.6 * patches;
    }
    float dusty = smoothstep(0.25, 0.5, close.g + 0.4 * patches + 0.1);
#else
    const float dusty = 1;
#endif
    surface.color = vec4(mix(color, chalk, Chalk(at, surface.uv.x) * dusty), 1);
}
