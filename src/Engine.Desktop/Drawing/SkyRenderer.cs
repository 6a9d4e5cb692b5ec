using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Fills what the scene leaves free with the sky.</summary>
internal sealed class SkyRenderer
{
    private readonly ShaderProgram _shader = new("picture.vert", "sky.frag");
    private readonly uint _nothing = Rlgl.LoadVertexArray();

    public void Draw(Camera camera)
    {
        var sky = EngineObject.Alive(Lighting.Skybox) ? Lighting.Skybox : null;
        var isColored = sky?.Has("_SkyColor") ?? false;
        _shader.Use();
        _shader.Set("uTop", isColored ? sky!.GetColor("_SkyColor").Rgb : PlainSky());
        _shader.Set("uHorizon", (isColored ? sky!.GetColor("_HorizonColor") : Lighting.FogColor).Rgb);
        _shader.Set("uBottom", Bottom(camera) + (sky?.GetFloat("_SkyboxOffset") ?? 0));
        Rlgl.EnableVertexArray(_nothing);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
    }

    /// <summary>
    /// Where in the picture, 0 to 1, the sky has the horizon's colour: at the horizon, or a little above the middle
    /// when the camera looks down so far that the horizon is out of sight.
    /// </summary>
    private static float Bottom(Camera camera)
    {
        const float OutOfSight = 0.55f;
        var ahead = camera.Transform.Forward * new Vector3(1, 0, 1);
        if (camera.Orthographic || ahead.LengthSquared() < 0.0001f)
            return OutOfSight;
        var horizon = camera.WorldToViewportPoint(camera.Transform.Position + ahead).Y;
        return MathUtil.Lerp(OutOfSight, horizon, (1.05f - horizon) / 0.15f);
    }

    /// <summary>Between the colours of fog and ambient light by day, darker than the fog at night.</summary>
    private static Vector3 PlainSky()
    {
        var horizon = Lighting.FogColor.Rgb;
        var day = (horizon + Lighting.AmbientLight.Rgb) / 2;
        return Vector3.Lerp(horizon * 0.7f, day, Math.Clamp(Lighting.SunIntensity, 0, 1));
    }
}
