namespace Vantor;

/// <summary>An animation's root position over time.</summary>
public sealed class CurveVector3
{
    [Serialized]
    public AnimationCurve X = new();

    [Serialized]
    public AnimationCurve Y = new();

    [Serialized]
    public AnimationCurve Z = new();

    public Vector3 LastEvaluation { get; private set; }

    public Vector3 Evaluate(float time) => LastEvaluation = new(X.Evaluate(time), Y.Evaluate(time), Z.Evaluate(time));

    public CurveVector3 Copy() =>
        new()
        {
            X = X.Copy(),
            Y = Y.Copy(),
            Z = Z.Copy(),
        };
}

/// <summary>An animation's root rotation over time, as four quaternion components.</summary>
public sealed class CurveQuaternion
{
    [Serialized]
    public AnimationCurve X = new();

    [Serialized]
    public AnimationCurve Y = new();

    [Serialized]
    public AnimationCurve Z = new();

    [Serialized]
    public AnimationCurve W = new();

    public Quaternion LastEvaluation { get; private set; }

    public Quaternion Evaluate(float time) =>
        LastEvaluation = new(X.Evaluate(time), Y.Evaluate(time), Z.Evaluate(time), W.Evaluate(time));

    public CurveQuaternion Copy() =>
        new()
        {
            X = X.Copy(),
            Y = Y.Copy(),
            Z = Z.Copy(),
            W = W.Copy(),
        };
}
