#extension GL_ARB_texture_gather : enable
uniform sampler2D uShadow;
uniform mat4 uShadowView;
uniform float uShadowTexel;

// Shadow tests of four neighboring texels, 1 when lit: lower left, lower right, upper left, upper right.
vec4 lit(vec2 corner, float depth)
{
#ifdef GL_ARB_texture_gather
    vec4 depths = textureGather(uShadow, corner * uShadowTexel).wzxy;
#else
    vec2 coord = (corner - 0.5) * uShadowTexel;
    vec2 next = vec2(uShadowTexel, 0.0);
    vec4 depths = vec4(
        texture(uShadow, coord).r,
        texture(uShadow, coord + next.xy).r,
        texture(uShadow, coord + next.yx).r,
        texture(uShadow, coord + next.xx).r);
#endif
    return step(depth, depths);
}

// Shadow factor with 3x3 percentage-closer filtering: 1 in the sun, 0 in full shadow.
float sunlight(vec3 position, vec3 normal)
{
    // A coarser map needs a larger normal offset to avoid shadow acne.
    float offset = max(0.05, uShadowTexel * 100.0);
    vec3 coord = (uShadowView * vec4(position + normal * offset, 1.0)).xyz * 0.5 + 0.5;
    vec2 edge = abs(coord.xy * 2.0 - 1.0);
    float inside = max(edge.x, edge.y);
    if (uShadowTexel == 0.0 || inside >= 1.0 || coord.z >= 1.0)
        return 1.0;
    float depth = coord.z - 0.0006;
    vec2 texel = coord.xy / uShadowTexel - 0.5;
    vec2 corner = floor(texel);
    vec2 fraction = texel - corner;
    vec4 a = lit(corner, depth), b = lit(corner + vec2(2.0, 0.0), depth);
    vec4 c = lit(corner + vec2(0.0, 2.0), depth), d = lit(corner + vec2(2.0, 2.0), depth);
    vec4 left = vec4(a.xz, c.xz) * (1.0 - fraction.x) + vec4(a.yw, c.yw);
    vec4 right = vec4(b.xz, d.xz) + vec4(b.yw, d.yw) * fraction.x;
    float sum = dot(left + right, vec4(1.0 - fraction.y, 1.0, 1.0, fraction.y)) / 9.0;
    return mix(sum, 1.0, smoothstep(0.9, 1.0, inside));
}
