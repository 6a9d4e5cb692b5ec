/*
 * Carries a clicked button's name through a blackboard variable and formats it as an event name.
 */
namespace Game;

public readonly record struct UIButtonClickEvent(string ButtonName)
{
    /// <summary>
    /// Button "Play" on level 7 gives "UIClickEvent:Play:Level_007".
    /// </summary>
    public string GetEventName(int level) => $"UIClickEvent:{ButtonName}:Level_{level:000}";
}

public sealed class UIButtonClickEventCVK : CustomVariableKey<UIButtonClickEvent>;

public sealed class UIButtonClickEventVBO : VariableBlackboardOverrider
{
    [Serialized]
    private UIButtonClickEventCVK _key;

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) =>
        blackboard.SetValueOrCreateNewAndSet(_key, _key.CreateBaseVariable());
}
