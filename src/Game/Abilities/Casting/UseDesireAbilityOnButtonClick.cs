namespace Game;

/// <summary>Lets a button request the base body's ability.</summary>
public sealed class UseDesireAbilityOnButtonClick : MonoStateComponent
{
    [Serialized]
    private Button _triggerButton;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(
            _triggerButton,
            (b, h) => b.OnClick.AddListener(h),
            (b, h) => b.OnClick.RemoveListener(h),
            s => RQAttributes.GetBaseBodyAbilityUsage(s.Main).IsDesireUseAbility = true
        );
    }
}
