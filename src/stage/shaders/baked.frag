// A colour with a picture over it, under baked light. Either picture is clear where there is none.
VARYING vec4 paint;
VARYING vec2 uv;

void MAIN() {
    vec4 mark = texture(picture, uv);
    vec4 baked = texture(lightmap, uv * lightmapArea.xy + lightmapArea.zw);
    vec3 lit = paint.rgb * mix(colour, mark.rgb, mark.a) * mix(vec3(1.0), baked.rgb, baked.a);
    FRAGCOLOR = vec4(mix(lit, haze, min(paint.a, 0.9)), 1.0);
}
