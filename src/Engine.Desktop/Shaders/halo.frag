in vec2 at;
flat in vec4 color;

out vec4 pixel;

void main()
{
    float near = max(1.0 - length(at), 0.0);
    pixel = vec4(color.rgb, color.a * near * near);
}
