namespace Engine;

/// <summary>Provides a value that is computed on every read.</summary>
public abstract class ValueOutput(FlowNode node, string name) : NodePort(node, name)
{
    public abstract Type ValueType { get; }

    /// <summary>A getter for an input of that type; null when the types are incompatible.</summary>
    internal abstract Func<TInput?>? GetterFor<TInput>();
}

/// <inheritdoc/>
public sealed class ValueOutput<T>(FlowNode node, string name, Func<T?> getter) : ValueOutput(node, name)
{
    public override Type ValueType => typeof(T);

    public T? Value => getter();

    internal override Func<TInput?>? GetterFor<TInput>()
        where TInput : default
    {
        if (getter is Func<TInput?> direct)
            return direct;
        if (getter is Func<int> integer && typeof(TInput) == typeof(float))
            return (Func<TInput?>)(object)new Func<float>(() => integer());
        // A failed downcast returns the default.
        if (typeof(T).IsAssignableTo(typeof(TInput)) || typeof(T).IsAssignableFrom(typeof(TInput)))
            return () => getter() is TInput value ? value : default;
        return null;
    }
}
