// A piece of the sky, moved to the far plane.
layout(location = 0) in vec3 point;

uniform mat4 uView;

out vec2 uv;

void main()
{
    vec4 clip = uView * vec4(point, 1.0);
    gl_Position = vec4(clip.xy / clip.w, 1.0, 1.0);
    uv = gl_Position.xy * 0.5 + 0.5;
}
