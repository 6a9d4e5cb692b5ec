in vec2 uv;
flat in vec4 color;

out vec4 pixel;

void main()
{
    float falloff = max(1.0 - length(uv), 0.0);
    pixel = vec4(color.rgb, color.a * falloff * falloff);
}
