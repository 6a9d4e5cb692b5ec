// One UI part: a quad on its canvas, with six vertices generated from the vertex ID.
layout(location = 0) in vec4 axes;
layout(location = 1) in vec4 origin;
layout(location = 2) in vec4 quad;
layout(location = 3) in vec4 shape;
layout(location = 4) in vec4 params;
layout(location = 5) in vec4 top;
layout(location = 6) in vec4 face;
layout(location = 7) in vec4 edge;
layout(location = 8) in vec4 mask;
layout(location = 9) in vec4 maskParams;
uniform mat4 uView;
out vec2 point;
out vec2 texel;
out vec2 canvasPoint;
flat out vec4 vOrigin;
flat out vec4 vQuad;
flat out vec4 vShape;
flat out vec4 vParams;
flat out vec4 vTop;
flat out vec4 vFace;
flat out vec4 vEdge;
flat out vec4 vMask;
flat out vec4 vMaskParams;

void main() {
    int n = gl_VertexID;
    vec2 corner = vec2(n == 1 || n == 2 || n == 4 ? 1.0 : 0.0, n == 2 || n == 4 || n == 5 ? 1.0 : 0.0);
    point = quad.xy + corner * quad.zw;
    texel = shape.xy + corner * shape.zw;
    canvasPoint = origin.xy + axes.xy * point.x + axes.zw * point.y;
    vOrigin = origin; vQuad = quad; vShape = shape; vParams = params;
    vTop = top; vFace = face; vEdge = edge; vMask = mask; vMaskParams = maskParams;
    gl_Position = uView * vec4(canvasPoint, 0.0, 1.0);
}
