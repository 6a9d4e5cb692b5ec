#extension GL_ARB_texture_gather : enable
// Light, shadow and fog, shared by everything that stands in the scene. Colours come in gamma 2 and leave in it.
uniform sampler2D uShadow;
uniform mat4 uShadowView;
uniform float uShadowTexel;
uniform vec3 uToSun;
uniform vec3 uSun;
uniform vec3 uSky;
uniform vec3 uEquator;
uniform vec3 uGround;
uniform vec3 uShade;
uniform vec3 uEye;
uniform vec3 uFog;
uniform vec4 uFogRange; // mode, density, start, end

// How many of four neighbouring points lie in the sun: lower left, lower right, upper left, upper right.
vec4 lit(vec2 corner, float depth)
{
#ifdef GL_ARB_texture_gather
    vec4 found = textureGather(uShadow, corner * uShadowTexel).wzxy;
#else
    vec2 at = (corner - 0.5) * uShadowTexel;
    vec2 next = vec2(uShadowTexel, 0.0);
    vec4 found = vec4(
        texture(uShadow, at).r,
        texture(uShadow, at + next.xy).r,
        texture(uShadow, at + next.yx).r,
        texture(uShadow, at + next.xx).r);
#endif
    return step(depth, found);
}

// 1 in the sun, 0 in full shadow: three by three points, blended.
float sunlight(vec3 place, vec3 normal)
{
    // A coarser map needs a larger offset, or surfaces shadow themselves in stripes.
    float offset = max(0.05, uShadowTexel * 100.0);
    vec3 at = (uShadowView * vec4(place + normal * offset, 1.0)).xyz * 0.5 + 0.5;
    vec2 edge = abs(at.xy * 2.0 - 1.0);
    float inside = max(edge.x, edge.y);
    if (uShadowTexel == 0.0 || inside >= 1.0 || at.z >= 1.0)
        return 1.0;
    float depth = at.z - 0.0006;
    vec2 texel = at.xy / uShadowTexel - 0.5;
    vec2 corner = floor(texel);
    vec2 part = texel - corner;
    vec4 a = lit(corner, depth), b = lit(corner + vec2(2.0, 0.0), depth);
    vec4 c = lit(corner + vec2(0.0, 2.0), depth), d = lit(corner + vec2(2.0, 2.0), depth);
    vec4 left = vec4(a.xz, c.xz) * (1.0 - part.x) + vec4(a.yw, c.yw);
    vec4 right = vec4(b.xz, d.xz) + vec4(b.yw, d.yw) * part.x;
    float sum = dot(left + right, vec4(1.0 - part.y, 1.0, 1.0, part.y)) / 9.0;
    return mix(sum, 1.0, smoothstep(0.9, 1.0, inside));
}

vec3 ambient(float up)
{
    return up < 0.0 ? mix(uEquator, uGround, -up) : mix(uEquator, uSky, up);
}

float fog(float distance)
{
    if (uFogRange.x < 0.0)
        return 0.0;
    if (uFogRange.x == 0.0)
        return clamp((distance - uFogRange.z) / max(uFogRange.w - uFogRange.z, 0.001), 0.0, 1.0);
    float depth = distance * uFogRange.y;
    return 1.0 - exp(uFogRange.x == 1.0 ? -depth : -depth * depth);
}

vec3 shaded(vec3 place, vec3 color, vec3 emission, float glow)
{
    vec3 normal = normalize(cross(dFdy(place), dFdx(place)));
    vec3 toEye = normalize(uEye - place);
    vec3 own = color * color;
    bool floorLike = normal.y > 0.9;
    if (floorLike && place.y < 0.02)
    {
        vec2 tile = floor(place.xz * 0.5);
        own *= 1.0 + 0.07 * (mod(tile.x + tile.y, 2.0) - 0.5);
    }
    float facing = max(dot(normal, uToSun), 0.0);
    float sun = facing > 0.0 ? sunlight(place, normal) : 0.0;
    // What stands on the ground is darker near it.
    float open = floorLike ? 1.0 : mix(0.62, 1.0, clamp(place.y * 0.9 + 0.35, 0.0, 1.0));
    vec3 light = uSun * facing * sun + ambient(normal.y) * open + uShade * facing * (1.0 - sun);
    float rim = pow(1.0 - max(dot(normal, toEye), 0.0), 3.0);
    vec3 seen = own * light + uSky * rim * 0.26 * (normal.y * 0.5 + 0.5) + own * glow * 2.0 + emission * emission;
    seen = seen * (1.0 + seen * 0.10) / (1.0 + seen * 0.28);
    // The fog comes last: what is far away must end in just the colour that the sky has there.
    return sqrt(mix(seen, uFog * uFog, fog(length(uEye - place))));
}
