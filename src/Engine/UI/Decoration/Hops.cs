namespace Engine;

/// <summary>Lets its children hop one after the other, for as long as something is awaited.</summary>
public sealed class Hops : Component, IFrameTick
{
    /// <summary>Seconds that each one takes.</summary>
    [Serialized]
    private float _time = 0.3f;

    [Serialized]
    private float _growth = 0.4f;

    public void FrameTick()
    {
        var turn = Time.UnscaledNow / _time % Math.Max(1, Transform.ChildCount);
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            var up = (int)turn == i ? MathF.Sin((float)(turn - i) * MathF.PI) : 0;
            Transform.Children[i].LocalScale = new Vector3(1 + _growth * up, 1 + _growth * up, 1);
        }
    }
}
