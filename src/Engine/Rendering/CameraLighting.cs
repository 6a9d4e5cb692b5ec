namespace Engine;

/// <summary>Overrides the scene's lighting for the camera on the same object.</summary>
public sealed class CameraLighting : Component
{
    [Serialized]
    private Color _sun = Lighting.Daylight;

    [Serialized]
    private Vector3 _toSun = new(0.55f, 0.85f, -0.35f);

    [Serialized]
    private Color _ambient;

    [Serialized]
    private Color _equator;

    [Serialized]
    private Color _ground;

    [Serialized]
    private Color _fog;

    [Serialized]
    private float _fogDensity;

    [Serialized]
    private Material? _skybox;

    /// <summary>Replaces the scene's lighting until the result is disposed.</summary>
    internal Replaced Apply() =>
        new(
            Exchange(
                new(
                    (_sun, 1, Vector3.Normalize(_toSun)),
                    (AmbientMode.Gradient, 1, _ambient, _equator, _ground, _ground),
                    (true, FogMode.ExponentialSquared, _fog, _fogDensity),
                    _skybox
                )
            )
        );

    private static Values Exchange(in Values values)
    {
        var old = new Values(
            (Lighting.SunColor, Lighting.SunIntensity, Lighting.ToSun),
            (
                Lighting.AmbientMode,
                Lighting.AmbientIntensity,
                Lighting.AmbientLight,
                Lighting.EquatorColor,
                Lighting.GroundColor,
                Lighting.ShadowColor
            ),
            (Lighting.Fog, Lighting.FogMode, Lighting.FogColor, Lighting.FogDensity),
            Lighting.Skybox
        );
        (Lighting.SunColor, Lighting.SunIntensity, Lighting.ToSun) = values.Sun;
        (
            Lighting.AmbientMode,
            Lighting.AmbientIntensity,
            Lighting.AmbientLight,
            Lighting.EquatorColor,
            Lighting.GroundColor,
            Lighting.ShadowColor
        ) = values.Ambient;
        (Lighting.Fog, Lighting.FogMode, Lighting.FogColor, Lighting.FogDensity) = values.Fog;
        Lighting.Skybox = values.Skybox;
        return old;
    }

    internal readonly record struct Values(
        (Color, float, Vector3) Sun,
        (AmbientMode, float, Color, Color, Color, Color) Ambient,
        (bool, FogMode, Color, float) Fog,
        Material? Skybox
    );

    internal readonly struct Replaced(Values? old) : IDisposable
    {
        public void Dispose()
        {
            if (old is { } values)
                Exchange(values);
        }
    }
}
