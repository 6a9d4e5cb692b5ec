/*
 * Draws cameras into a given framebuffer. For a camera, Collect sorts the visible parts into lists
 * by pass, DrawShadows renders the sun's depth map, and DrawScene culls and draws the lists in an
 * order that blending and depth testing depend on. The lists, batches and shadow map are fields
 * reused from camera to camera, so one camera must be collected and drawn completely before the
 * next begins. Draw stacks several cameras, while DrawAlone renders a single one.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Renders the cameras' views in passes: shadows, opaque, silhouettes, sky, then transparent.</summary>
internal sealed class SceneRenderer
{
    private const float MinHaloGlow = 0.65f;
    private const float MinHaloSizeSquared = 0.05f;
    private readonly SurfaceRenderer _shadowed = new("shadow.glsl");

    /// <summary>The shadow lookup is half of a pixel's cost, and a software rasterizer can't skip it with a branch.</summary>
    private readonly SurfaceRenderer _unshadowed = new("noshadow.glsl");
    private readonly ShaderProgram _depthShader = new("part.vert", "depth.frag");
    private readonly ShaderProgram _haloShader = new("halo.vert", "halo.frag");
    private readonly SkyRenderer _sky = new();
    private readonly SilhouetteRenderer _silhouettes = new();
    private readonly ShadowMap _shadow = new();
    private readonly MeshBuffers _meshes = new();
    /// <summary>
    /// Includes parts outside the view, because they can still cast shadows into it.
    /// </summary>
    private readonly PartList _allParts = new();
    private readonly PartBatch _shadowCasters = new();
    private readonly OcclusionCuller _culler = new();
    private readonly PartList _opaque = new();
    private readonly PartBatch _transparent = new();
    private readonly PartBatch _glowing = new();
    private readonly List<Renderer> _meshRenderers = [];

    /// <summary>Renders into a framebuffer; 0 is the window.</summary>
    public void Draw(uint target, int width, int height)
    {
        // A camera with a sky overdraws all earlier cameras, so start at the last such camera.
        var first = Camera.All.Count - 1;
        // With a sky camera, another sky camera and an overlay, this stops at index 1 and skips
        // the first. Index 0 is accepted even if it is an overlay; without cameras, first is -1
        // and the loop below doesn't run.
        while (first > 0 && Camera.All[first].IsOverlay)
            first--;
        for (var i = Math.Max(0, first); i < Camera.All.Count; i++)
        {
            var (camera, isFirst) = (Camera.All[i], i == first);
            // Disposed at the end of the iteration, so the camera's lighting covers its shadows as
            // well as its drawing.
            using var lighting = camera.GetComponent<CameraLighting>()?.Apply() ?? default;
            Collect(camera);
            // Cameras after the first are overlays and reuse its shadow map. Begin has to follow,
            // since the shadow pass binds its own framebuffer and viewport.
            if (isFirst)
                DrawShadows(camera);
            Begin(target, width, height);
            // With color writes off, the clear resets only depth. The overlay then draws over the
            // earlier picture without being hidden by its geometry.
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
        // Clearing respects the depth mask, so it must be on before the caller clears.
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
        _opaque.Clear();
        _transparent.Parts.Clear();
        _glowing.Parts.Clear();
        _silhouettes.BeginFrame(camera);
        var frustum = camera.Frustum;
        foreach (var renderer in Renderer.Shown)
        {
            if (!camera.CullingMask.Contains(renderer.SceneObject.Layer))
                continue;
            var first = _allParts.Count;
            renderer.AddParts(_allParts);
            // The slice holds just what this renderer added.
            foreach (ref readonly var part in _allParts.Parts[first..])
                if (frustum.Intersects(part))
                    AddToPasses(renderer, part);
            if (renderer is IMeshSource && frustum.Intersects(renderer.Bounds))
                _meshRenderers.Add(renderer);
        }
        // Highest first, which the height adjustment in DrawMeshes relies on.
        _meshRenderers.Sort(static (a, b) => Height(b).CompareTo(Height(a)));
        _glowing.Upload();
        // Blending needs the farther parts to be drawn already when a nearer one covers them.
        _transparent.Parts.SortFarFirst(camera.Transform.Forward);
        _transparent.Upload();
    }

    private void AddToPasses(Renderer renderer, in Part part)
    {
        if (!part.IsOpaque)
            _transparent.Parts.Add() = part;
        else if (!_silhouettes.TryAdd(renderer, part))
            _opaque.Add() = part;
        // A halo comes on top of the part's normal pass. Tiny parts get none: half extents of 0.1
        // on each axis give 0.03, too small, while 0.2 gives 0.12.
        if (part.Glow >= MinHaloGlow && part.Half.LengthSquared() > MinHaloSizeSquared)
            _glowing.Parts.Add() = part;
    }

    private void DrawShadows(Camera camera)
    {
        // Without sunlight the size is 0; Reaches and ShowsOn then return false, and CullOpaque
        // sends everything to the unshadowed shader.
        _shadow.Aim(camera, Lighting.SunIntensity > 0 ? RenderSettings.Active.ShadowResolution : 0);
        if (_shadow.Size == 0)
            return;
        var (view, toSun) = (camera.Frustum, Lighting.ToSun);
        _shadowCasters.Parts.Clear();
        // Goes through the parts out of view too, keeping those whose shadow can fall into the
        // view.
        foreach (ref readonly var part in _allParts.Parts)
            if (part.CastsShadow && !IsFloor(part) && _shadow.Reaches(part) && view.IntersectsShadow(part, toSun))
                _shadowCasters.Parts.Add() = part;
        _shadowCasters.Upload();
        _shadow.Begin();
        _depthShader.Use();
        _depthShader.Set("uView", _shadow.View);
        _shadowCasters.Draw();
    }

    private void DrawScene(Camera camera, bool hasSky)
    {
        // Must come before the sky, which is given the culler with this camera's results.
        CullOpaque(camera);
        Rlgl.DisableColorBlend();
        _shadowed.Flush(camera, _shadow);
        _unshadowed.Flush(camera, _shadow);
        DrawMeshes(opaque: true);
        // DrawMeshes may have left the shader set up for a mesh, so it is switched back to parts.
        _shadowed.UseForParts();
        _silhouettes.Draw();
        if (hasSky)
            _sky.Draw(camera, _culler);
        // Stays on after this method returns, on the early return as well.
        Rlgl.EnableColorBlend();
        DrawHalos(camera);
        if (_transparent.Parts.Count == 0 && _meshRenderers.Count == 0)
            return;
        // Transparent parts are still hidden by opaque ones, but write no depth and so can't hide
        // one another.
        Rlgl.DisableDepthMask();
        _shadowed.UseForParts();
        _transparent.Draw();
        Rlgl.EnableDepthMask();
        // With depth, only the highest of several overlapping view cones shows. A crowd's would add up to a solid color.
        DrawMeshes(opaque: false);
    }

    /// <summary>Hands what is visible of the opaque parts to the cheapest shader that draws it correctly.</summary>
    private void CullOpaque(Camera camera)
    {
        _culler.Cull(camera, _opaque.Parts);
        foreach (ref readonly var part in _culler.Whole)
            (_shadow.Reaches(part) ? _shadowed : _unshadowed).Boxes.Parts.Add() = part;
        var pieces = _culler.Pieces;
        // Every three vertices form a triangle. Unlike whole parts, triangles are also tested for
        // facing the sun, so those turned away get the cheaper shader even inside the map.
        for (var i = 0; i < pieces.Length; i += 3)
        {
            var isShadowed = _shadow.ShowsOn(pieces[i].Position, pieces[i + 1].Position, pieces[i + 2].Position);
            (isShadowed ? _shadowed : _unshadowed).Pieces.Vertices.AddRange(pieces.Slice(i, 3));
        }
    }

    private void DrawHalos(Camera camera)
    {
        if (_glowing.Parts.Count == 0)
            return;
        // A halo that wrote depth would cut a square hole into the transparent parts drawn later.
        Rlgl.DisableDepthMask();
        _haloShader.Use();
        _haloShader.Set("uView", camera.ViewProjection);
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
        // Keeps flat meshes of the same height apart in the depth buffer.
        const float Gap = 0.002f;
        var height = float.PositiveInfinity;
        foreach (var renderer in _meshRenderers)
        {
            var material = renderer.DrawnMaterial;
            var source = (IMeshSource)renderer;
            // The comparison runs first, so this skips meshes that belong to the other pass.
            if (material.Color.A >= 1 != opaque || source.DrawnMesh is not { } mesh)
                continue;
            var shine = new Vector4((material.Emission ?? Color.Black).Rgb, material.Glow ?? 0);
            var pose = source.Pose;
            // Only ever lowers a mesh: heights 1, 1 and 0.5 become 1, 0.998 and 0.5. The change is
            // made to a local copy of the pose.
            if (!opaque)
                height = pose.M42 = MathF.Min(pose.M42, height - Gap);
            _shadowed.UseForMesh(pose, material.Color.ToVector(), shine);
            _meshes.Draw(mesh);
        }
    }

    /// <summary>
    /// M42 is the vertical translation. The cast holds because Collect adds only mesh sources to
    /// the list.
    /// </summary>
    private static float Height(Renderer renderer) => ((IMeshSource)renderer).Pose.M42;

    /// <summary>Large floors cast no useful shadow, and would fill the whole shadow map.</summary>
    private static bool IsFloor(in Part part)
    {
        const float MinHalfExtent = 10;
        // Both directions must exceed 20 units in full, so a wall 30 long and 1 thick still casts
        // a shadow.
        return part.Half is { X: > MinHalfExtent, Z: > MinHalfExtent };
    }
}
