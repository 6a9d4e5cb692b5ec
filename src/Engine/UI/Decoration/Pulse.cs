namespace Engine;

/// <summary>Grows and shrinks a little, for ever, to call for a tap.</summary>
public sealed class Pulse : Component, IFrameTick
{
    [Serialized]
    private float _size = 1.05f;

    /// <summary>Seconds from one beat to the next.</summary>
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
