// Draws a camera-facing quad around each strongly glowing part.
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
// Distance from the camera, in meters, at which halos have faded out.
const float FADE_DISTANCE = 40.0;

out vec2 uv;
flat out vec4 color;

void main()
{
    uv = vec2(gl_VertexID & 1, gl_VertexID >> 1 & 1) * 2.0 - 1.0;
    if (gl_VertexID > 2)
        uv = vec2(gl_VertexID == 4 ? -1.0 : 1.0, gl_VertexID == 3 ? -1.0 : 1.0);
    vec3 center = vec3(rowX.w, rowY.w, rowZ.w);
    float width = min(length(size.xyz) * 1.3 + 0.25, 1.6);
    float fade = clamp(1.0 - length(uEye - center) / FADE_DISTANCE, 0.0, 1.0);
    color = vec4(min(tint.rgb * 1.2, 1.0), min(light.x, 1.5) * fade * 0.55);
    gl_Position = uView * vec4(center + (uRight * uv.x + uUp * uv.y) * width + normalize(uEye - center) * 0.3, 1.0);
}
