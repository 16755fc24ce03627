// A spectator, drawn like the faces on the cards: flat planes, lit from the upper right. He is given the colour of his
// shirt, and the rest of him follows from it. uv.x goes by metres: 0.5 is his middle, 2.5 that of his head; his arms are
// above 4.
#pragma twosided
#pragma lively
uniform float _VarCont2 = 1;  // how much light is left in the stands
uniform float _Cheer;         // the share of them that is on its feet
uniform vec4 _Ball;           // where it is, and whether one can still get it: who is near rises
uniform vec4 _Catchers;       // in that ball others sit in their places, who can be seen from near

#ifdef VERTEX_STAGE
// Everybody sways a little; who has risen jumps, each in his own time.
void Stir(inout Figure figure) {
    float own = fract(sin(dot(figure.home.xz, vec2(12.9898, 78.233))) * 43758.5);
    vec3 toBall = _Ball.xyz - figure.home;
    float reaches = _Ball.w * clamp(1.5 - dot(toBall, toBall) * (0.006 + 0.03 * own), 0, 1);
    float risen = max(smoothstep(own, own + 0.1, _Cheer * 1.1), reaches), beat = time * (6 + 3 * own) + own * 40;
    vec2 moved = vec2(0, (0.32 + 0.16 * abs(sin(beat))) * risen);
#if DETAIL >= 200
    moved.x = 0.02 * sin(time * (0.6 + own) + own * 40);
#endif
    moved.y += 0.55 * risen * step(4, figure.uv.x) * figure.uv.y;  // his arms
    figure.position.xy += moved * sign(figure.position.y);         // his seat stays where it is
    // From high above he would be a sheet of paper seen from its edge: he turns to us.
    vec2 toEye = (figure.toOwn * (eye.xyz - figure.home)).xz;
    float turn = clamp(toEye.x * inversesqrt(dot(toEye, toEye)), -0.95, 0.95) * smoothstep(25, 45, eye.y);
    figure.position.xz = vec2(figure.position.x * sqrt(1 - turn * turn), figure.position.z + figure.position.x * turn);
    if (distance(figure.home, _Catchers.xyz) < _Catchers.w) figure.position = vec3(0);
}
#else
// The house lights go up for a party.
float House() { return _VarCont2 + 1.9 * (1 - _VarCont2) * _Cheer; }

// In the evening it glitters with everybody's cameras: each place in the stands has its own moments.
float Flash(vec3 place) {
    float own = fract(sin(dot(floor(place / 0.7), vec3(12.9898, 78.233, 37.719))) * 43758.5);
    float moment = fract(sin(floor(time * 8 + own * 60) * 7.31 + own * 91.7) * 4375.5);
    return step(0.985, moment) * step(_VarCont2, 0.85) * step(0.25, _Cheer);
}

void Paint(inout Surface surface) {
    vec3 shirt = surface.color.rgb;
    float tone = fract(dot(floor(shirt * 255 + 0.5), vec3(0.37, 0.61, 0.83)));
    vec3 skin = mix(vec3(0.90, 0.71, 0.57), vec3(0.45, 0.30, 0.22), tone * tone);
    bool isHead = surface.uv.x > 1 && surface.uv.x < 4;
    float high = surface.uv.y;
#if DETAIL >= 200
    float side = fract(surface.uv.x) - 0.5, kind = fract(tone * 17);
    vec3 hair = mix(vec3(0.13, 0.10, 0.09), vec3(0.46, 0.31, 0.18), fract(tone * 5) * step(tone, 0.5));
    bool hasCap = kind < 0.5;
    float brow = 0.62 - (hasCap ? 0 : 0.25 * smoothstep(0.07, 0.1, abs(side)));
    vec3 face = skin * (side < -0.025 || (hasCap && high > brow - 0.1) ? 0.8 : 1);
    vec3 above = (hasCap ? shirt * 0.72 : hair) * (side < -0.02 ? 0.82 : 1.08);
    float sleeve = abs(abs(side) - 0.185 - 0.03 * high);  // where the arms lie along the body
    vec3 body = shirt * (side < -0.07 + 0.05 * high ? 0.8 : 1) * (0.78 + 0.24 * high);
    body *= high < 0.72 && sleeve < 0.012 ? 0.8 : 1;
    body = high > 0.86 + abs(side) * 1.6 ? skin * 0.78 : body;
    body = high < 0.3 ? mix(vec3(0.16, 0.2, 0.29), vec3(0.5, 0.45, 0.37), step(0.7, kind)) : body;  // his trousers
    if (surface.uv.x > 4) body = high > 0.45 ? skin : shirt * 0.85;
    surface.color.rgb = (isHead ? high > brow ? above : face : body) * House();
    if (isHead) surface.glow += Flash(surface.place) * vec3(1.4, 1.5, 1.7);
#else
    vec3 head = high > 0.62 ? shirt * 0.8 * tone : skin;  // a cap, or hair
    float side = abs(fract(surface.uv.x) - 0.5);
    vec3 body = high > 0.86 + side * 1.6 ? skin * 0.78 : shirt * (0.7 + 0.3 * high - (side > 0.17 ? 0.12 : 0));  // arms
    surface.color.rgb = (isHead ? head : body) * House();
#endif
}
#endif
