namespace Vantor;

/// <summary>Plays a mixer and passes a parameter on to it.</summary>
public class OrdynParameterAnimationDataSet<TTransition, T>
    : OrdynAnimationDataSet<TTransition>,
        IOrdynParameterAnimation<T>
    where TTransition : AnimationTransition
{
    [Serialized]
    private T _parameter;

    /// <summary>Raised on every accepted set, also of an equal value: main, old, new.</summary>
    public event Action<IMainBehaviour, T, T>? onParameterChanged;

    public T Parameter
    {
        get => _parameter;
        set
        {
            var old = _parameter;
            var isAccepted = EvaluateParameterChange(old, value);
            _parameter = value;
            if (!isAccepted)
                return;
            PlayingMixerState?.Parameter = value;
            onParameterChanged?.Invoke(Main, old, value);
        }
    }

    public MixerState<T>? PlayingMixerState => PlayingState as MixerState<T>;

    protected override void BindInterfaces(IMainBehaviour main) => this.BindField<IOrdynParameterAnimation<T>>(main);

    /// <summary>Returns false to keep a change from the mixer and the listeners.</summary>
    protected virtual bool EvaluateParameterChange(T oldValue, T newValue) => true;
}

public sealed class OrdynLinearAnimationDataSet : OrdynParameterAnimationDataSet<LinearMixerTransition, float>;

public sealed class OrdynMixer2DAnimationDataSet : OrdynParameterAnimationDataSet<Vector2MixerTransition, Vector2>
{
    protected override void BindInterfaces(IMainBehaviour main)
    {
        this.BindField<IOrdynAnimation>(main);
        base.BindInterfaces(main);
    }
}
