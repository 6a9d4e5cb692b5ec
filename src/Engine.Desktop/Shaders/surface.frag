in vec3 place;
flat in vec4 colour;
flat in vec4 shine;

out vec4 pixel;

void main()
{
    pixel = vec4(shaded(place, colour.rgb, shine.rgb, shine.a), colour.a);
}
