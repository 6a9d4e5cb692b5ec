// One rounded box per instance: a vertex moves to its corner by the half size minus the rounding, then along its axis
// by the rounding.
layout(location = 0) in vec3 axis;
layout(location = 2) in vec3 corner;
layout(location = 8) in vec4 rowX;
layout(location = 9) in vec4 rowY;
layout(location = 10) in vec4 rowZ;
layout(location = 11) in vec4 size;
layout(location = 12) in vec4 tint;
layout(location = 13) in vec4 emission;
layout(location = 14) in vec2 light;

uniform mat4 uView;

out vec3 position;
flat out vec4 color;
flat out vec4 shine;

void main()
{
    vec4 local = vec4(corner * max(size.xyz - size.w, 0.0) + axis * min(vec3(size.w), size.xyz), 1.0);
    position = vec3(dot(rowX, local), dot(rowY, local), dot(rowZ, local));
    color = tint;
    shine = vec4(emission.rgb, light.x);
    gl_Position = uView * vec4(position, 1.0);
}
