namespace Vantor;

/// <summary>Reports how far the pointer was dragged in the last frame. Its owner calls <see cref="UpdateAll"/> every frame.</summary>
public sealed class DragInput : PointerReader
{
    /// <summary>The value reported for a drag whose length is the screen's width plus its height.</summary>
    [Serialized]
    private float _totalReferencePixels = 1000;

    private Vector2 _deltaVector;
    private Vector2? _previous;

    public Vector2 DeltaVector => _deltaVector * _totalReferencePixels / ScreenSpan;

    public void UpdateAll()
    {
        Vector2? current = IsTouching ? InputPosition.AsVector2() : null;
        _deltaVector = current - _previous ?? Vector2.Zero;
        _previous = current;
    }
}
