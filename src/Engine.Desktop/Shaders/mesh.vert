layout(location = 0) in vec3 point;
layout(location = 3) in vec4 tint;
layout(location = 13) in vec3 emission;
layout(location = 14) in float glow;

uniform mat4 uView;
uniform mat4 uPose;
uniform vec4 uColor;
uniform vec4 uShine;

out vec3 position;
flat out vec4 color;
flat out vec4 shine;

void main()
{
    position = (uPose * vec4(point, 1.0)).xyz;
    color = tint * uColor;
    shine = uShine + vec4(emission, glow);
    gl_Position = uView * vec4(position, 1.0);
}
