// Those in the best seats, right behind home plate. Each has a face, two arms and his own way to sit; they look after the
// ball. GuestMesh.h says what the joints of a vertex mean.
#pragma unlit
#pragma twosided
#pragma lively
uniform float _VarCont2 = 1;      // how much light is left in the stands
uniform vec4 _MainCol = vec4(1);  // the club's caps
uniform vec4 _SubCol1 = vec4(1);  // the seats
uniform float _Cheer;             // the share of them that is on its feet
uniform float _Tense;             // how much hangs on the next pitch
uniform vec4 _Ball;               // where it is, and whether one can still get it
uniform vec4 _Danger;             // the way from the plate on which one flies at them, in x and z, and how much they duck

#ifdef VERTEX_STAGE
const uint trunk = 0u, head = 1u, lip = 2u, arm = 3u, leg = 4u, seat = 5u, thing = 6u;
const uint shirt = 1u, skin = 2u, hair = 3u, cap = 4u, trousers = 5u, sleeve = 6u, trim = 7u, plastic = 8u;
const uint capped = 1u, longHaired = 2u, bearded = 3u, dazzled = 4u, striped = 5u;

// What a guest is like: four answers to one question, and always the same.
vec4 Habits(vec3 home) {
    return fract(sin(dot(home.xz, vec2(12.9898, 78.233))) * vec4(43758.5453, 22578.1459, 19642.3490, 8123.7713));
}

// A body like no neighbour's: how tall, how broad, how he is turned, and what he has in his hand.
vec4 Build(vec4 habits) { return fract(habits.wzyx * 23.7); }

// A cup, a tub of popcorn, a telephone, a glove, or nothing.
vec2 SizeOfThing(float what) {
    return what < 0.2    ? vec2(0.075, 0.11)
           : what < 0.29 ? vec2(0.15, 0.15)
           : what < 0.36 ? vec2(0.065, 0.12)
           : what < 0.46 ? vec2(0.16, 0.17)
                         : vec2(0);
}

vec3 ColorOfThing(float what) {
    return what < 0.2    ? vec3(0.93, 0.9, 0.84)
           : what < 0.29 ? vec3(0.85, 0.36, 0.27)
           : what < 0.36 ? vec3(0.13, 0.15, 0.19)
                         : vec3(0.5, 0.29, 0.16);
}

bool Wears(uint thing, vec4 habits) {
    bool isLong = habits.y < 0.36;
    return thing == 0u || (thing == capped && habits.z < 0.45) || (thing == longHaired && isLong) ||
           (thing == bearded && !isLong && habits.w < 0.3) || (thing == dazzled && fract(habits.y * 9) < 0.16) ||
           (thing == striped && fract(habits.z * 9) < 0.45);
}

vec3 Dye(uint dye, vec4 habits, vec3 own) {
    float tone = fract(habits.w * 5), age = fract(habits.z * 5);
    vec3 flesh = mix(vec3(0.93, 0.72, 0.58), vec3(0.42, 0.27, 0.19), tone * tone);
    bool isBald = habits.y > 0.36 && fract(habits.w * 11) < 0.1;
    vec3 locks = isBald                     ? flesh * 0.92
                 : age > 0.82               ? vec3(0.68, 0.67, 0.66)
                 : tone > 0.6 || age < 0.35 ? vec3(0.13, 0.1, 0.09)
                 : age < 0.7                ? vec3(0.33, 0.2, 0.12)
                                            : vec3(0.66, 0.46, 0.25);
    vec3 contrast = own.g > 0.55 ? own * vec3(0.36, 0.4, 0.5) : vec3(0.95, 0.92, 0.86);
    return dye == skin       ? flesh
           : dye == shirt    ? own
           : dye == hair     ? locks
           : dye == sleeve   ? (fract(habits.y * 5) < 0.4 ? own : flesh)
           : dye == cap      ? (fract(habits.x * 5) < 0.65 ? _MainCol.rgb : own * 0.75)
           : dye == trousers ? (tone < 0.7 ? vec3(0.2, 0.26, 0.37) : vec3(0.55, 0.49, 0.4))
           : dye == trim     ? contrast
           : dye == plastic  ? _SubCol1.rgb
                             : vec3(1);
}

// Turns by an angle with that sine. No head turns far enough for more than this.
vec2 Turned(vec2 point, float sine) {
    float cosine = 1 - 0.54 * sine * sine;
    return vec2(point.x * cosine - point.y * sine, point.x * sine + point.y * cosine);
}

// A limb of two bones of that length from joint to joint, bent towards `pole`: `at` is how far aside and how far along.
vec3 Limb(vec3 from, vec3 to, vec3 pole, float bone, vec2 at) {
    vec3 way = to - from;
    vec3 bend = (from + to) / 2 + pole * sqrt(max(bone * bone - dot(way, way) / 4, 0.0004));
    vec3 along = at.y < 0.5 ? bend - from : at.y > 1.5 ? to - bend : way;
    vec3 joint = at.y < 1.5 ? mix(from, bend, at.y) : to + (to - bend) * (at.y - 2);
    vec2 upright = along.xy + vec2(0, along.y < 0 ? -0.06 : 0.06);
    return joint + vec3(vec2(upright.y, -upright.x) * inversesqrt(dot(upright, upright)) * at.x, 0);
}

void Stir(inout Figure figure) {
    vec3 home = figure.home, at = figure.position;
    vec4 habits = Habits(home), build = Build(habits);
    uint part = figure.joint.x;
    float own = habits.x, habit = habits.y, side = figure.joint.w == 0u ? -1 : 1;
    float beat = sin(time * (6 + 3 * own) + own * 40), breath = sin(time * (0.5 + own) + own * 40);
    vec3 toBall = figure.toOwn * (_Ball.xyz - home - vec3(0, 0.7, 0));
    float far = length(toBall);

    // Behind the fence no net keeps it from them: who is near rises, and who could get it reaches for it.
    float flies = home.z > 0 ? _Ball.w : 0, reaches = flies * clamp(2.6 - 0.8 * far, 0, 1);
    float cheers = clamp((_Cheer * 1.1 - own) * 10, 0, 1);
    float risen = max(cheers, flies * clamp(1.5 - far * far * (0.006 + 0.03 * own), 0, 1));
    float stands = max(risen, step(build.z, 0.06));
    float ducks = min(_Danger.z * 2, 1) * clamp(2.8 - abs(home.x * _Danger.y - home.z * _Danger.x), 0, 1);
    float tense = _Tense * clamp(fract(own * 7) * 5 - 0.5, 0, 1) * (1 - risen);
    bool isClasping = habit > 0.62 && habit < 0.8;
    float up = stands * 0.36 + risen * 0.1 * abs(beat) - 0.1 * ducks;
    float slouch = 0.22 * fract(own * 19) - 0.1 + 0.02 * breath;
    float lean = mix(slouch + (isClasping ? 0.26 : 0.0), 0.42, tense) * (1 - stands) + 0.6 * ducks;
    bool isChild = build.x < 0.08;
    float tall = isChild ? 0.74 : 0.92 + 0.16 * build.x, broad = 0.88 + 0.34 * build.y * build.y;
    float turn = 0.7 * (build.w - 0.5);

    // His back bends from the hips, his head from the neck.
    const vec3 neck = vec3(0, 0.59, 0);
    bool isHead = part == head || part == lip;
    vec3 joint = part == arm   ? vec3(0.175 * side * broad, 0.465, 0)
                 : isHead      ? neck
                 : part == leg ? vec3(0.085 * side, 0.05, 0)
                               : at * vec3(broad, 1, broad);
    float aside = 0.02 * breath + 0.03 * beat * risen + 0.16 * (fract(own * 31) - 0.5);
    vec3 held = vec3(joint.x + aside * joint.y, Turned(joint.yz, -lean) + vec2(up, 0));

    if (part == lip) at.y -= 0.035 * max(risen, ducks) * step(at.y, 0.675);  // it opens
    vec3 face = at - neck;
    face.yz = Turned(face.yz, clamp(toBall.y / (far + 2), -0.3, 0.4) - 0.5 * ducks);
    // Some have a word with their neighbours while nothing happens.
    float chats = smoothstep(0.75, 0.9, sin(time * 0.2 + own * 80)) * (1 - max(_Tense, risen));
    float look = mix(toBall.x / far, own > 0.5 ? 0.8 : -0.8, chats) - turn;
    face.xz = Turned(face.xz, clamp(look, -0.8, 0.8) + 0.1 * breath);

    vec3 rest = habit < 0.45                  ? vec3(0.14 * side, 0.17, -0.3)
                : habit < 0.62                ? vec3(-0.1 * side, 0.27 + 0.03 * side, -0.2)
                : isClasping                  ? vec3(0.03 * side, 0.16, -0.4)
                : (habit > 0.9) == (side > 0) ? vec3(0.07 * side, 0.5, -0.2)
                                              : vec3(0.02 * side, 0.2, -0.26);
    float apart = 0.03 + 0.1 * abs(beat);
    float hope = fract(own * 13);
    vec3 hoping = hope < 0.3   ? vec3(apart * side, 0.36, -0.36)
                  : hope < 0.6 ? vec3(0.03 * side, 0.44, -0.38)
                  : hope < 0.8 ? vec3(0.13 * side, 0.14, -0.42)
                               : vec3(0.14 * side, 0.78, -0.22);
    vec3 cheering = fract(own * 5) < 0.65 ? vec3(0.28 * side + 0.06 * beat, 0.95, -0.06) : vec3(apart * side, 0.72, -0.3);
    vec3 catching = vec3(0.1 * side, 0.5, 0) + 0.52 * normalize(toBall / far + vec3(0, 0.3, 0));
    vec3 hand = mix(mix(mix(rest, hoping, tense), cheering, cheers), catching, reaches) + vec3(0, up, 0);
    hand = mix(hand, vec3(0.09 * side, 0.57, -0.5), ducks);
    vec3 foot = vec3(0.12 * side, -0.36, -0.42 + 0.3 * stands);
    bool isArm = part == arm;
    vec3 limb = Limb(held, isArm ? hand : foot, isArm ? vec3(0.16 * side, -0.97, 0.15) : vec3(0.1 * side, 0.9, -0.42),
                     isArm ? 0.27 : 0.4, at.xy);
    bool isThere = figure.dye.a > 0 && Wears(figure.joint.z, habits);
    float what = fract(habit * 37);
    vec3 body = part == trunk   ? held
                : isHead        ? held + face
                : part == thing ? hand + vec3(at.xy * SizeOfThing(what), -0.05)
                                : limb;
    body.xz = Turned(body.xz, turn);
    figure.position = part == seat ? at : isThere ? body * tall : vec3(0);

    vec3 dye = part == thing ? ColorOfThing(what) : Dye(figure.joint.y, habits, figure.dye.rgb);
    vec3 color = figure.color.rgb * dye;
    vec3 light = ambient.rgb + sunLight.rgb * (smoothstep(-0.02, 0.08, toSun.y) + 0.35 * smoothstep(0.8, 0.86, toSun.y));
    float hazy = max(distance(home, eye.xyz) - eye.w, 0);
    float house = _VarCont2 + 1.9 * (1 - _VarCont2) * _Cheer;  // the house lights go up for a party
    figure.color = vec4(mix(fog.rgb, color * light * house, exp(-fog.w * hazy)), 1);
    figure.dye = vec4(1);
}
#else
void Paint(inout Surface surface) {}
#endif
