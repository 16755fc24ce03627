// All that a player wears, in one go. tools/players/layout.py says where things lie on the texture of a kit.
#pragma twosided
#pragma rounded
uniform sampler2D _MainTex;        // the kit
uniform sampler2D _SubTex1;        // his number
uniform sampler2D _SubTex2;        // his name
uniform sampler2D _VarTex1;        // his face
uniform vec4 _MainCol = vec4(1);   // the dye of one part: it goes into that part's corners
uniform vec4 _SubCol1 = vec4(1);   // of name and number

const vec2 head = vec2(640, 320) / 1024;
const float hem = 672.0 / 1024;

// How much of a word covers a place, in centimetres; its texture is four times as wide as high.
float Word(sampler2D word, vec2 at, vec2 middle, float size) {
    vec2 spot = (at - middle) / vec2(4 * size, -size);
    return texture(word, spot + 0.5).a * step(max(abs(spot.x), abs(spot.y)), 0.5);
}

void Paint(inout Surface surface) {
    vec2 uv = surface.uv;
    vec3 color = mix(texture(_MainTex, uv), texture(_VarTex1, uv / head), step(uv.x, head.x) * step(uv.y, head.y)).rgb;

    vec2 onJersey = vec2(fract(uv.x * 2) * 90 - 45, mix(161, 99, (uv.y - head.y) / (hem - head.y)));
    bool isBack = uv.x > 0.5;
    float letters = Word(_SubTex1, onJersey, isBack ? vec2(0, 127) : vec2(8.5, 123), isBack ? 28 : 9.5);
    letters += Word(_SubTex2, onJersey, vec2(0, 143), 7) * float(isBack);
    color = mix(color, _SubCol1.rgb, min(letters, 1));

    surface.shine = 2 - 2 * surface.color.a;  // a corner's alpha falls to a half with its gloss
    surface.color = vec4(color * surface.color.rgb / surface.color.a, 1);
}
