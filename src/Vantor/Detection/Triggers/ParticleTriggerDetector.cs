/*
 * Supplies a detector without a collider, so code that toggles Collider must accept null. Its
 * event args name no owner, pointer or main.
 */
using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>A placeholder detector that never raises events.</summary>
public sealed class ParticleTriggerDetector : BaseTriggerDetector
{
    [Serialized, SuppressMessage("Style", "IDE0051")]
    private ParticleSystem? _particleSystem;

    public override Collider? Collider => null;

    protected override TriggerEventArgs Describe(Collider other) => new() { Detector = this, OtherCollider = other };
}
