VARYING vec3 paint;
VARYING vec3 shade;
VARYING vec3 shine;
VARYING vec3 uv;

void MAIN() {
    vec4 mark = texture(picture, uv.xy);
    FRAGCOLOR = vec4(mix(paint, mark.rgb * ink, mark.a * uv.z) * shade + shine, 1.0);
}
