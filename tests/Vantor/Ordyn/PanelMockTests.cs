/*
 * Tests panel states that skip their animation, and the pieces that hand a panel's components to
 * states. Values travel through keys: a test binds a key to a component or flag in the owner's
 * blackboard, gives the key to a state or overrider, and reads the outcome from the component or
 * through the same key. States are driven by hand with CheckoutEnter and CheckoutExit.
 */
namespace Tests;

public sealed class PanelMockTests : DetectionTest
{
    /// <summary>
    /// Enters the three states in turn on one player. Finishing has to be visible straight after
    /// CheckoutEnter, before a frame has passed, with the clip already at 0.99 of its length.
    /// </summary>
    [Fact]
    public void Mock_states_jump_to_the_end_pose_and_finish_at_once()
    {
        var panel = new SceneObject("Panel");
        var (player, group) = (panel.AddComponent<AnimationPlayer>(), panel.AddComponent<CanvasGroup>());
        // Starting inactive makes the final ActiveSelf check meaningful: the panel has to be
        // switched on along the way. Only the initialising state receives the keys of the panel
        // and its canvas group.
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
        // This trigger goes to the begin state alone, while the stop state gets a separate one. It
        // must therefore stay true through the first two states and through the entry of the
        // third, and be false only after that one has been left.
        var request = Key<boolCVK, bool>(true);
        var stop = Authored.Make<ImmediateStopPanelMockState>(
            ("_clipsterCVK", playerKey),
            ("_clip", clip.Copy()),
            ("_immediateTriggerCVK", Key<boolCVK, bool>(true))
        );
        var begin = Authored.Make<ImmediateBeginPanelMockState>(
            ("_clipsterCVK", playerKey),
            ("_clip", clip.Copy()),
            ("_immediateTriggerCVK", request)
        );

        foreach (var state in new MonoStateComponent[] { initialize, stop, begin })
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

    /// <summary>
    /// The three keys are made without a value, so whatever is read through them after
    /// ApplyOverrides was put there by the overrider. The second half checks that the control state
    /// resolves its group on entry.
    /// </summary>
    [Fact]
    public void Panel_overrider_installs_the_player_and_its_clips_and_the_control_state_finds_its_group()
    {
        var (clipster, opening, closing) = (
            Keys.Make<ClipsterComponentCVK>(),
            Keys.Make<AnimationClipCVK>(),
            Keys.Make<AnimationClipCVK>()
        );
        var clip = Resources.Load<AnimationClip>("Characters/Motions/Stab")!;
        var player = new SceneObject("Panel").AddComponent<AnimationPlayer>();
        var overrider = Authored.Make<ActivationAnimatedUIPanelVBO>(
            ("ClipsterCVK", clipster),
            ("Clipster", player),
            ("_openingAnimationClip", Created(opening)),
            ("_closingAnimationClip", Created(closing))
        );
        var blackboard = (BaseVariableBlackboard)Owner.VariableBlackboard;
        overrider.ApplyOverrides(blackboard);
        Assert.Same(player, clipster.Get(blackboard)!.Value);
        Assert.Equal([clip, clip], new[] { opening, closing }.Select(key => key.Get(blackboard)!.Value));

        var group = new SceneObject("Group").AddComponent<ActorGroup>();
        var control = Authored.Make<AppearableGroupControlState>(("_groupCVK", Key<ActorGroupCVK, ActorGroup>(group)));
        control.CheckoutEnter(Owner);
        Assert.Same(group, control.Group!.Value);

        // Pairs a key with the clip it is to start with. The clip is captured from the test, so
        // both animation fields are expected to deliver that same instance.
        VariableCreateField<AnimationClipCVK, AnimationClip> Created(AnimationClipCVK key) =>
            new() { Key = key, InitialValue = clip };
    }
}
