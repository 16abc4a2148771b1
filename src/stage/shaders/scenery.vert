// Scenery has its shading painted into its colours. Their alpha tells how much of the light it needs: lamps need none.
VARYING vec4 paint;  // with the share of the haze
VARYING vec2 uv;

void MAIN() {
    POSITION = MODELVIEWPROJECTION_MATRIX * vec4(VERTEX, 1.0);
    paint = vec4(COLOR.rgb * mix(vec3(1.0), light, COLOR.a), veil + POSITION.w * hazeInAMetre);
    uv = UV0;
}
