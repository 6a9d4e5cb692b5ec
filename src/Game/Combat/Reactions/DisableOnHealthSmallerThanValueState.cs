namespace Game;

/// <summary>Disables its main once health falls to a threshold, as when a boss kneels instead of dying.</summary>
public sealed class DisableOnHealthSmallerThanValueState : HealthReactionState
{
    /// <summary>Health can't fall below the threshold while the state runs.</summary>
    [Serialized]
    private bool _alsoClampsOnValue = true;

    /// <summary>The health threshold.</summary>
    [Serialized]
    private float _valueRequired = 1;

    /// <summary>Ends the active disable first, whatever its priority.</summary>
    [Serialized]
    private bool _clearDisables;

    [Serialized]
    private SceneObject _disablePrefab;

    private readonly Func<IMainBehaviour, float, float, float> _clamp;

    public DisableOnHealthSmallerThanValueState() => _clamp = (_, _, now) => Math.Max(now, _valueRequired);

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        if (_alsoClampsOnValue)
            Health.onDelegateValue += _clamp;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Health.onDelegateValue -= _clamp;
    }

    protected override void OnHealthChanged(float old, float now)
    {
        if (Health.Current > _valueRequired)
            return;
        var receiver = Main.GetDataSet<OrdynDisableReceiverDataSet>();
        if (_clearDisables)
            receiver.ActiveDisablePrefab = null;
        receiver.ActiveDisablePrefab = _disablePrefab;
        VDebug.Log("Applying Disable " + _disablePrefab.Name);
    }
}
