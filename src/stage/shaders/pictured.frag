VARYING vec4 paint;
VARYING vec2 uv;

void MAIN() {
    vec4 texel = texture(picture, uv);
    FRAGCOLOR = vec4(mix(paint.rgb * texel.rgb, haze * texel.a, min(paint.a, 0.9)), texel.a);
}
