// A ball on its way to the batter: he reads the pitch by its red seams.
#pragma unlit
uniform vec4 _Turned = vec4(0, 0, 0, 1);  // back to where its seams stand still

void Paint(inout Surface surface) {
    vec3 way = surface.normal;
    way += 2 * cross(_Turned.xyz, cross(_Turned.xyz, way) + _Turned.w * way);
    float fromSeam = abs(way.z - 1.9 * (way.x * way.x - way.y * way.y));
    surface.color.rgb *= mix(vec3(0.82, 0.14, 0.1), vec3(0.92 + 0.08 * surface.normal.y), smoothstep(0.16, 0.38, fromSeam));
}
