VARYING vec4 paint;
VARYING vec2 uv;

void MAIN() {
    vec4 texel = texture(picture, uv);
    FRAGCOLOR = vec4(texel.rgb, 1.0) * texel.a * paint;
}
