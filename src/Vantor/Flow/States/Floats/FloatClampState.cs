/*
 * Drives each delegator in its list through Begin on enter and Stop on exit. Begin resolves the
 * variables, pulls the current value into range and then registers a callback that adjusts later
 * delegated writes. The bounds are read at each such write, but moving a bound does not by itself
 * adjust the current value.
 */
namespace Vantor;

/// <summary>Clamps variables while it runs. Only delegated writes are clamped; plain writes bypass it.</summary>
public sealed class FloatClampState : MonoStateComponent
{
    [Serialized]
    private List<ClampDelegator> _delegators = [];

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        foreach (var delegator in _delegators)
            delegator.Begin(VariableBlackboard);
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        foreach (var delegator in _delegators)
            delegator.Stop();
    }

    /// <summary>Clamps one variable between two others, which can change at run time.</summary>
    public sealed class ClampDelegator
    {
        [Serialized]
        private VariableField<floatCVK, float> _current = new();

        [Serialized]
        private VariableField<floatCVK, float> _min = new();

        [Serialized]
        private VariableField<floatCVK, float> _max = new();

        private readonly Action<VariableDelegateResult<float>> _clamp;
        /// <summary>
        /// The variable that Begin registered with, kept so that Stop unregisters from that same
        /// one.
        /// </summary>
        private IVariable<float>? _clamped;

        public ClampDelegator() => _clamp = Clamp;

        public void Begin(IVariableBlackboard? blackboard)
        {
            _clamped = _current.Get(blackboard);
            _min.Get(blackboard);
            _max.Get(blackboard);
            if (_current.Value > _max.Value)
                _current.Value = _max.Value;
            if (_current.Value < _min.Value)
                _current.Value = _min.Value;
            _clamped?.RegisterChangeDelegator(_clamp);
        }

        public void Stop() => _clamped?.UnregisterChangeDelegator(_clamp);

        /// <summary>
        /// Sets FinalValue only when the new value is out of range: with bounds of 0 and 100, 120
        /// becomes 100, -5 becomes 0 and 40 is left alone.
        /// </summary>
        private void Clamp(VariableDelegateResult<float> write)
        {
            if (write.NewValue > _max.Value)
                write.FinalValue = _max.Value;
            else if (write.NewValue < _min.Value)
                write.FinalValue = _min.Value;
        }
    }
}
