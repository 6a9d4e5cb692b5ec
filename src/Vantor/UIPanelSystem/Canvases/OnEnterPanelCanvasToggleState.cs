namespace Vantor;

/// <summary>Switches the canvas on the actor's movement transform; a disabled canvas is neither drawn nor hit by pointers.</summary>
public sealed class OnEnterPanelCanvasToggleState : MonoStateComponent
{
    [Serialized]
    private bool _isEnabled;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        if (Actor.MovementTransform.GetComponent<Canvas>() is { } canvas)
            canvas.Enabled = _isEnabled;
    }
}
