namespace Game;

/// <summary>A state that reacts to every change of its main's health.</summary>
public abstract class HealthReactionState : MonoStateComponent
{
    /// <summary>The standard health attribute when null.</summary>
    [Serialized]
    private GenericKey? _healthAttributeKey;

    protected OrdynNumericAttributeDataSet Health { get; private set; }

    protected virtual GenericKey HealthKey => _healthAttributeKey ?? RQAttributes.HealthAttribute;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Health = Main.GetDataSet<OrdynNumericAttributeDataSet>(HealthKey.ID);
        this.OnValueChanged(Health, (s, _, old, now) => s.OnHealthChanged(old, now));
    }

    protected abstract void OnHealthChanged(float old, float now);
}
