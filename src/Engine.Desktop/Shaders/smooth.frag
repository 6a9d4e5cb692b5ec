// Post-process antialiasing: blurs along edges detected from the luminance of neighboring pixels.
in vec2 uv;

uniform sampler2D uTexture;
uniform vec2 uTexel;
uniform float uStrength;

out vec4 pixel;

float luma(vec2 offset)
{
    return dot(texture(uTexture, uv + offset * uTexel).rgb, vec3(0.299, 0.587, 0.114));
}

void main()
{
    vec4 center = texture(uTexture, uv);
    float nw = luma(vec2(-1.0, 1.0)), ne = luma(vec2(1.0, 1.0));
    float sw = luma(vec2(-1.0, -1.0)), se = luma(vec2(1.0, -1.0));
    float lumaCenter = dot(center.rgb, vec3(0.299, 0.587, 0.114));
    float lumaMin = min(lumaCenter, min(min(nw, ne), min(sw, se)));
    float lumaMax = max(lumaCenter, max(max(nw, ne), max(sw, se)));
    if (uStrength == 0.0 || lumaMax - lumaMin < max(0.03, lumaMax * 0.1))
    {
        pixel = vec4(center.rgb, 1.0);
        return;
    }
    vec2 direction = vec2(sw + se - nw - ne, nw + sw - ne - se);
    float shrink = 1.0 / (min(abs(direction.x), abs(direction.y)) + max((nw + ne + sw + se) * 0.03, 0.008));
    direction = clamp(direction * shrink, -8.0, 8.0) * uTexel;
    vec3 narrow = 0.5 * (texture(uTexture, uv - direction / 6.0).rgb + texture(uTexture, uv + direction / 6.0).rgb);
    vec3 wide = narrow * 0.5 + 0.25 * (texture(uTexture, uv - direction * 0.5).rgb + texture(uTexture, uv + direction * 0.5).rgb);
    float lumaWide = dot(wide, vec3(0.299, 0.587, 0.114));
    pixel = vec4(lumaWide < lumaMin || lumaWide > lumaMax ? narrow : wide, 1.0);
}
