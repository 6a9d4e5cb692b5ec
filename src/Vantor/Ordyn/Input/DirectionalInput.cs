namespace Vantor;

/// <summary>Input with a direction and a strength.</summary>
public abstract class DirectionalInput : InputGenerator
{
    public abstract float OutputMagnitude { get; }

    public abstract Vector2 OutputVector { get; }

    public abstract float NormalizedOutputMagnitude { get; }

    public abstract Vector2 NormalizedOutputVector { get; }
}
