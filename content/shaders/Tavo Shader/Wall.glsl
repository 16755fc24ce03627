// The padded wall. uv.x counts its pads; each bulges a little between its seams.
void Paint(inout Surface surface) {
    float fromSeam = 0.5 - abs(fract(surface.uv.x) - 0.5), pixel = fwidth(surface.uv.x);
    float seam = clamp((0.02 + pixel - fromSeam) / (pixel + 0.01), 0.0, 1.0) * 0.02 / (0.02 + pixel);
    surface.color.rgb *= (0.86 + 0.07 * surface.place.y + 0.08 * sqrt(fromSeam)) * (1 - 0.45 * seam);
}
