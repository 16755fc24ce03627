// A ball on its way to the batter: he reads the pitch by its red seams. Fast ones blur into a stripe, which leans the way
// that the pitch breaks, or into a dot where it spins like a bullet.
#pragma unlit
uniform vec4 _Turned = vec4(0, 0, 0, 1);  // back to where its seams stand still
uniform vec4 _Spin = vec4(1, 0, 0, 0);    // the axis, and how far the seams blur

void Paint(inout Surface surface) {
    vec3 way = surface.normal;
    way += 2 * cross(_Turned.xyz, cross(_Turned.xyz, way) + _Turned.w * way);
    float fromSeam = abs(way.z - 1.9 * (way.x * way.x - way.y * way.y));
    float seam = 1 - smoothstep(0.16, 0.38, fromSeam);

    float toPole = abs(dot(surface.normal, _Spin.xyz)), bullet = _Spin.z * _Spin.z;
    float blurred = mix(1 - smoothstep(0.08, 0.42, toPole), smoothstep(0.74, 0.94, toPole), step(0.5, bullet));
    surface.color.rgb *= mix(vec3(0.92 + 0.08 * surface.normal.y), vec3(0.82, 0.14, 0.1), mix(seam, blurred, _Spin.w));
}
