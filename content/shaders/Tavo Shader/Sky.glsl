// A panorama, which can fade into another one.
#pragma unlit
uniform sampler2D _Tex;
uniform sampler2D _SubTex1;
uniform float _Blend;     // how much of _SubTex1 is seen
uniform vec4 _Tint = vec4(1);
uniform float _Rotation;  // degrees

void Paint(inout Surface surface) {
    vec2 at = InSky(surface.place, _Rotation);
    surface.color = mix(texture(_Tex, at), texture(_SubTex1, at), _Blend) * _Tint;
}
