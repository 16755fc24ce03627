// Shines by itself; above 1 it blooms.
#pragma unlit
uniform float _VarCont2 = 1;       // how brightly
uniform float _SubCont1;           // how much the two colours count, from below to above
uniform vec4 _VarCol1 = vec4(1);
uniform vec4 _VarCol2 = vec4(1);

void Paint(inout Surface surface) {
    vec3 own = mix(_VarCol2.rgb, _VarCol1.rgb, surface.uv.y);
    surface.color.rgb = mix(surface.color.rgb, own, _SubCont1) * _VarCont2;
}
