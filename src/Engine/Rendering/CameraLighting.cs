/*
 * Swaps one camera's sun, ambient, sky and fog settings into the global Lighting state for a
 * limited time. Apply saves the four groups of values as tuples, overwrites them from the
 * serialized fields, and returns a struct whose Dispose writes the saved values back. Nested uses
 * must be disposed in reverse order, or an older state is restored too early.
 */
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
    internal Replaced Apply()
    {
        var scene = new Replaced((Lighting.Sun, Lighting.Ambience, Lighting.Shades, Lighting.FogLook));
        Lighting.Sun = (_sun, 1, Vector3.Normalize(_toSun));
        Lighting.Ambience = (_ambient, 1, _skybox, AmbientMode.Gradient, true);
        // The ground color doubles as the shadow tint, the third value of Shades.
        Lighting.Shades = (_equator, _ground, _ground);
        Lighting.FogLook = (_fog, FogMode.ExponentialSquared, _fogDensity, Lighting.FogStart, Lighting.FogEnd);
        return scene;
    }

    internal readonly struct Replaced(
        (
            (Color, float, Vector3),
            (Color, float, Material?, AmbientMode, bool),
            (Color, Color, Color),
            (Color, FogMode, float, float, float)
        )? scene
    ) : IDisposable
    {
        public void Dispose()
        {
            // A default instance holds null, so disposing it leaves the lighting unchanged.
            if (scene is { } values)
                (Lighting.Sun, Lighting.Ambience, Lighting.Shades, Lighting.FogLook) = values;
        }
    }
}
