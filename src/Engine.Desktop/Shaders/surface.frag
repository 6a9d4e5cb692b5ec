in vec3 place;
flat in vec4 color;
flat in vec4 shine;

out vec4 pixel;

void main()
{
    pixel = vec4(shaded(place, color.rgb, shine.rgb, shine.a), color.a);
}
