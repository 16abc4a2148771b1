// A horse, its rider or a piece of armour, lit at its points. The alpha of a point's colour names its part:
// 0 takes the picture, 1 and 2 don't, 3 and 4 glow. A part whose paint has no alpha is left out.
VARYING vec3 paint;
VARYING vec3 shade;
VARYING vec3 shine;
VARYING vec3 uv;  // and whether the picture counts

const vec3 Sun = vec3(0.48, 0.74, 0.47);

void MAIN() {
    mat4 bone = BONE_TRANSFORMS[JOINTS.x] * WEIGHTS.x + BONE_TRANSFORMS[JOINTS.y] * WEIGHTS.y
              + BONE_TRANSFORMS[JOINTS.z] * (1.0 - WEIGHTS.x - WEIGHTS.y);
    vec4 place = toScene * (bone * vec4(VERTEX, 1.0));
    vec3 normal = normalize(mat3(toScene) * (mat3(bone) * NORMAL));
    vec3 toEye = normalize(CAMERA_POSITION - place.xyz);

    float part = COLOR.a * parts;
    vec4 own = part < 0.5 ? paint0 : part < 1.5 ? paint1 : part < 2.5 ? vec4(1.0) : part < 3.5 ? paint3 : paint4;
    float facing = abs(dot(normal, toEye));
    vec3 light = ambient * (0.62 + 0.2 * normal.y + 0.36 * facing) + sun * max(dot(normal, Sun), 0.0);
    float highlight = max(dot(normal, normalize(Sun + toEye)), 0.0);
    highlight *= highlight, highlight *= highlight, highlight *= highlight, highlight *= highlight;
    float rim = (1.0 - facing) * (1.0 - facing) * max(normal.y + 0.3, 0.0);
    float sheen = gloss * COLOR.r * min(6.0 * (own.r + own.g + own.b) - 0.2, 1.0);  // none on a silhouette

    // Hair shines in its own colour; white light on a strong one would look like plastic.
    vec3 hue = own.rgb / max(max(own.r, own.g), max(own.b, 0.01));

    paint = own.rgb;
    shade = part > 2.5 ? vec3(1.0) : sqrt(COLOR.rgb) * light;
    shine = glow + (sun * highlight + ambient * rim * 0.7) * mix(vec3(1.0), hue, 0.8) * max(sheen, 0.0);
    // Darker than the sky behind it, or the outline would melt away.
    float edge = smoothstep(0.25, 0.9, normal.y) + pow(1.0 - facing, 3.0) * step(0.0, normal.y);
    shine += 0.8 * backlight * min(edge, 1.0) * step(part, 1.5);
    uv = vec3(pictureArea.xy + UV0 * pictureArea.zw, step(part, 0.5));
    POSITION = VIEWPROJECTION_MATRIX * place * own.a;
}
