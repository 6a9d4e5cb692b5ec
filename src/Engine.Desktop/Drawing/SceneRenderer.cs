using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Renders the cameras' views in passes: shadows, opaque, sky, then transparent.</summary>
internal sealed class SceneRenderer
{
    private const int ShadowSlot = 10;
    private const float MinHaloGlow = 0.65f;
    private const float MinHaloSizeSquared = 0.05f;
    private readonly ShaderProgram _partShader = new("part.vert", "light.glsl", "surface.frag");
    private readonly ShaderProgram _meshShader = new("mesh.vert", "light.glsl", "surface.frag");
    private readonly ShaderProgram _depthShader = new("part.vert", "depth.frag");
    private readonly ShaderProgram _haloShader = new("halo.vert", "halo.frag");
    private readonly SkyRenderer _sky = new();
    private readonly ShadowMap _shadow = new();
    private readonly MeshBuffers _meshes = new();
    private readonly PartList _allParts = new();
    private readonly PartBatch _shadowCasters = new();
    private readonly OpaqueBatch _opaque = new();
    private readonly PartBatch _transparent = new();
    private readonly PartBatch _glowing = new();
    private readonly List<Renderer> _meshRenderers = [];

    /// <summary>Renders into a framebuffer; 0 is the window.</summary>
    public void Draw(uint target, int width, int height)
    {
        // A camera with a sky overdraws all earlier cameras, so start at the last such camera.
        var first = Camera.All.Count - 1;
        while (first > 0 && Camera.All[first].IsOverlay)
            first--;
        for (var i = Math.Max(0, first); i < Camera.All.Count; i++)
        {
            var (camera, isFirst) = (Camera.All[i], i == first);
            using var lighting = camera.GetComponent<CameraLighting>()?.Apply() ?? default;
            Collect(camera);
            if (isFirst)
                DrawShadows(camera);
            Begin(target, width, height);
            if (!isFirst)
                Rlgl.ColorMask(false, false, false, false);
            Rlgl.ClearScreenBuffers();
            Rlgl.ColorMask(true, true, true, true);
            DrawScene(camera, hasSky: !camera.IsOverlay);
        }
        End();
    }

    /// <summary>Clears a framebuffer and renders a single camera into it.</summary>
    public void DrawAlone(Camera camera, uint target, int width, int height, bool hasSky)
    {
        using var lighting = camera.GetComponent<CameraLighting>()?.Apply() ?? default;
        Collect(camera);
        DrawShadows(camera);
        Begin(target, width, height);
        Rlgl.ClearScreenBuffers();
        DrawScene(camera, hasSky);
        End();
    }

    private static void Begin(uint target, int width, int height)
    {
        Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
    }

    private static void End()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableShader();
    }

    private void Collect(Camera camera)
    {
        _allParts.Clear();
        _meshRenderers.Clear();
        var frustum = camera.Frustum;
        foreach (var renderer in Renderer.Shown)
        {
            if (!camera.CullingMask.Contains(renderer.SceneObject.Layer))
                continue;
            renderer.AddParts(_allParts);
            if (renderer is IMeshSource && frustum.Intersects(renderer.Bounds))
                _meshRenderers.Add(renderer);
        }
        _opaque.Parts.Clear();
        _transparent.Parts.Clear();
        _glowing.Parts.Clear();
        foreach (ref readonly var part in _allParts.Parts)
        {
            if (!frustum.Intersects(part))
                continue;
            (part.IsOpaque ? _opaque.Parts : _transparent.Parts).Add() = part;
            if (part.Glow >= MinHaloGlow && part.Half.LengthSquared() > MinHaloSizeSquared)
                _glowing.Parts.Add() = part;
        }
        _glowing.Upload();
        _transparent.Parts.SortFarFirst(camera.Transform.Forward);
        _opaque.Cull(camera);
        _transparent.Upload();
    }

    private void DrawShadows(Camera camera)
    {
        _shadow.Aim(camera, Lighting.SunIntensity > 0 ? RenderSettings.Active.ShadowResolution : 0);
        if (_shadow.Size == 0)
            return;
        var (map, view, toSun) = (new Frustum(_shadow.View), camera.Frustum, Lighting.ToSun);
        _shadowCasters.Parts.Clear();
        foreach (ref readonly var part in _allParts.Parts)
            if (part.CastsShadow && !IsFloor(part) && map.Intersects(part) && view.IntersectsShadow(part, toSun))
                _shadowCasters.Parts.Add() = part;
        _shadowCasters.Upload();
        _shadow.Begin();
        _depthShader.Use();
        _depthShader.Set("uView", _shadow.View);
        _shadowCasters.Draw();
    }

    private void DrawScene(Camera camera, bool hasSky)
    {
        var view = camera.View * camera.Projection;
        BindSurfaceShader(_partShader, camera, view);
        Rlgl.DisableColorBlend();
        _opaque.Boxes.Draw();
        BindSurfaceShader(_meshShader, camera, view);
        SetMesh(Matrix4x4.Identity, Vector4.One, Vector4.Zero);
        _opaque.Pieces.Draw();
        DrawMeshes(opaque: true);
        if (hasSky)
            _sky.Draw(camera, _opaque.Culler);
        Rlgl.EnableColorBlend();
        DrawHalos(camera, view);
        if (_transparent.Parts.Count == 0 && _meshRenderers.Count == 0)
            return;
        Rlgl.DisableDepthMask();
        _partShader.Use();
        _transparent.Draw();
        DrawMeshes(opaque: false);
        Rlgl.EnableDepthMask();
    }

    private void DrawHalos(Camera camera, in Matrix4x4 view)
    {
        if (_glowing.Parts.Count == 0)
            return;
        Rlgl.DisableDepthMask();
        _haloShader.Use();
        _haloShader.Set("uView", view);
        _haloShader.Set("uRight", camera.Transform.Right);
        _haloShader.Set("uUp", camera.Transform.Up);
        _haloShader.Set("uEye", camera.Transform.Position);
        Rlgl.DisableBackfaceCulling();
        _glowing.DrawSquares();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
    }

    private void DrawMeshes(bool opaque)
    {
        _meshShader.Use();
        foreach (var renderer in _meshRenderers)
        {
            var material = renderer.DrawnMaterial;
            var source = (IMeshSource)renderer;
            if (material.Color.A >= 1 != opaque || source.DrawnMesh is not { } mesh)
                continue;
            var shine = new Vector4((material.Emission ?? Color.Black).Rgb, material.Glow ?? 0);
            SetMesh(source.Pose, material.Color.ToVector(), shine);
            _meshes.Draw(mesh);
        }
    }

    private void SetMesh(in Matrix4x4 pose, Vector4 color, Vector4 shine)
    {
        _meshShader.Set("uPose", pose);
        _meshShader.Set("uColor", color);
        _meshShader.Set("uShine", shine);
    }

    /// <summary>Binds a surface shader and sets its lighting, fog and camera uniforms.</summary>
    private void BindSurfaceShader(ShaderProgram shader, Camera camera, in Matrix4x4 view)
    {
        const float AmbientStrength = 0.62f;
        const float SunStrength = 1.36f;
        var isFlat = Lighting.AmbientMode == AmbientMode.Flat;
        var ambient = Lighting.AmbientIntensity * AmbientStrength;
        var sky = Lighting.AmbientLight.Rgb * ambient;
        var ground = isFlat ? sky : Lighting.GroundColor.Rgb * ambient;
        shader.Use();
        shader.Set("uView", view);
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
        shader.Set("uShadowView", _shadow.View);
        shader.Set("uShadowTexel", _shadow.Size > 0 ? 1f / _shadow.Size : 0);
        shader.SetTexture("uShadow", _shadow.Texture, ShadowSlot);
    }

    /// <summary>Large floors cast no useful shadow, and would fill the whole shadow map.</summary>
    private static bool IsFloor(in Part part)
    {
        const float MinHalfExtent = 10;
        return part.Half is { X: > MinHalfExtent, Z: > MinHalfExtent };
    }
}
