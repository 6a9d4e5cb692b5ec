in vec3 position;
flat in vec4 color;
flat in vec4 shine;

out vec4 pixel;

void main()
{
    pixel = vec4(shaded(position, color.rgb, shine.rgb, shine.a), color.a);
}
