// A tint that is clear in the middle of the screen and strongest in its corners.
in vec2 uv;

uniform vec4 uColor;

out vec4 pixel;

void main()
{
    float distance = length(uv * 2.0 - 1.0) * 0.7071;
    pixel = vec4(uColor.rgb, uColor.a * smoothstep(0.4, 1.0, distance));
}
