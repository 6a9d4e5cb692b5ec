/*
 * Checks small states and listeners that connect scene objects to a main, its blackboard and event
 * channels. The first two tests spawn a holder with several states and drive them by hand through
 * CheckoutEnter and CheckoutExit, comparing what changes on enter with what exit undoes. The other
 * two raise events, from a button click and from a continue request, and run time to see the
 * listeners respond.
 */
using Game;

namespace Tests;

public sealed class BindingStateTests() : LevelTest("")
{
    [Fact]
    public void Exit_reverts_group_membership_and_scale_but_keeps_tags_and_position()
    {
        var main = Fighters.Create("Owner", "Enemy");
        var group = main.GetOrCreateMainGroupList(Resources.Load<GenericKey>("Groups/Boss")!.ID);
        // The main must be a member beforehand, otherwise its absence after the enter would prove
        // nothing.
        group.Add(main);
        var holder = InlineTemplate.Spawn(
            """
            "scale": [1, 2, 3],
            "components": {
                "RQOnExitRemoveFromUniqueList": { "_listKey": { "options": "Direct", "default": "Groups/Boss" }, "_addOnExit": true },
                "RQOnEnterMultiplySizeState": { "_transform": ".", "_factor": 0 },
                "SetPositonOnEnter": { "_sceneObject": ".", "_position": [4, 5, 6] },
                "RQAddMainTagOnEnterState": { "_tagsToAdd": ["Characters/Tags/Player"] },
                "RQRemoveMainTagOnEnterState": { "_mainObject": ".", "_tagsToRemove": ["Characters/Tags/Enemy"] },
                "RQChangeTagOnEnter": { "_transformTag": "Player", "_layerName": "Player" }
            }
            """
        );
        // In the template "." means the holder, but the tag has to come off the main's own object,
        // so the reference is replaced before the state is entered.
        Authored.With(holder.GetComponent<RQRemoveMainTagOnEnterState>()!, "_mainObject", main.SceneObject);
        var states = holder.GetComponents<MonoStateComponent>();

        foreach (var state in states)
            state.CheckoutEnter(main);
        // Entering takes the main out of the group and multiplies the scale by 0. No time is run,
        // so both effects happen within the enter call.
        Assert.Equal((false, Vector3.Zero), (group.Contains(main), holder.Transform.LocalScale));

        foreach (var state in states)
            state.CheckoutExit();
        // A scale of zero cannot be divided back, so the exit has to restore the remembered (1, 2,
        // 3). With _addOnExit set, the main also returns to the group.
        Assert.Equal((true, new Vector3(1, 2, 3)), (group.Contains(main), holder.Transform.LocalScale));
        // Position, tags and layer have no undo: they keep their entered values after the exit.
        Assert.Equal(new Vector3(4, 5, 6), holder.Transform.Position);
        Assert.Equal((true, false), (main.ContainsTag("Player"), main.ContainsTag("Enemy")));
        Assert.Equal(new TagAndLayer("Player", "Player"), TagAndLayer.Of(main.SceneObject));
    }

    [Fact]
    public void States_copy_an_integer_and_a_position_from_the_blackboard_of_their_main()
    {
        Resources.AddText(
            "Test/Keys",
            """
            { "assets": { "From": "intCVK", "To": "intCVK", "Spawn": "TransformCVK" } }
            """
        );
        var main = Fighters.Create("Owner");
        var (from, to) = (Resources.Load<intCVK>("Test/Keys/From")!, Resources.Load<intCVK>("Test/Keys/To")!);
        main.VariableBlackboard!.SetValueOrCreateNewAndSet(from, 7);
        // The target starts at 0, so the 7 found later can only come from the copy.
        main.VariableBlackboard!.SetValueOrCreateNewAndSet(to, 0);
        main.VariableBlackboard!.SetValueOrCreateNewAndSet(
            Resources.Load<TransformCVK>("Test/Keys/Spawn")!,
            main.Transform
        );
        // The key holds the transform, not a point, so moving the main after storing it still
        // decides where the holder ends up.
        main.Transform.Position = new Vector3(1, 2, 3);
        var holder = InlineTemplate.Spawn(
            """
            "components": {
                "OnEnterSetIntToInt": { "_from": "Test/Keys/From", "_to": "Test/Keys/To" },
                "RQChangeObjectPositionOnEnterState": { "_object": ".", "_spawnPosition": "Test/Keys/Spawn" }
            }
            """
        );

        foreach (var state in holder.GetComponents<MonoStateComponent>())
            state.CheckoutEnter(main);

        Assert.Equal(7, to.Get(main.VariableBlackboard)!.Value);
        // True straight after the enter, with no frame run, so the state completes at once.
        Assert.True(holder.GetComponent<OnEnterSetIntToInt>()!.IsFinished);
        Assert.Equal(new Vector3(1, 2, 3), holder.Transform.Position);
    }

    [Fact]
    public void Button_click_activates_objects_through_a_channel_once_the_listener_has_started()
    {
        var panel = InlineTemplate.Spawn(
            """
            "components": {
                "Button": {}, "RaiseEventOnClick": { "_event": "Feedback/Stab" },
                "RQEnableObjectsOnEventRaised": { "_event": "Feedback/Stab", "_disableObjects": ["./Hint"] }
            },
            "children": { "Hint": {} }
            """
        );
        var (click, hint) = (panel.GetComponent<Button>()!.OnClick, panel.Transform.Find("Hint")!.SceneObject);
        // Hidden by the test, so that becoming active can only be the work of the event.
        hint.SetActive(false);

        // No frame has run yet, so the listener has not started and this click is lost. It is not
        // remembered either, as the hint only appears after the next one.
        click.Invoke();
        Assert.False(hint.ActiveInHierarchy);

        // Gives the listener time to start and register on the channel.
        Run(0.1f);
        click.Invoke();
        Assert.True(hint.ActiveInHierarchy);
    }

    [Fact]
    public void Continue_request_leads_from_an_ended_level_to_the_next_without_a_press_of_play()
    {
        // Stopping and then ending brings the level to a finished state, from which the continue
        // request has to lead on.
        Channel("GameMode/RequestStop").Raise();
        Channel("GameMode/RequestEnd").Raise();
        Run(0.5f);
        Assert.False(HypercasualStatusProvider.IsGameModeRunning);
        var startsByItself = false;
        // Reads the flag at the moment of finalizing, because by the end of the run the next level
        // has started and the value may have changed.
        Channel("GameMode/Finalized")
            .Register(() =>
                startsByItself = GameRun.Variable<boolCVK, bool>("GameMode/AutoStart", "GameMode/Blackboard").Value
            );

        // This event is addressed by the ID of its key and not through a channel asset.
        OrdynEventRegistry.Raise(Resources.Load<OrdynEventKey>("LevelLoop/GoOn")!.ID);
        Run(5);

        // Both parts matter: the flag shows that the next level was set to start by itself, and
        // the running mode shows that it did.
        Assert.True(startsByItself && HypercasualStatusProvider.IsGameModeRunning);
    }
}
