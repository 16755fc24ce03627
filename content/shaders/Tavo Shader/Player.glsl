// All that a player wears, in one go. tools/players/layout.py says where things lie on the texture of a kit.
#pragma twosided
#pragma rounded
uniform sampler2D _MainTex;        // the kit
uniform sampler2D _SubTex1;        // his number
uniform sampler2D _SubTex2;        // his name
uniform sampler2D _VarTex1;        // his face
uniform vec4 _MainCol = vec4(1);   // the dye of one part: it goes into that part's corners
uniform vec4 _SubCol1 = vec4(1);   // of name and number
uniform float _Lids = 0;           // 1 when his eyes are closed
uniform float _Mood = 0;           // from -1, grim, to 1, glad

const vec2 head = vec2(640, 320) / 1024;
const float hem = 672.0 / 1024;

// How much of a word covers a place, in centimetres; its texture is four times as wide as high.
float Word(sampler2D word, vec2 at, vec2 middle, float size) {
    vec2 spot = (at - middle) / vec2(4 * size, -size);
    return texture(word, spot + 0.5).a * step(max(abs(spot.x), abs(spot.y)), 0.5);
}

// Where the painted face is looked up, so that lids, brows and the corners of the mouth move; in centimetres from between
// the eyes.
vec2 Mimic(vec2 at) {
    const float brow = 1.5, lashes = 1.2, thick = 0.45, mouth = -7.3;
    float aside = abs(at.x);
    if (aside > 7 || at.y > 5 || at.y < -10) return at;
    float onEye = smoothstep(1.3, 1.9, aside) * (1 - smoothstep(5.4, 6.2, aside));
    float down = 1.65 * _Lids * onEye, edge = lashes - down;
    if (at.y < brow && at.y > edge)
        at.y = brow - (brow - at.y) * (brow - lashes) / (brow - edge);
    else if (at.y <= edge && at.y > edge - thick)
        at.y += down;

    float onMouth = (1 - smoothstep(2.6, 4.2, aside)) * (1 - smoothstep(0.9, 2.2, abs(at.y - mouth)));
    at.y -= _Mood * 0.1 * aside * aside * onMouth;
    float onBrow = smoothstep(brow, 1.9, at.y) * (1 - smoothstep(3.2, 4.8, at.y)) * (1 - smoothstep(5.8, 7.0, aside));
    at.y -= (max(_Mood, 0) * 0.35 + min(_Mood, 0) * (0.75 - 0.2 * aside)) * onBrow;
    return at;
}

vec3 Head(vec2 uv) {
    const vec2 corner = vec2(-28.5, 11.5), size = vec2(57, -28.5);
    return texture(_VarTex1, (Mimic(corner + uv * size) - corner) / size).rgb;
}

void Paint(inout Surface surface) {
    vec2 uv = surface.uv;
    vec3 color = mix(texture(_MainTex, uv).rgb, Head(uv / head), step(uv.x, head.x) * step(uv.y, head.y));

    vec2 onJersey = vec2(fract(uv.x * 2) * 90 - 45, mix(161, 99, (uv.y - head.y) / (hem - head.y)));
    bool isBack = uv.x > 0.5;
    float letters = Word(_SubTex1, onJersey, isBack ? vec2(0, 127) : vec2(8.5, 123), isBack ? 28 : 9.5);
    letters += Word(_SubTex2, onJersey, vec2(0, 143), 7) * float(isBack);
    color = mix(color, _SubCol1.rgb, min(letters, 1));

    surface.shine = 2 - 2 * surface.color.a;  // a corner's alpha falls to a half with its gloss
    surface.color = vec4(color * surface.color.rgb / surface.color.a, 1);
}
