namespace Game;

/// <summary>Shrinks a panel's dialog box and fades the whole panel in real time, then finishes.</summary>
public sealed class DismissPanelState : MonoStateComponent
{
    private const float Duration = 0.18f;
    private const float EndScale = 0.8f;

    [Serialized]
    private CanvasGroup _group;

    [Serialized]
    private Transform _sheet;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        if (!SceneObject.ActiveInHierarchy || Main.IsBeingDestroyed)
        {
            FinishIfNot();
            return;
        }
        Tweens.Float(this, 0, 1, Duration, Show).Ease(Ease.InBack).Unscaled().OnDone(FinishIfNot);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        Tweens.StopAll(this);
        Show(0);
    }

    private void Show(float progress)
    {
        _group.Alpha = 1 - progress;
        _sheet.LocalScale = new Vector3(new Vector2(float.Lerp(1, EndScale, progress)), 1);
    }
}
