// Where a particle is follows from its number and the time alone, so that a cloud costs the processor nothing and
// keeps to the scene's clock. The mesh is a stack of squares: x and y tell the corner, UV0.x the number.
VARYING vec4 paint;
VARYING vec2 uv;

vec3 dice(vec3 from) {
    vec3 p = fract(from * vec3(0.1031, 0.1030, 0.0973));
    p += dot(p, p.yxz + 33.33);
    return fract((p.xxy + p.yxx) * p.zyx);
}

void MAIN() {
    float number = UV0.x;
    vec2 corner = sign(VERTEX.xy);
    float lives = time / life + number / count;
    float age = fract(lives), seconds = age * life;
    vec3 first = dice(vec3(number, floor(lives), seed) * 7.3), second = dice(first * 917.0), third = dice(second * 653.0);

    vec3 start = velocity + spread * (2.0 * second - 1.0);
    vec3 own = place + area * (first - 0.5) + (start + 0.5 * pull * seconds) * seconds;
    vec4 point = MODEL_MATRIX * vec4(own, 1.0);
    if (everywhere) {  // it stays where it is, and its area is laid out again and again before the camera
        vec2 middle = CAMERA_POSITION.xz - vec2(VIEW_MATRIX[0].z, VIEW_MATRIX[2].z) * area.xz * 0.45;
        point.xz = middle + (fract((own.xz - middle) / area.xz + 0.5) - 0.5) * area.xz;
    }
    vec4 seen = VIEW_MATRIX * point;

    float width = mix(size, endSize, age) * (0.7 + 0.6 * third.x);
    float angle = turn < 0.0 ? third.y * 6.283 + seconds * (third.z - 0.5) * 4.0 : radians(turn);
    vec2 up = vec2(-sin(angle), cos(angle));
    float height = width;
    if (streak > 0.0) {
        vec3 way = normalize(mat3(VIEW_MATRIX) * (start + pull * seconds + vec3(0.0, 0.001, 0.0)));
        vec2 across = way.xy - seen.xy / seen.z * way.z;
        up = normalize(across);
        height = max(width, streak * length(across));
    }
    seen.xy += 0.5 * (vec2(up.y, -up.x) * corner.x * width + up * corner.y * height);

    float alpha = colour.a * min(age / 0.15, 1.0) * min((1.0 - age) / 0.4, 1.0);
    paint = vec4(colour.rgb, glows ? 0.35 : 1.0) * alpha;
    uv = corner * 0.5 + 0.5;
    bool isSeen = number < count && seen.z < -3.5;
    POSITION = isSeen ? PROJECTION_MATRIX * seen : vec4(2.0, 2.0, 2.0, 1.0);
}
