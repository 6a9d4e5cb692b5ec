namespace Game;

/// <summary>Starts the selected ability of a body slot and keeps the slot busy until that ability ends.</summary>
public sealed class AbilityHandlerState : MonoStateComponent
{
    /// <summary>The key of the slot's usage data.</summary>
    [Serialized]
    private string _bodyType = "BaseBody";

    /// <summary>The attribute that multiplies the cooldown.</summary>
    [Serialized]
    private GenericKey _cooldownAttKey;

    // Not scoped: an ability that refuses to be cancelled outlives the state and must still free the slot.
    private readonly Action<IMainBehaviour> _onFinished;
    private readonly Action<IMainBehaviour> _onCancelled;
    private OrdynNumericAttributeDataSet _cooldownAttribute;
    private AbilityUsageDataSet _abilityUsageData;
    private AbilityTypeDataSet _currentAbilityTypeData;
    private OrdynGeneralAbilityDataSet? _abilityDataCurrent;
    private Subscription? _canUseChanged;
    private bool _isAbilityFinished = true;

    public AbilityHandlerState() => (_onFinished, _onCancelled) = (_ => OnFinished(), _ => Release());

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _cooldownAttribute = Main.GetDataSet<OrdynNumericAttributeDataSet>(_cooldownAttKey.ID);
        _abilityUsageData = Main.GetDataSet<AbilityUsageDataSet>(_bodyType);
        var abilities = _abilityUsageData.TryGetCurrentAbilityType();
        if (!_abilityUsageData.CanUseAbilities || abilities is not { HasCurrentAbility: true })
        {
            FreeSlot();
            return;
        }
        _currentAbilityTypeData = abilities;
        if (abilities.GetCurrentAbilityData().AbilityPrefab is { } prefab)
            StartAbility(prefab);
        else
            FreeSlot();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (!_isAbilityFinished)
            CancelAbility();
    }

    private void StartAbility(SceneObject prefab)
    {
        _abilityUsageData.IsBusyUsingAbility = true;
        var ability = Main.GOPool!.Retrieve(prefab, Main.MovementTransform)!.GetComponent<IMainBehaviour>()!;
        ability.InitializeIfNot();
        _abilityDataCurrent = ability.GetDataSet<OrdynGeneralAbilityDataSet>();
        _abilityDataCurrent.AbilityUser = Main;
        _isAbilityFinished = false;
        SubscribeTo(ability);
        _abilityDataCurrent.CheckoutAbilityBeginning();
        if (VDebug.LogsEnabled && Main.ContainsTag("Occupied"))
            VDebug.Log($"Ability Start : {Main.Name}-{ability.Name}", this);
        if (ability.TryGetDataSet<VantMainUsedMainDataSet>() is { } use)
            use.BeginUse(Main);
        else
            ability.BeginIfNot();
        // The ability's first step exited this state before the ability could subscribe to cancel requests.
        if (!IsRunning && !_isAbilityFinished)
            CancelAbility();
    }

    private void SubscribeTo(IMainBehaviour ability)
    {
        _abilityDataCurrent!.onAbilityFinished += _onFinished;
        _abilityDataCurrent.onAbilityCancelled += _onCancelled;
        // A main that is stopped externally, such as at the end of a level, raises no finish event.
        ability.onMainStop += _onCancelled;
        this.Subscribe(
            _abilityUsageData,
            (d, h) => d.onRequestCancelCurrentAbility += h,
            (d, h) => d.onRequestCancelCurrentAbility -= h,
            s => s.CancelAbility()
        );
        _canUseChanged = this.Subscribe(
            _abilityUsageData,
            (d, h) => d.onCanUseAbilitiesChanged += h,
            (d, h) => d.onCanUseAbilitiesChanged -= h,
            (AbilityHandlerState s, IMainBehaviour _, bool _, bool _) => s.CancelAbility()
        );
    }

    private void CancelAbility()
    {
        // A released instance may already belong to another user.
        if (_abilityDataCurrent?.AbilityUser == Main)
            _abilityDataCurrent.RequestCancelAbility();
    }

    private void OnFinished()
    {
        Release();
        _abilityUsageData.NotifyAbilityFinish();
    }

    private void Release()
    {
        if (_isAbilityFinished)
            return;
        _isAbilityFinished = true;
        _abilityDataCurrent!.onAbilityFinished -= _onFinished;
        _abilityDataCurrent.onAbilityCancelled -= _onCancelled;
        _abilityDataCurrent.Main.onMainStop -= _onCancelled;
        _canUseChanged?.Release();
        FreeSlot();
        if (_currentAbilityTypeData.HasCurrentAbility)
            _abilityUsageData.GlobalCooldown =
                _currentAbilityTypeData.GetCurrentAbilityData().AbilityCooldown * _cooldownAttribute.Current;
    }

    private void FreeSlot()
    {
        _abilityUsageData.IsBusyUsingAbility = false;
        _abilityUsageData.IsDesireUseAbility = false;
    }
}
