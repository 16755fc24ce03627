// A second picture lies over the first as light: a sheen that runs across a card.
#pragma transparent
#pragma unlit
uniform sampler2D _SubTex1;
uniform float _SubCont1;      // its place, in widths and heights of the graphic
uniform float _SubCont2;
uniform float _SubCont3 = 1;  // its size
uniform float _SubCont4 = 1;
uniform float _SubCont5;      // turned, in degrees
uniform float _VarCont1 = 1;  // contrast
uniform float _VarCont2 = 1;  // brightness
uniform float _VarCont8;      // a way that it has flowed
uniform vec4 _SubCol1 = vec4(1);
uniform vec4 _VarCol1 = vec4(1);  // where it grows faint

void Paint(inout Surface surface) {
    float turn = radians(_SubCont5), c = cos(turn), s = sin(turn);
    vec2 at = surface.uv - 0.5 - vec2(_SubCont1 + _VarCont8, _SubCont2);
    at = vec2(c * at.x + s * at.y, c * at.y - s * at.x) / max(vec2(_SubCont3, _SubCont4), 0.001) + 0.5;
    if (at != clamp(at, 0.0, 1.0)) return;
    vec4 over = texture(_SubTex1, at);
    float strength = pow(over.a, _VarCont1);
    vec4 tint = mix(_VarCol1, _SubCol1, strength);
    surface.color.rgb += over.rgb * tint.rgb * (tint.a * strength * _VarCont2 * surface.color.a);
}
