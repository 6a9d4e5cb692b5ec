namespace Vantor;

/// <summary>Makes its card the one hovered card when it is clicked, and keeps the card's hovered flag.</summary>
public sealed class StoreItemHoverHandlerState : MonoStateComponent
{
    [Serialized]
    private boolCVK _isHoveredCVK;

    /// <summary>Shared by all cards: the one that is hovered now.</summary>
    [Serialized]
    private SceneObjectCVK _hoveredButtonCVK;

    [Serialized]
    private Button _hoverButton;

    private IVariable<bool> _isHovered;
    private IVariable<SceneObject> _hoveredButton;

    public void Hover()
    {
        if (IsRunning && !_isHovered.Value)
            _hoveredButton.Value = Actor.SceneObject;
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _hoveredButton = _hoveredButtonCVK.Get(VariableBlackboard)!;
        _isHovered = _isHoveredCVK.Get(VariableBlackboard)!;
        this.Subscribe(_hoveredButton, (s, _) => s.Evaluate());
        this.OnClick(_hoverButton, s => s.Hover());
        Evaluate();
    }

    private void Evaluate() => _isHovered.Value = _hoveredButton.Value == Actor.SceneObject;
}
