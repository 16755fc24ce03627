// A half turn of sky, from the horizon to 32 degrees above it, shown twice; it can fade into another one.
#pragma unlit
uniform sampler2D _Tex;
uniform sampler2D _SubTex1;
uniform float _Blend;     // how much of _SubTex1 is seen
uniform vec4 _Tint = vec4(1);
uniform float _Rotation;  // degrees

void Paint(inout Surface surface) {
    float turn = atan(surface.place.x, surface.place.z) / 3.14159 + _Rotation / 180 + 0.5;
    float height = asin(clamp(surface.place.y, 0.0, 1.0)) / 0.56;
    vec2 at = vec2(fract(turn), 1 - clamp(height, 0.002, 0.998));
    surface.color = mix(texture(_Tex, at), texture(_SubTex1, at), _Blend) * _Tint;
}
