namespace Vantor;

/// <summary>Tracks the current and the previous value of a vector.</summary>
public sealed class Vector3Delta
{
    [Serialized]
    private Vector3 current;

    [Serialized]
    private Vector3 past;

    public Vector3 Current => current;

    public Vector3 Past => past;

    public Vector3 Difference => current - past;

    public void Reset(Vector3 value) => current = past = value;

    public void UpdatePast() => past = current;

    public void SetCurrent(Vector3 value) => current = value;
}
