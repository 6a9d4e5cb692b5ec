// One part of the interface: a quad on its sheet, six corners by number.
layout(location = 0) in vec4 axes;
layout(location = 1) in vec4 place;
layout(location = 2) in vec4 quad;
layout(location = 3) in vec4 shape;
layout(location = 4) in vec4 more;
layout(location = 5) in vec4 top;
layout(location = 6) in vec4 face;
layout(location = 7) in vec4 edge;
layout(location = 8) in vec4 mask;
layout(location = 9) in vec4 maskMore;
uniform mat4 uView;
out vec2 point;
out vec2 texel;
out vec2 sheet;
flat out vec4 vPlace;
flat out vec4 vQuad;
flat out vec4 vShape;
flat out vec4 vMore;
flat out vec4 vTop;
flat out vec4 vFace;
flat out vec4 vEdge;
flat out vec4 vMask;
flat out vec4 vMaskMore;

void main() {
    int n = gl_VertexID;
    vec2 corner = vec2(n == 1 || n == 2 || n == 4 ? 1.0 : 0.0, n == 2 || n == 4 || n == 5 ? 1.0 : 0.0);
    point = quad.xy + corner * quad.zw;
    texel = shape.xy + corner * shape.zw;
    sheet = place.xy + axes.xy * point.x + axes.zw * point.y;
    vPlace = place; vQuad = quad; vShape = shape; vMore = more;
    vTop = top; vFace = face; vEdge = edge; vMask = mask; vMaskMore = maskMore;
    gl_Position = uView * vec4(sheet, 0.0, 1.0);
}
