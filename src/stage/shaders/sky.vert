// The sky through a lens of its own. It grows or shrinks about the horizon ahead, and so still meets the ground.
VARYING vec4 paint;  // with the share of the haze
VARYING vec2 uv;

void MAIN() {
    POSITION = MODELVIEWPROJECTION_MATRIX * vec4(VERTEX, 1.0);
    vec4 ahead = VIEWPROJECTION_MATRIX * vec4(CAMERA_DIRECTION.x, 0.0, CAMERA_DIRECTION.z, 0.0);
    if (abs(ahead.w) > 0.001)  // whoever looks straight down has no horizon
        POSITION.xy = mix(ahead.xy / ahead.w * POSITION.w, POSITION.xy, zoom);
    paint = vec4(COLOR.rgb * mix(vec3(1.0), light, COLOR.a), veil);
    uv = UV0;
}
