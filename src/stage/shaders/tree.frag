VARYING vec4 paint;
VARYING vec2 uv;

void MAIN() {
    vec4 texel = texture(picture, uv);
    if (texel.a < 0.4)
        discard;
    FRAGCOLOR = vec4(mix(paint.rgb * texel.rgb, haze, min(paint.a, 0.9)), 1.0);
}
