namespace Engine.Desktop;

/// <summary>Draws the sky wherever the scene has drawn nothing.</summary>
internal sealed class SkyRenderer
{
    private readonly ShaderProgram _shader = new("sky.vert", "sky.frag");
    private readonly TriangleBatch _visible = new(capacity: 512);

    public void Draw(Camera camera, OcclusionCuller culler)
    {
        _visible.Vertices.Clear();
        culler.AddBackdrop([Corner(-1, -1), Corner(1, -1), Corner(1, 1), Corner(-1, 1)], _visible.Vertices);
        _visible.Upload();
        var sky = EngineObject.Alive(Lighting.Skybox) ? Lighting.Skybox : null;
        var isColored = sky?.Has("_SkyColor") ?? false;
        _shader.Use();
        _shader.Set("uTop", isColored ? sky!.GetColor("_SkyColor").Rgb : DefaultSkyColor());
        _shader.Set("uHorizon", (isColored ? sky!.GetColor("_HorizonColor") : Lighting.FogColor).Rgb);
        _shader.Set("uBottom", HorizonHeight(camera) + (sky?.GetFloat("_SkyboxOffset") ?? 0));
        _shader.Set("uView", camera.ViewProjection);
        _visible.Draw();

        // Just beyond the screen's corners, and just short of the far plane, where geometry ends.
        Vector4 Corner(float x, float y) =>
            new(camera.ViewportToWorldPoint(new Vector3(0.5f + x * 0.501f, 0.5f + y * 0.501f, camera.Far * 0.99f)), 1);
    }

    /// <summary>
    /// The viewport height, 0 to 1, at which the sky has the horizon color: at the horizon, or slightly above the
    /// center when the camera looks down so far that the horizon is off screen.
    /// </summary>
    private static float HorizonHeight(Camera camera)
    {
        const float OffScreenHeight = 0.55f;
        var forward = camera.Transform.Forward * new Vector3(1, 0, 1);
        if (camera.Orthographic || forward.LengthSquared() < 0.0001f)
            return OffScreenHeight;
        var horizon = camera.WorldToViewportPoint(camera.Transform.Position + forward).Y;
        return MathUtil.Lerp(OffScreenHeight, horizon, (1.05f - horizon) / 0.15f);
    }

    /// <summary>A mix of the fog and ambient colors by day; darker than the fog at night.</summary>
    private static Vector3 DefaultSkyColor()
    {
        var horizon = Lighting.FogColor.Rgb;
        var day = (horizon + Lighting.AmbientLight.Rgb) / 2;
        return Vector3.Lerp(horizon * 0.7f, day, Math.Clamp(Lighting.SunIntensity, 0, 1));
    }
}
