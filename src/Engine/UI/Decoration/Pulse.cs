namespace Engine;

/// <summary>Pulses its object's scale continuously, to draw attention.</summary>
public sealed class Pulse : Component, IFrameTick
{
    /// <summary>The scale at the peak of a pulse.</summary>
    [Serialized]
    private float _size = 1.05f;

    /// <summary>Seconds per pulse.</summary>
    [Serialized]
    private float _period = 0.9f;

    /// <summary>When set, it pulses only while this animator's flag is true.</summary>
    [Serialized]
    private Animator? _animator;

    [Serialized]
    private string _flag = "";

    public void FrameTick()
    {
        var beat = (1 - MathF.Cos((float)(Time.UnscaledNow / _period % 1) * MathF.Tau)) / 2;
        var size = _animator?.GetBool(_flag) == false ? 1 : 1 + (_size - 1) * beat;
        Transform.LocalScale = new Vector3(size, size, 1);
    }
}
