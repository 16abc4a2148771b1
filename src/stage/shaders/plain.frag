VARYING vec4 paint;
VARYING vec2 uv;

void MAIN() {
    FRAGCOLOR = vec4(mix(paint.rgb, haze, min(paint.a, 0.9)), 1.0);
}
