// Around each strongly glowing part, a square that faces the camera.
layout(location = 8) in vec4 rowX;
layout(location = 9) in vec4 rowY;
layout(location = 10) in vec4 rowZ;
layout(location = 11) in vec4 size;
layout(location = 12) in vec4 tint;
layout(location = 14) in vec2 light;

uniform mat4 uView;
uniform vec3 uRight;
uniform vec3 uUp;
uniform vec3 uEye;
// Metres from the eye at which halos have faded away.
const float REACH = 40.0;

out vec2 at;
flat out vec4 color;

void main()
{
    at = vec2(gl_VertexID & 1, gl_VertexID >> 1 & 1) * 2.0 - 1.0;
    if (gl_VertexID > 2)
        at = vec2(gl_VertexID == 4 ? -1.0 : 1.0, gl_VertexID == 3 ? -1.0 : 1.0);
    vec3 middle = vec3(rowX.w, rowY.w, rowZ.w);
    float width = min(length(size.xyz) * 1.3 + 0.25, 1.6);
    float far = clamp(1.0 - length(uEye - middle) / REACH, 0.0, 1.0);
    color = vec4(min(tint.rgb * 1.2, 1.0), min(light.x, 1.5) * far * 0.55);
    gl_Position = uView * vec4(middle + (uRight * at.x + uUp * at.y) * width + normalize(uEye - middle) * 0.3, 1.0);
}
