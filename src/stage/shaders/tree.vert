// A tree is one picture that turns to the camera. Its normal tells how far a point lies beside the stem.
VARYING vec4 paint;  // with the share of the haze
VARYING vec2 uv;

void MAIN() {
    vec3 stem = (MODEL_MATRIX * vec4(VERTEX - NORMAL, 1.0)).xyz;
    vec2 toEye = normalize(CAMERA_POSITION.xz - stem.xz);
    POSITION = VIEWPROJECTION_MATRIX * vec4(stem + vec3(toEye.y, 0.0, -toEye.x) * NORMAL.z, 1.0);
    paint = vec4(light, veil + POSITION.w * hazeInAMetre);
    uv = UV0;
}
