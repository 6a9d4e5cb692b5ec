namespace Vantor;

/// <summary>Runs float operations on its object's variables, identified by applier and effect.</summary>
/// <remarks>
/// It ticks only between <see cref="StartIfNot"/> and <see cref="StopIfNot"/>; stopping does not remove operations.
/// </remarks>
public sealed class FloatVariableOperatorComponent : Component
{
    /// <summary>
    /// In insertion order. An operation removed during iteration leaves an empty slot until the iteration ends.
    /// </summary>
    private readonly List<Entry> _operations = [];

    /// <summary>
    /// Returned to the pool only after iteration ends, so that an operation is not reused while it is running.
    /// </summary>
    private readonly List<IFloatOperation> _pendingReturns = [];
    private int _iterationDepth;
    private bool _isRunning;

    public bool IsInitialized { get; private set; }

    protected override void WhenDestroyed()
    {
        StopIfNot();
        ClearAllEffects();
        base.WhenDestroyed();
    }

    public void InitializeIfNot() => IsInitialized = true;

    public void StartIfNot()
    {
        if (_isRunning)
            return;
        _isRunning = true;
        StaticUpdater.onUpdate += Tick;
    }

    public void StopIfNot()
    {
        if (!_isRunning)
            return;
        _isRunning = false;
        StaticUpdater.onUpdate -= Tick;
    }

    /// <summary>Starts the operation, unless the same applier is already running the same effect.</summary>
    public void AddOperation(SceneObject applier, FloatOperationEffect effect, IFloatOperation operation)
    {
        if (HasFloatOperation(applier, effect))
        {
            Log.Info($"The effect {effect} applied by {applier} already exists!");
            return;
        }
        _operations.Add(new(applier, effect, operation));
        operation.onFinish += DropFinished;
        Begin();
        try
        {
            operation.CheckoutStart();
        }
        finally
        {
            End();
        }
    }

    public void RemoveOperation(SceneObject applier, FloatOperationEffect effect) =>
        Remove(IndexOf(applier, effect), 1);

    public void ClearAllEffects() => Remove(0, _operations.Count);

    /// <summary>Throws if there is no such operation; check <see cref="HasFloatOperation"/> first.</summary>
    public IFloatOperation GetOperation(SceneObject applier, FloatOperationEffect effect) =>
        _operations[IndexOf(applier, effect)].Operation!;

    public bool HasFloatOperation(SceneObject applier, FloatOperationEffect effect) => IndexOf(applier, effect) >= 0;

    private void Tick()
    {
        Begin();
        try
        {
            var count = _operations.Count;
            for (var i = 0; i < count; i++)
                _operations[i].Operation?.Update();
        }
        finally
        {
            End();
        }
    }

    private void Remove(int first, int count)
    {
        if (first < 0)
            return;
        Begin();
        try
        {
            for (var i = first; i < first + count; i++)
                if (_operations[i].Operation is { } operation)
                {
                    Drop(i);
                    operation.CheckoutExit();
                }
        }
        finally
        {
            End();
        }
    }

    private void DropFinished(SceneObject applier, GeneralFloatOperationEffect effect)
    {
        var index = IndexOf(applier, effect);
        if (index >= 0)
            Drop(index);
    }

    private void Drop(int index)
    {
        var operation = _operations[index].Operation!;
        operation.onFinish -= DropFinished;
        _operations[index] = default;
        _pendingReturns.Add(operation);
    }

    private int IndexOf(SceneObject applier, FloatOperationEffect effect)
    {
        for (var i = 0; i < _operations.Count; i++)
            if (_operations[i].Applier == applier && _operations[i].Effect == effect)
                return i;
        return -1;
    }

    private void Begin() => _iterationDepth++;

    private void End()
    {
        if (--_iterationDepth > 0 || _pendingReturns.Count == 0)
            return;
        _operations.RemoveAll(entry => entry.Operation is null);
        foreach (var operation in _pendingReturns)
            operation.Return();
        _pendingReturns.Clear();
    }

    private readonly record struct Entry(
        SceneObject? Applier,
        FloatOperationEffect? Effect,
        IFloatOperation? Operation
    );
}

public sealed class FloatVariableOperatorComponentCVK : CustomVariableKey<FloatVariableOperatorComponent>;

public sealed class FloatVariableOperatorVBO
    : GenericSingularVBO<FloatVariableOperatorComponentCVK, FloatVariableOperatorComponent>;
