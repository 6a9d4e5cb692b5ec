namespace Game;

/// <summary>Lets a button request the base body's ability.</summary>
public sealed class UseDesireAbilityOnButtonClick : MonoStateComponent
{
    [Serialized]
    private Button _triggerButton;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnClick(_triggerButton, s => RQAttributes.GetBaseBodyAbilityUsage(s.Main).IsDesireUseAbility = true);
    }
}
