// Lighting and fog, shared by all scene surfaces. Input and output colors are in gamma 2.
uniform vec3 uToSun;
uniform vec3 uSun;
uniform vec3 uSky;
uniform vec3 uEquator;
uniform vec3 uGround;
uniform vec3 uShade;
uniform vec3 uEye;
uniform vec3 uFog;
uniform vec4 uFogRange; // mode, density, start, end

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

vec3 shaded(vec3 position, vec3 color, vec3 emission, float glow)
{
    vec3 normal = normalize(cross(dFdy(position), dFdx(position)));
    vec3 toEye = normalize(uEye - position);
    vec3 albedo = color * color;
    bool floorLike = normal.y > 0.9;
    if (floorLike && position.y < 0.02)
    {
        vec2 tile = floor(position.xz * 0.5);
        albedo *= 1.0 + 0.07 * (mod(tile.x + tile.y, 2.0) - 0.5);
    }
    float facing = max(dot(normal, uToSun), 0.0);
    float sun = facing > 0.0 ? sunlight(position, normal) : 0.0;
    // Fake ambient occlusion: surfaces darken near the ground.
    float occlusion = floorLike ? 1.0 : mix(0.62, 1.0, clamp(position.y * 0.9 + 0.35, 0.0, 1.0));
    vec3 light = uSun * facing * sun + ambient(normal.y) * occlusion + uShade * facing * (1.0 - sun);
    float grazing = 1.0 - max(dot(normal, toEye), 0.0);
    float rim = grazing * grazing * grazing;
    vec3 radiance = albedo * light + uSky * rim * 0.26 * (normal.y * 0.5 + 0.5) + albedo * glow * 2.0 + emission * emission;
    radiance = radiance * (1.0 + radiance * 0.10) / (1.0 + radiance * 0.28);
    // Fog is applied last, so that distant surfaces match the sky color exactly.
    return sqrt(mix(radiance, uFog * uFog, fog(length(uEye - position))));
}
