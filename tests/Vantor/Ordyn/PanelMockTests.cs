namespace Tests;

public sealed class PanelMockTests : DetectionTest
{
    [Fact]
    public void Mock_states_jump_to_the_end_pose_and_finish_at_once()
    {
        var panel = new SceneObject("Panel");
        var (player, group) = (panel.AddComponent<AnimationPlayer>(), panel.AddComponent<CanvasGroup>());
        panel.SetActive(false);
        var playerKey = Key<ClipsterComponentCVK, AnimationPlayer>(player);
        var clip = new VarField<AnimationClipCVK, AnimationClip>(
            Resources.Load<AnimationClip>("Characters/Motions/Stab")!
        );
        var initialize = Authored.Make<InitializeAnimatedPanelMockState>(
            ("_clipsterCVK", playerKey),
            ("_closingClip", clip),
            ("_panelMainParentCVK", Key<SceneObjectCVK, SceneObject>(panel)),
            ("_panelCanvasGroupCVK", Key<CanvasGroupCVK, CanvasGroup>(group))
        );
        var request = Key<boolCVK, bool>(true);
        var begin = Authored.Make<ImmediateBeginPanelMockState>(
            ("_clipsterCVK", playerKey),
            ("_clip", clip.Copy()),
            ("_immediateTriggerCVK", request)
        );

        foreach (var state in new MonoStateComponent[] { initialize, begin })
        {
            state.CheckoutEnter(Owner);
            Assert.True(state.IsFinished);
            Assert.Equal(0.99f, player.Layers[0].Current!.NormalizedTime, 0.001f);
            Assert.True(request.Get(Owner.VariableBlackboard)!.Value);
            state.CheckoutExit();
            Clock.Frames(3);
        }

        Assert.Equal(
            (true, false, false),
            (panel.ActiveSelf, group.BlocksRaycasts, request.Get(Owner.VariableBlackboard)!.Value)
        );
    }
}
