namespace Engine;

/// <summary>Emits particles from random points of a mesh.</summary>
public sealed class VisualEffect : Component, IFrameTick
{
    /// <summary>
    /// Defines the particles' appearance. It is moved to each emission point, so it needs its own object.
    /// </summary>
    [Serialized]
    private ParticleSystem _particles;

    /// <summary>Particles per second.</summary>
    [Serialized]
    private float _rate = 60;

    private float _accumulator;

    /// <summary>In world space. Nothing is emitted without it.</summary>
    public Mesh? Mesh { get; set; }

    public void FrameTick()
    {
        if (Mesh is not { Points.Length: > 0 })
            return;
        for (_accumulator += _rate * Time.Delta; _accumulator >= 1; _accumulator--)
        {
            _particles.Transform.Position = Mesh.Points[Rng.Range(0, Mesh.Points.Length)];
            _particles.Emit(1);
        }
    }
}
