namespace Engine;

/// <summary>A loading indicator that makes its children pulse one after another.</summary>
public sealed class Hops : Component, IFrameTick
{
    /// <summary>Seconds per child.</summary>
    [Serialized]
    private float _time = 0.3f;

    /// <summary>The scale that a child gains at its peak.</summary>
    [Serialized]
    private float _growth = 0.4f;

    public void FrameTick()
    {
        var phase = Time.UnscaledNow / _time % Math.Max(1, Transform.ChildCount);
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            var pulse = (int)phase == i ? MathF.Sin((float)(phase - i) * MathF.PI) : 0;
            Transform.Children[i].LocalScale = new Vector3(1 + _growth * pulse, 1 + _growth * pulse, 1);
        }
    }
}
