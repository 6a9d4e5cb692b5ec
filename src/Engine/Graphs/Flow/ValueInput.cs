namespace Engine;

/// <summary>Reads the connected output, else the stored constant or variable, else the type's default.</summary>
public abstract class ValueInput(FlowNode node, string name) : NodePort(node, name)
{
    public abstract Type ValueType { get; }

    /// <summary>False when the output's type is incompatible.</summary>
    internal abstract bool TryConnect(ValueOutput output);

    internal abstract GraphParameter CreateParameter();
}

/// <inheritdoc/>
public sealed class ValueInput<T>(FlowNode node, string name, GraphParameter<T>? stored) : ValueInput(node, name)
{
    private Func<T?>? _source;

    public override Type ValueType => typeof(T);

    /// <summary>Evaluates the source on every read.</summary>
    public T? Value
    {
        get
        {
            if (_source is null)
                return stored is null ? default : stored.Value;
            if (!LoopGuard.TryEnter(this))
                return default;
            try
            {
                return _source();
            }
            finally
            {
                LoopGuard.Exit();
            }
        }
    }

    internal override bool TryConnect(ValueOutput output) => (_source = output.GetterFor<T>()) is not null;

    internal override GraphParameter CreateParameter() => new GraphParameter<T>();
}
