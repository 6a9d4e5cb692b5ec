// Blends along edges that its neighbours' brightness gives away.
in vec2 at;

uniform sampler2D uTexture;
uniform vec2 uTexel;
uniform float uStrength;

out vec4 pixel;

float light(vec2 offset)
{
    return dot(texture(uTexture, at + offset * uTexel).rgb, vec3(0.299, 0.587, 0.114));
}

void main()
{
    vec4 middle = texture(uTexture, at);
    float nw = light(vec2(-1.0, 1.0)), ne = light(vec2(1.0, 1.0));
    float sw = light(vec2(-1.0, -1.0)), se = light(vec2(1.0, -1.0));
    float here = dot(middle.rgb, vec3(0.299, 0.587, 0.114));
    float least = min(here, min(min(nw, ne), min(sw, se)));
    float most = max(here, max(max(nw, ne), max(sw, se)));
    if (uStrength == 0.0 || most - least < max(0.03, most * 0.1))
    {
        pixel = vec4(middle.rgb, 1.0);
        return;
    }
    vec2 along = vec2(sw + se - nw - ne, nw + sw - ne - se);
    float shrink = 1.0 / (min(abs(along.x), abs(along.y)) + max((nw + ne + sw + se) * 0.03, 0.008));
    along = clamp(along * shrink, -8.0, 8.0) * uTexel;
    vec3 close = 0.5 * (texture(uTexture, at - along / 6.0).rgb + texture(uTexture, at + along / 6.0).rgb);
    vec3 wide = close * 0.5 + 0.25 * (texture(uTexture, at - along * 0.5).rgb + texture(uTexture, at + along * 0.5).rgb);
    float spread = dot(wide, vec3(0.299, 0.587, 0.114));
    pixel = vec4(spread < least || spread > most ? close : wide, 1.0);
}
