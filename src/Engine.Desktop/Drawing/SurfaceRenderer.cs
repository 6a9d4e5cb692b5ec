namespace Engine.Desktop;

/// <summary>The lit shaders for parts and for triangles, and the opaque geometry that a frame draws with them.</summary>
/// <param name="shadowShader">The shader file that decides how much sunlight reaches a point.</param>
internal sealed class SurfaceRenderer(string shadowShader)
{
    private const int ShadowSlot = 10;
    private readonly ShaderProgram _partShader = new("part.vert", shadowShader, "light.glsl", "surface.frag");
    private readonly ShaderProgram _meshShader = new("mesh.vert", shadowShader, "light.glsl", "surface.frag");

    /// <summary>The parts that are drawn whole.</summary>
    public PartBatch Boxes { get; } = new();

    /// <summary>The visible pieces of the parts that occlusion culling has cut.</summary>
    public TriangleBatch Pieces { get; } = new(capacity: 8192);

    /// <summary>Draws the boxes and pieces and empties both. The shaders stay set up for this camera.</summary>
    public void Flush(Camera camera, ShadowMap shadow)
    {
        Bind(_partShader, camera, shadow);
        Boxes.Upload();
        Boxes.Draw();
        Boxes.Parts.Clear();
        Bind(_meshShader, camera, shadow);
        UseForMesh(Matrix4x4.Identity, Vector4.One, Vector4.Zero);
        Pieces.Upload();
        Pieces.Draw();
        Pieces.Vertices.Clear();
    }

    public void UseForParts() => _partShader.Use();

    /// <param name="shine">The emitted color, and the glow in W.</param>
    public void UseForMesh(in Matrix4x4 pose, Vector4 color, Vector4 shine)
    {
        _meshShader.Use();
        _meshShader.Set("uPose", pose);
        _meshShader.Set("uColor", color);
        _meshShader.Set("uShine", shine);
    }

    /// <summary>Binds a surface shader and sets its lighting, fog and camera uniforms.</summary>
    private static void Bind(ShaderProgram shader, Camera camera, ShadowMap shadow)
    {
        const float AmbientStrength = 0.62f;
        const float SunStrength = 1.36f;
        var isFlat = Lighting.AmbientMode == AmbientMode.Flat;
        var ambient = Lighting.AmbientIntensity * AmbientStrength;
        var sky = Lighting.AmbientLight.Rgb * ambient;
        var ground = isFlat ? sky : Lighting.GroundColor.Rgb * ambient;
        shader.Use();
        shader.Set("uView", camera.ViewProjection);
        shader.Set("uEye", camera.Transform.Position);
        shader.Set("uToSun", Lighting.ToSun);
        shader.Set("uSun", Lighting.SunColor.Rgb * Lighting.SunIntensity * SunStrength);
        shader.Set("uSky", sky);
        shader.Set("uEquator", isFlat ? sky : Lighting.EquatorColor.Rgb * ambient);
        shader.Set("uGround", ground);
        shader.Set("uShade", (Lighting.ShadowColor.Rgb - Lighting.GroundColor.Rgb) * ambient);
        shader.Set("uFog", Lighting.FogColor.Rgb);
        shader.Set(
            "uFogRange",
            new Vector4(
                Lighting.Fog ? (int)Lighting.FogMode : -1,
                Lighting.FogDensity,
                Lighting.FogStart,
                Lighting.FogEnd
            )
        );
        shader.Set("uShadowView", shadow.View);
        shader.Set("uShadowTexel", shadow.Size > 0 ? 1f / shadow.Size : 0);
        shader.SetTexture("uShadow", shadow.Texture, ShadowSlot);
    }
}
