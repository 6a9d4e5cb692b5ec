/*
 * Draws the crowd with direct Rlgl calls, as the yardstick for the engine's renderer. The
 * constructor sets up the shaders, the shadow map and one vertex array that joins a shared box
 * mesh with a buffer of per-part data. Draw lets Fill recompute that data, uploads it once and
 * calls Pass twice, first into the shadow map and then to the screen. The window has to be open
 * before an instance is created, because the field initializers already create graphics resources.
 */
using Raylib_cs;

namespace Bench;

/// <summary>The crowd drawn without an engine: hand-computed matrices, one instance buffer, two passes.</summary>
internal sealed unsafe class PlainCrowd
{
    private const int ShadowSize = 2048;
    /// <summary>
    /// Five vectors of four floats: three matrix rows, the half size with the radius, and the tint.
    /// The attribute setup, Add and the vertex shader all rely on this layout.
    /// </summary>
    private const int FloatsOfPart = 20;
    /// <summary>
    /// Shapes a rounded box from the shared mesh: the corner spans the box shrunk by the radius,
    /// and dir pushes outwards by that radius. With a half width of 0.095 and a radius of 0.07, the
    /// inner box reaches 0.025. The min and max keep the shape valid when the radius exceeds a half
    /// size. Normals need no inverse matrix, since the rows hold a rotation without scale.
    /// </summary>
    private const string Vertex = """
        #version 330
        layout(location=0) in vec3 dir; layout(location=2) in vec3 corner;
        layout(location=8) in vec4 r0; layout(location=9) in vec4 r1; layout(location=10) in vec4 r2;
        layout(location=11) in vec4 size; layout(location=12) in vec4 tint;
        uniform mat4 uVP; out vec3 wp; out vec3 wn; out vec4 col;
        void main() {
            vec4 p = vec4(corner * max(size.xyz - size.w, 0.0) + dir * min(vec3(size.w), size.xyz), 1.0);
            wp = vec3(dot(r0, p), dot(r1, p), dot(r2, p));
            wn = vec3(dot(r0.xyz, dir), dot(r1.xyz, dir), dot(r2.xyz, dir));
            col = tint; gl_Position = uVP * vec4(wp, 1.0);
        }
        """;
    /// <summary>
    /// Colors are squared on input and the result passes through a square root, so lighting is
    /// computed in roughly linear space. The shadow filter takes 4 by 4 taps whose weights add up
    /// to 3 along each axis, hence the division by 9. Points outside the shadow map count as lit.
    /// </summary>
    private const string Lit = """
        #version 330
        in vec3 wp; in vec3 wn; in vec4 col; out vec4 o;
        uniform sampler2D uShadow; uniform mat4 uLight; uniform vec3 uSun; uniform vec3 uEye; uniform float uTexel;
        const vec3 SUN = vec3(1.18, 1.02, 0.80), SKY = vec3(0.50, 0.62, 0.80), GROUND = vec3(0.42, 0.34, 0.32), FOG = vec3(0.80, 0.86, 0.90);
        float tap(vec2 uv, float z) { return z > texture(uShadow, uv).r ? 0.0 : 1.0; }
        float shadow(vec3 p, vec3 n) {
            vec4 q = uLight * vec4(p + n * 0.05, 1.0); vec3 c = q.xyz * 0.5 + 0.5;
            if (c.x < 0.0 || c.y < 0.0 || c.x > 1.0 || c.y > 1.0 || c.z > 1.0) return 1.0;
            float z = c.z - 0.0006; vec2 t = c.xy / uTexel - 0.5, f = fract(t); vec2 b = (floor(t) + 0.5) * uTexel; float s = 0.0;
            for (int y = -1; y <= 2; y++) for (int x = -1; x <= 2; x++) {
                float wx = x == -1 ? 1.0 - f.x : (x == 2 ? f.x : 1.0), wy = y == -1 ? 1.0 - f.y : (y == 2 ? f.y : 1.0);
                s += wx * wy * tap(b + vec2(x, y) * uTexel, z); }
            return s / 9.0;
        }
        void main() {
            vec3 n = normalize(wn); vec3 flatN = normalize(cross(dFdx(wp), dFdy(wp))); n = normalize(mix(flatN, n, 0.25)); vec3 v = normalize(uEye - wp);
            vec3 a = col.rgb; a *= a;
            if (wp.y < 0.02 && flatN.y > 0.9) { vec2 g = floor(wp.xz * 0.5); a *= 1.0 + 0.07 * (mod(g.x + g.y, 2.0) - 0.5); }
            float ndl = max(dot(n, uSun), 0.0); float sh = ndl > 0.0 ? shadow(wp, flatN) : 0.0; float hemi = n.y * 0.5 + 0.5;
            float ao = mix(0.62, 1.0, clamp(wp.y * 0.9 + 0.35, 0.0, 1.0)); if (flatN.y > 0.9) ao = 1.0;
            vec3 light = SUN * ndl * sh * 1.15 + mix(GROUND, SKY, hemi) * 0.62 * ao; float rim = pow(1.0 - max(dot(n, v), 0.0), 3.0);
            vec3 c = a * light + SKY * rim * 0.16 * hemi + a * col.a * 2.0; float d = length(uEye - wp);
            float fog = 1.0 - exp(-pow(d * 0.017, 2.0)); c = mix(c, FOG * FOG, fog);
            c = c * (1.0 + c * 0.10) / (1.0 + c * 0.28); o = vec4(sqrt(c), 1.0);
        }
        """;

    /// <summary>
    /// Room for 1024 parts. The 101 boxes and 50 figures of 15 parts take 851, and 61 figures are
    /// the most that fit; with more, Add would run past the end of the array.
    /// </summary>
    private readonly Vector4[] _data = new Vector4[1024 * FloatsOfPart / 4];
    /// <summary>
    /// Matrices of the figure being filled, reused from one figure to the next. Its length has to
    /// cover the parts that CrowdPart.Figure returns.
    /// </summary>
    private readonly Matrix4x4[] _pose = new Matrix4x4[15];
    private readonly CrowdPart[][] _figures;
    private readonly Vector3 _toSun = Vector3.Normalize(new Vector3(0.55f, 0.85f, 0.35f));
    private readonly Shader _lit = Raylib.LoadShaderFromMemory(Vertex, Lit);
    /// <summary>
    /// Shares the vertex shader with the lit pass, so the shadows come from exactly the shapes that
    /// are drawn.
    /// </summary>
    private readonly Shader _depth = Raylib.LoadShaderFromMemory(Vertex, "#version 330\nvoid main(){}");
    private readonly uint _shadowFrame = Rlgl.LoadFramebuffer();
    private readonly uint _shadowMap = Rlgl.LoadTextureDepth(ShadowSize, ShadowSize, false);
    private readonly uint _array = Rlgl.LoadVertexArray();
    private readonly uint _buffer;
    private readonly int _indexCount;
    private int _count;

    public PlainCrowd(int figures)
    {
        _figures = [.. Enumerable.Range(0, figures).Select(CrowdPart.Figure)];
        Rlgl.EnableFramebuffer(_shadowFrame);
        Rlgl.FramebufferAttach(
            _shadowFrame,
            _shadowMap,
            FramebufferAttachType.Depth,
            FramebufferAttachTextureType.Texture2D,
            0
        );
        Rlgl.DisableFramebuffer();
        var (points, indices) = Box();
        _indexCount = indices.Length;
        // While bound, the vertex array records the attributes and the index buffer set up below,
        // so Pass just has to bind it again.
        Rlgl.EnableVertexArray(_array);
        fixed (Vector3* p = points)
            Rlgl.LoadVertexBuffer(p, points.Length * 12, false);
        // The points alternate between dir and corner, 12 bytes each, so a vertex takes 24 bytes.
        // They go to locations 0 and 2, as the vertex shader declares.
        for (uint i = 0; i < 2; i++)
        {
            Rlgl.EnableVertexAttribute(i * 2);
            Rlgl.SetVertexAttribute(i * 2, 3, Rlgl.FLOAT, false, 24, (int)i * 12);
        }
        fixed (ushort* p = indices)
            Rlgl.LoadVertexBufferElement(p, indices.Length * 2, false);
        // Reserves 81,920 bytes without filling them. Loading also binds the buffer, so the
        // attributes set next read from it and not from the mesh.
        _buffer = Rlgl.LoadVertexBuffer(null, _data.Length * 16, true);
        for (uint i = 0; i < 5; i++)
        {
            Rlgl.EnableVertexAttribute(8 + i);
            Rlgl.SetVertexAttribute(8 + i, 4, Rlgl.FLOAT, false, FloatsOfPart * 4, (int)i * 16);
            // A divisor of 1 advances these attributes once per instance instead of once per
            // vertex.
            Rlgl.SetVertexAttributeDivisor(8 + i, 1);
        }
        Rlgl.DisableVertexArray();
        Raylib.SetShaderValue(_lit, Raylib.GetShaderLocation(_lit, "uSun"), _toSun, ShaderUniformDataType.Vec3);
        Raylib.SetShaderValue(
            _lit,
            Raylib.GetShaderLocation(_lit, "uTexel"),
            1f / ShadowSize,
            ShaderUniformDataType.Float
        );
    }

    public void Draw(float time)
    {
        Fill(time);
        fixed (Vector4* data = _data)
            Rlgl.UpdateVertexBuffer(_buffer, data, _count * FloatsOfPart * 4, 0);
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        Raylib.BeginDrawing();
        // An orthographic view from the sun, 40 units wide and high, with depths from 1 to 80. The
        // projection is written out because OpenGL expects depths from -1 to 1, whereas the
        // System.Numerics helpers produce 0 to 1: depth 1 gives 2 / 79 - 81 / 79 = -1.
        var sunView =
            Matrix4x4.CreateLookAt(_toSun * 40, Vector3.Zero, Vector3.UnitY)
            * new Matrix4x4(1 / 20f, 0, 0, 0, 0, 1 / 20f, 0, 0, 0, 0, -2 / 79f, 0, 0, 0, -81 / 79f, 1);
        // Flushes what Raylib has batched so far, so that it does not end up in the shadow map.
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableFramebuffer(_shadowFrame);
        Rlgl.Viewport(0, 0, ShadowSize, ShadowSize);
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableDepthTest();
        Pass(_depth, sunView);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
        Raylib.ClearBackground(new Raylib_cs.Color(204, 219, 230, 255));
        // The sky must neither be hidden by depth nor write any, and the flush below puts it on
        // screen before the crowd is drawn over it.
        Rlgl.DisableDepthTest();
        Raylib.DrawRectangleGradientV(0, 0, width, height * 45 / 100, new(128, 176, 214, 255), new(204, 219, 230, 255));
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableDepthTest();
        var eye = new Vector3(0, 9.5f, 17);
        // Half of the 0.8 radians that CrowdScene gives its camera. The eye and target below are
        // that camera's with Z negated, so a change to one has to be made to the other.
        var scale = 1 / MathF.Tan(0.4f);
        var view =
            Matrix4x4.CreateLookAt(eye, new Vector3(0, 0.2f, 1), Vector3.UnitY)
            * new Matrix4x4(
                scale * height / width,
                0,
                0,
                0,
                0,
                scale,
                0,
                0,
                0,
                0,
                300.1f / -299.9f,
                -1,
                0,
                0,
                60 / -299.9f,
                0
            );
        Rlgl.EnableShader(_lit.Id);
        // The matrices are built for row vectors and the shader multiplies column vectors, hence
        // the transpose.
        Rlgl.SetUniformMatrix(Raylib.GetShaderLocation(_lit, "uLight"), Matrix4x4.Transpose(sunView));
        Rlgl.SetUniform(Raylib.GetShaderLocation(_lit, "uEye"), &eye, (int)ShaderUniformDataType.Vec3, 1);
        var slot = 10;
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(_shadowMap);
        Rlgl.SetUniform(Raylib.GetShaderLocation(_lit, "uShadow"), &slot, (int)ShaderUniformDataType.Int, 1);
        // The shadow map stays bound to slot 10, while later calls that bind a texture go to slot
        // 0 again.
        Rlgl.ActiveTextureSlot(0);
        Pass(_lit, view);
        Rlgl.DisableDepthTest();
        Raylib.EndDrawing();
    }

    private static (Vector3[] Points, ushort[] Indices) Box()
    {
        var shape = new Engine.Desktop.BoxShape();
        var indices = shape.Indices.ToArray();
        // Swapping two corners of each triangle reverses its winding, so (0, 1, 2) becomes (0, 2,
        // 1), to suit a view that is mirrored against the engine's.
        for (var i = 0; i < indices.Length; i += 3)
            (indices[i + 1], indices[i + 2]) = (indices[i + 2], indices[i + 1]);
        return ([.. shape.Points], indices);
    }

    private void Pass(Shader shader, in Matrix4x4 view)
    {
        Rlgl.EnableShader(shader.Id);
        Rlgl.SetUniformMatrix(Raylib.GetShaderLocation(shader, "uVP"), Matrix4x4.Transpose(view));
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArrayElementsInstanced(0, _indexCount, null, _count);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    private void Fill(float time)
    {
        _count = 0;
        foreach (var (position, yaw, size, radius, color) in CrowdScene.Things())
            Add(Matrix4x4.CreateRotationY(yaw) * Matrix4x4.CreateTranslation(position), size, radius, color);
        for (var i = 0; i < _figures.Length; i++)
        {
            var (position, yaw) = CrowdScene.PositionOf(i, time);
            var root = Matrix4x4.CreateRotationY(yaw) * Matrix4x4.CreateTranslation(position);
            var swing = MathF.Sin(time * 6 + i);
            for (var j = 0; j < _figures[i].Length; j++)
            {
                ref readonly var part = ref _figures[i][j];
                // The factors apply from left to right: shift the box off its pivot, turn it, move
                // the pivot into place, then follow the parent. The parent's matrix is already in
                // _pose, because parents come first.
                _pose[j] =
                    Matrix4x4.CreateTranslation(part.Center)
                    * Matrix4x4.CreateRotationX(part.Angle + part.Swing * swing)
                    * Matrix4x4.CreateTranslation(part.Pivot)
                    * (part.Parent < 0 ? root : _pose[part.Parent]);
                Add(_pose[j], part.Size, part.Radius, part.Color);
            }
        }
    }

    private void Add(in Matrix4x4 m, Vector3 size, float radius, uint color)
    {
        var offset = _count++ * FloatsOfPart / 4;
        // The shader takes rows for column vectors, so the columns of the matrix are stored. The
        // fourth is left out, being (0, 0, 0, 1) for rotations and translations. Part 3 starts at
        // vector 3 * 20 / 4 = 15.
        _data[offset] = new Vector4(m.M11, m.M21, m.M31, m.M41);
        _data[offset + 1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
        _data[offset + 2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
        _data[offset + 3] = new Vector4(size / 2, radius);
        _data[offset + 4] = new Vector4((color >> 16) / 255f, (color >> 8 & 255) / 255f, (color & 255) / 255f, 0);
    }
}
