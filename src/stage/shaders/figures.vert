// A sign with four figures and an "m". Each is a square of its own, whose red tells which one it is.
VARYING vec2 uv;

void MAIN() {
    int place = int(COLOR.r * 4.0 + 0.5);
    float cell = place < 4 ? figures[place] : 10.0;
    uv = vec2((cell + UV0.x) / 12.0, UV0.y);
    POSITION = MODELVIEWPROJECTION_MATRIX * vec4(VERTEX, 1.0);
}
