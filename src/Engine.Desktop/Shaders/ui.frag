// Shades every kind of UI part. Signed distances are negative inside a shape; the output has premultiplied alpha.
in vec2 point;
in vec2 texel;
in vec2 canvasPoint;
flat in vec4 vOrigin;
flat in vec4 vQuad;
flat in vec4 vShape;
flat in vec4 vParams;
flat in vec4 vTop;
flat in vec4 vFace;
flat in vec4 vEdge;
flat in vec4 vMask;
flat in vec4 vMaskParams;
uniform sampler2D uFont;
uniform sampler2D uIcons;
uniform sampler2D uTexture;
out vec4 color;

const float DEGREE = 0.0174533;

float rounded(vec2 p, vec2 size, float radius) {
    vec2 q = abs(p - size * 0.5) - size * 0.5 + radius;
    return length(max(q, 0.0)) + min(max(q.x, q.y), 0.0) - radius;
}

vec4 box(float pixel) {
    float d = rounded(point, vShape.xy, vShape.z);
    float coverage = clamp(0.5 - d / pixel, 0.0, 1.0);
    if (vParams.z >= 0.0) coverage *= clamp(0.5 - (point.x - vParams.z) / pixel, 0.0, 1.0);
    vec4 c = mix(vTop, vFace, clamp(point.y / vShape.y, 0.0, 1.0));
    if (vParams.w > 0.0) {
        float stripe = abs(fract((point.x + point.y) / vParams.w) - 0.5) * vParams.w;
        c = mix(c, vEdge, clamp(0.5 + (stripe - vParams.w * 0.25) / (pixel * 1.4), 0.0, 1.0));
    }
    float rim = rounded(point - vec2(0.0, 2.5), vShape.xy, vShape.z);
    if (vParams.x > 0.0) c.rgb = mix(c.rgb, vec3(1.0), vParams.x * clamp(0.5 + rim / pixel, 0.0, 1.0));
    if (vShape.w > 0.0) c = mix(c, vEdge, clamp(0.5 + (d + vShape.w) / pixel, 0.0, 1.0));
    return vec4(c.rgb, c.a * coverage);
}

vec4 shadow() {
    float t = clamp(0.5 - rounded(point, vShape.xy, vShape.z) / (vParams.y * 2.0), 0.0, 1.0);
    return vec4(vFace.rgb, vFace.a * t * t * (3.0 - 2.0 * t));
}

vec4 arc(float pixel) {
    float radius = vShape.x, width = vShape.y, from = vShape.z, to = vShape.w;
    float angle = mod(atan(point.x, -point.y) / DEGREE - from, 360.0);
    float d = abs(length(point) - radius);
    if (vParams.x > 0.0) {
        vec2 a = radius * vec2(sin(from * DEGREE), -cos(from * DEGREE));
        vec2 b = radius * vec2(sin(to * DEGREE), -cos(to * DEGREE));
        if (angle > to - from) d = min(length(point - a), length(point - b));
    }
    d -= width * 0.5;
    if (vParams.x <= 0.0 && to - from < 359.9) {
        float beyond = angle > to - from ? min(angle - (to - from), 360.0 - angle) : -min(angle, to - from - angle);
        d = max(d, beyond * DEGREE * length(point));
    }
    float light = vParams.y > 0.0 ? pow(clamp(1.0 - length(point) / (radius + width * 0.5), 0.0, 1.0), 0.8) * 1.5 : 1.0;
    return vec4(vTop.rgb, min(vTop.a * light, 1.0) * clamp(0.5 - d / pixel, 0.0, 1.0));
}

vec4 glyph() {
    float d = texture(uFont, texel).r - 0.5 + vParams.x;
    float soft = max(fwidth(d), 0.001) * 0.6;
    return vec4(vTop.rgb, vTop.a * smoothstep(-soft, soft, d));
}

void main() {
    float pixel = max(length(dFdx(point)), 0.001);
    int kind = int(vOrigin.z + 0.5);
    vec4 c;
    if (kind == 0) c = box(pixel);
    else if (kind == 1) c = shadow();
    else if (kind == 2) c = arc(pixel);
    else if (kind == 3) c = glyph();
    else if (kind == 4) c = texture(uIcons, texel) * vTop;
    else {
        c = texture(uTexture, texel) * vTop;
        c.a *= clamp(0.5 - rounded(point, vQuad.zw, vParams.x) / pixel, 0.0, 1.0);
    }
    c.a *= vOrigin.w;
    if (vMaskParams.y != 0.0) {
        float d = rounded(canvasPoint - vMask.xy + vMask.zw, vMask.zw * 2.0, vMaskParams.x);
        c.a *= clamp(0.5 - vMaskParams.y * d / max(length(dFdx(canvasPoint)), 0.001), 0.0, 1.0);
    }
    color = vec4(c.rgb * c.a, vMaskParams.z > 0.0 ? 0.0 : c.a);
}
