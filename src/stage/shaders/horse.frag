VARYING vec3 paint;
VARYING vec3 shade;
VARYING vec3 shine;
VARYING vec3 uv;

void MAIN() {
    vec4 mark = texture(picture, uv.xy);
    FRAGCOLOR = vec4(mix(paint * shade, mark.rgb * (ink * shade + pictureGlow), mark.a * uv.z) + shine, 1.0);
}
