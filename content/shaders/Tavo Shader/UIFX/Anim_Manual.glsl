// A second picture moves over the first and covers it.
#pragma transparent
#pragma unlit
uniform sampler2D _SubTex1;
uniform float _BldPosX;  // its place, in widths and heights of the graphic
uniform float _BldPosY;
uniform float _BldRot;   // turned, in degrees
uniform float _BldScl = 1;
uniform float _BldSha = 1;  // contrast
uniform float _BldBrt = 1;
uniform float _FlowTm;      // a way that it has flowed
uniform float _MaskOp = 1;  // how much it covers

void Paint(inout Surface surface) {
    float turn = radians(_BldRot), c = cos(turn), s = sin(turn);
    vec2 at = surface.uv - 0.5 - vec2(_BldPosX + _FlowTm, _BldPosY);
    at = vec2(c * at.x + s * at.y, c * at.y - s * at.x) / max(_BldScl, 0.001) + 0.5;
    if (at != clamp(at, 0.0, 1.0)) return;
    vec4 over = texture(_SubTex1, at);
    float cover = pow(over.a, _BldSha) * _MaskOp;
    surface.color.rgb = mix(surface.color.rgb, over.rgb * _BldBrt * surface.color.a, cover);
}
