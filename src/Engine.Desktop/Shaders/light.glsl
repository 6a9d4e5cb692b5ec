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

float lit(vec2 at, float depth)
{
    return depth > texture(uShadow, at).r ? 0.0 : 1.0;
}

// 1 in the sun, 0 in full shadow: a box of three by three over bilinear samples.
float sunlight(vec3 place, vec3 normal)
{
    vec3 at = (uShadowView * vec4(place + normal * 0.05, 1.0)).xyz * 0.5 + 0.5;
    if (uShadowTexel == 0.0 || any(lessThan(at, vec3(0.0))) || any(greaterThan(at, vec3(1.0))))
        return 1.0;
    vec2 texel = at.xy / uShadowTexel - 0.5;
    vec2 part = fract(texel);
    vec2 base = (floor(texel) + 0.5) * uShadowTexel;
    float sum = 0.0;
    for (int y = -1; y <= 2; y++)
        for (int x = -1; x <= 2; x++)
        {
            float column = x == -1 ? 1.0 - part.x : x == 2 ? part.x : 1.0;
            float row = y == -1 ? 1.0 - part.y : y == 2 ? part.y : 1.0;
            sum += column * row * lit(base + vec2(x, y) * uShadowTexel, at.z - 0.0006);
        }
    vec2 edge = abs(at.xy * 2.0 - 1.0);
    return mix(sum / 9.0, 1.0, smoothstep(0.9, 1.0, max(edge.x, edge.y)));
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

vec3 shaded(vec3 place, vec3 colour, vec3 emission, float glow)
{
    vec3 normal = normalize(cross(dFdy(place), dFdx(place)));
    vec3 toEye = normalize(uEye - place);
    vec3 own = colour * colour;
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
    seen = mix(seen, uFog * uFog, fog(length(uEye - place)));
    seen = seen * (1.0 + seen * 0.10) / (1.0 + seen * 0.28);
    return sqrt(seen);
}
