// From one picture to another.
#pragma transparent
#pragma unlit
uniform sampler2D _MainTex;
uniform vec4 _MainTexArea = vec4(1, 1, 0, 0);
uniform sampler2D _SubTex;
uniform vec4 _SubTexArea = vec4(1, 1, 0, 0);
uniform float _VarCont1;

void Paint(inout Surface surface) {
    vec4 from = texture(_MainTex, surface.uv * _MainTexArea.xy + _MainTexArea.zw);
    vec4 to = texture(_SubTex, surface.uv * _SubTexArea.xy + _SubTexArea.zw);
    surface.color *= mix(from, to, _VarCont1);
}
