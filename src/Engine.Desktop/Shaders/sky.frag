in vec2 uv;

uniform vec3 uTop;
uniform vec3 uHorizon;
uniform float uBottom;

out vec4 pixel;

void main()
{
    pixel = vec4(mix(uHorizon, uTop, clamp((uv.y - uBottom) / 0.45, 0.0, 1.0)), 1.0);
}
