namespace Vantor;

public sealed class BoolVariable : CustomVariable<bool>;

public sealed class Vector2Variable : CustomVariable<Vector2>;

public sealed class QuaternionVariable : CustomVariable<Quaternion>;

public sealed class Vector3Variable : CustomVariable<Vector3>
{
    public override bool ContributionSupported => true;

    protected override ContributionHandler<Vector3> InitializeContribution() =>
        new Vector3ContributionHandler().For(this);
}

/// <summary>Compares strings by value, treating null and empty as equal.</summary>
public sealed class StringVariable : CustomVariable<string>
{
    protected override bool EvaluateIsChanged(string? oldValue, string? newValue) =>
        (oldValue ?? "") != (newValue ?? "");
}

/// <summary>Compares values by reference.</summary>
public sealed class ClassVariable<T> : CustomVariable<T>
{
    protected override bool EvaluateIsChanged(T oldValue, T newValue) => !ReferenceEquals(oldValue, newValue);
}

/// <summary>Compares by reference, treating a destroyed object as null.</summary>
public class EngineObjectVariable<T> : CustomVariable<T>
{
    protected override bool EvaluateIsChanged(T oldValue, T newValue) =>
        (Alive(oldValue) || Alive(newValue)) && !ReferenceEquals(oldValue, newValue);
}

public interface IComponentVariable
{
    Transform? ComponentTransform { get; }
}

/// <summary>Caches the transform of the last non-null component assigned.</summary>
public sealed class ComponentVariable<T> : EngineObjectVariable<T>, IComponentVariable
{
    public Transform? ComponentTransform { get; private set; }

    protected override void OnValueSet()
    {
        base.OnValueSet();
        if (Alive(Value) && Value is Component component)
            ComponentTransform = component.Transform;
    }
}
