namespace Vantor;

/// <summary>Puts an animated panel into the end pose of a clip without playing it, and finishes at once.</summary>
public abstract class PanelMockState : MonoStateComponent
{
    /// <summary>Just short of the end, so that the clip still ends by itself.</summary>
    private const float EndTime = 0.99f;

    [Serialized]
    private ClipsterComponentCVK _clipsterCVK;

    protected void JumpToEnd(VarField<AnimationClipCVK, AnimationClip> clip)
    {
        clip.Get(VariableBlackboard);
        _clipsterCVK.Get(VariableBlackboard!)!.Value.Play(clip.Value, 0, FadeMode.FromStart).NormalizedTime = EndTime;
    }
}

/// <summary>Serves a request to open or close without animation, and clears that request when it is left.</summary>
public abstract class ImmediatePanelMockState : PanelMockState
{
    [Serialized]
    private VarField<AnimationClipCVK, AnimationClip> _clip = new();

    [Serialized]
    private boolCVK _immediateTriggerCVK;

    private IVariable<bool>? _immediateTrigger;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _immediateTrigger = _immediateTriggerCVK.Get(VariableBlackboard!);
        JumpToEnd(_clip);
        FinishIfNot();
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _immediateTrigger?.Value = false;
    }
}

public sealed class ImmediateBeginPanelMockState : ImmediatePanelMockState;

public sealed class ImmediateStopPanelMockState : ImmediatePanelMockState;

/// <summary>Puts a panel into its closed pose, so that it doesn't block pointers.</summary>
public sealed class InitializeAnimatedPanelMockState : PanelMockState
{
    [Serialized]
    private SceneObjectCVK _panelMainParentCVK;

    [Serialized]
    private VarField<AnimationClipCVK, AnimationClip> _closingClip = new();

    [Serialized]
    private CanvasGroupCVK _panelCanvasGroupCVK;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _panelMainParentCVK.Get(VariableBlackboard!)!.Value.SetActive(true);
        JumpToEnd(_closingClip);
        _panelCanvasGroupCVK.Get(VariableBlackboard!)!.Value.BlocksRaycasts = false;
        FinishIfNot();
    }
}
