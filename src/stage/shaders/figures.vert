// A sign with four figures and an "m". Each is a square of its own, whose red tells which one it is. It turns to the
// camera, so that it reads once from everywhere.
VARYING vec2 uv;

void MAIN() {
    int place = int(COLOR.r * 4.0 + 0.5);
    float cell = place < 4 ? figures[place] : 10.0;
    uv = vec2((cell + UV0.x) / 12.0, UV0.y);
    vec3 post = (MODEL_MATRIX * vec4(0.0, VERTEX.y, 0.0, 1.0)).xyz;
    vec2 toEye = normalize(CAMERA_POSITION.xz - post.xz);
    POSITION = VIEWPROJECTION_MATRIX * vec4(post + vec3(toEye.y, 0.0, -toEye.x) * VERTEX.x, 1.0);
}
