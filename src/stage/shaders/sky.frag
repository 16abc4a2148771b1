// The picture's lower edge is the horizon, which may shine.
VARYING vec4 paint;  // with the share of the haze
VARYING vec2 uv;

void MAIN() {
    vec3 sky = mix(paint.rgb * texture(picture, uv).rgb, haze, min(paint.a, 0.9));
    float low = 1.0 - uv.y;
    float shine = horizon * smoothstep(0.4, 0.97, low);
    vec3 light = mix(glow, vec3(1.0), 0.7 * low * low * low * low * low * low * low * low);
    FRAGCOLOR = vec4(mix(sky, light, shine), 1.0);
}
