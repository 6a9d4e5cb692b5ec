/*
 * Checks how a character runs other mains that compete for its slots, and how states and branches
 * start, swap and cancel them. A test opens a stand, drives the character by button presses,
 * variables or states entered by hand, and compares the outcome. Running lists the mains in the
 * runner and Holders the occupiers of the slots, both as text in list order, so one comparison
 * covers membership and sequence. Character, Slots and the helpers look things up in the open
 * stand, so Open has to come first.
 */
namespace Tests;

public sealed class RunnerStateTests : StandTest
{
    /// <summary>
    /// Looked up again on each use, so it follows whichever stand is open.
    /// </summary>
    private static IMainBehaviour Character => Find<OrdynMain>("Character");

    private static OrdynOccupiableSlotDataSet Slots => Character.GetDataSet<OrdynOccupiableSlotDataSet>();

    /// <summary>
    /// Names the running mains by pool id, separated by spaces. An empty string means that nothing
    /// runs.
    /// </summary>
    private static string Running =>
        string.Join(
            ' ',
            Character
                .GetDataSet<OrdynDelegatedMainRunnerDataSet>()
                .RunningList.List.Select(main => main.SceneObject.PoolID())
        );

    private static string Holders => string.Join(' ', Slots.OccupierList.Select(occupier => occupier.PrefabID));

    /// <summary>
    /// Walk gives way to Dance, and Dance to Cheer. The second Dance is refused, while Carry fits
    /// beside Cheer. Once Cheer has ended, Walk comes back behind Carry because the list keeps the
    /// order of starting, and after Carry it is alone again.
    /// </summary>
    [Fact]
    public void Higher_priority_displaces_and_lower_priority_is_rejected_and_locomotion_resumes()
    {
        Open("BodySlots");
        Assert.Equal("Walk", Running);
        Press("Dance");
        Assert.Equal("Dance", Running);
        Press("Cheer");
        Press("Dance");
        Press("Carry");
        Assert.Equal(("Cheer Carry", "Cheer Carry"), (Running, Holders));
        Run(2);
        Assert.Equal("Carry Walk", Running);
        Run(2);
        Assert.Equal(("Walk", "Walk"), (Running, Holders));
    }

    /// <summary>
    /// Unlike in the test above, Dance has not run before it is refused, so the refusal cannot rely
    /// on anything left by an earlier run.
    /// </summary>
    [Fact]
    public void Lower_priority_is_rejected_on_its_first_use_too()
    {
        Open("BodySlots");
        Press("Cheer");
        Press("Dance");
        Assert.Equal("Cheer", Running);
    }

    [Fact]
    public void Locomotion_follows_the_ground_and_a_changed_template_waits_for_the_next_landing()
    {
        Open("BodySlots");
        var movement = Character.GetDataSet<OrdynMovementDataSet>();
        // Both variables change while Walk runs, and Walk must stay. Each new template is picked
        // up at the next change of ground: Cheer on leaving it, Dance on landing.
        Variable("Airborne").Value = Template("Cheer");
        Variable("Grounded").Value = Template("Dance");
        Assert.Equal("Walk", Running);
        movement.IsOnWalkableGround = false;
        Assert.Equal(("Cheer", "Cheer"), (Running, Holders));
        movement.IsOnWalkableGround = true;
        Assert.Equal(("Dance", "Dance"), (Running, Holders));
    }

    /// <summary>
    /// Changing the variable replaces Dance with Carry at once, and Walk resumes because Carry
    /// leaves room for it.
    /// </summary>
    [Fact]
    public void Starter_swaps_its_main_with_its_variable_and_stopping_the_user_cancels_the_rest()
    {
        Open("BodySlots");
        var starter = Find<OrdynDMRPrefabStarterState>("Dance");
        starter.CheckoutEnter(Character);
        Variable("Dancing").Value = Template("Carry");
        Assert.Equal("Walk Carry", Running);
        // Leaving the starter does not end Carry, which is still among the mains cancelled below.
        starter.CheckoutExit();

        var cancelled = new List<string>();
        // Subscribed after the swap, so Dance's end is not in the list.
        Character.GetDataSet<OrdynDelegatedMainRunnerDataSet>().onMainCancelled += args =>
            cancelled.Add($"{args.MainID} {args.EventID}");
        Character.StopIfNot();
        Assert.Equal(["Walk ExitCancel", "Carry ExitCancel"], cancelled);
        Assert.Equal("", Running);
    }

    /// <summary>
    /// With 1, cancelling Walk starts Carry, cancelling Carry starts nothing, and the counter ends
    /// at -1 with nothing running. With 1000, each cancel starts another Carry, so the stop has to
    /// give up at some point and leaves one running.
    /// </summary>
    [Theory]
    [InlineData(1, "")]
    [InlineData(1000, "Carry")]
    public void Stopping_the_user_also_cancels_mains_that_a_cancel_starts_and_always_ends(int restarts, string left)
    {
        Open("BodySlots");
        Character.GetDataSet<OrdynDelegatedMainRunnerDataSet>().onMainCancelledOrFinished += _ =>
        {
            // The counter drops on each call, even when nothing is started, which is how it can
            // fall below zero.
            if (restarts-- > 0)
                Character.StartUsedMain(Template("Carry"));
        };

        Character.StopIfNot();

        Assert.Equal(left, Running);
        // Either the restarts ran out, or the stop ended after fewer than 100 notifications: 1000
        // less 99 is 901, which still passes.
        Assert.True(restarts is < 0 or > 900);
    }

    [Fact]
    public void Scene_object_state_ignores_a_change_while_its_main_holds_a_slot_and_cancels_on_exit()
    {
        Open("BodySlots");
        var state = States(
            """
            "OrdynDMRRunSceneObjectMainState": { "_sceneObject": { "_installType": "Key", "_dictionaryKey": "Galleries/Parts/Runner/Carrying" } }
            """
        )[0];
        state.CheckoutEnter(Character);
        // Carry already runs from this variable, so the new value must not swap it, unlike with
        // the starter above.
        Variable("Carrying").Value = Template("Cheer");
        Assert.Equal("Walk Carry", Running);
        state.CheckoutExit();
        state.CheckoutEnter(Character);
        // Carry outlives the first exit, and the second entry reads the variable afresh and starts
        // Cheer, which displaces Walk. The second exit then ends Cheer alone, so Walk returns
        // behind Carry.
        Assert.Equal("Carry Cheer", Running);
        state.CheckoutExit();
        Assert.Equal("Carry Walk", Running);
    }

    [Fact]
    public void Equipment_sits_on_its_bone_and_a_displaced_piece_takes_its_slot_back()
    {
        Open("Equipment");
        var renderers = Character.GetDataSet<OrdynComponentListDataSet<Renderer>>();
        // The count is copied before anything changes, because the data set itself follows the
        // equipment.
        var (topHat, count) = (Find<Block>("Brim"), renderers.Count);
        Assert.Equal("Head", topHat.GetComponentInParent<BoneSlottedNonSkinnedMesh>()!.Transform.Parent!.Name);
        Assert.Equal(("Walk TopHat", true), (Holders, topHat.IsActiveAndEnabled));
        Press("Wear");
        // The displaced hat is inactive but not lost. The renderer list grows by a net two while
        // the helmet is worn and must return to the old count when it is removed.
        Assert.Equal(("Walk Helmet", false, count + 2), (Holders, topHat.IsActiveAndEnabled, renderers.Count));
        Press("Remove");
        Assert.Equal(("Walk TopHat", true, count), (Holders, topHat.IsActiveAndEnabled, renderers.Count));
    }

    /// <summary>
    /// The state names its start and stop requests by event key. No frame passes between entering,
    /// leaving and the checks, so both requests must be answered inside the calls.
    /// </summary>
    [Fact]
    public void Simple_state_runs_its_template_through_keyed_events_while_entered()
    {
        Open("BodySlots");
        var state = States(
            """
            "DMRSimpleRunPrefabState": { "_prefab": "Galleries/Parts/Runner/Dance", "_requester": {
                "_requestStartMain": { "_eventKey": "Galleries/Parts/Runner/Start" }, "_requestStopMain": { "_eventKey": "Galleries/Parts/Runner/Cancel" }
            } }
            """
        )[0];
        state.CheckoutEnter(Character);
        Assert.Equal("Dance", Running);
        state.CheckoutExit();
        Assert.Equal("Walk", Running);
    }

    [Fact]
    public void Branches_follow_the_airborne_tag_and_the_end_of_a_use()
    {
        // Entries 0 and 1 are the branches. The slice from 2 on holds their targets in the order
        // grounded, airborne, not finished, finished, so each branch owns one pair of the expected
        // flags.
        Open("BodySlots");
        var states = States(
            """
            "OrdynLocomotionBranchState": { "_airborneTag": "Galleries/Parts/Runner/Airborne", "_groundedState": ":OrdynOnEnterAddTagsToMain", "_airborneState": ":EmptyState@b" },
            "OrdynMainFinishedBranchState": { "_notFinished": ":EmptyState@c", "_finished": ":EmptyState@d" },
            "OrdynOnEnterAddTagsToMain": { "_tags": ["Characters/Tags/Kneeling"], "_removeOnExit": true }, "EmptyState@b": {}, "EmptyState@c": {}, "EmptyState@d": {}
            """
        );
        states[0].CheckoutEnter(Character);
        states[1].CheckoutEnter(Character);
        Assert.Equal([true, false, true, false], states[2..].Select(state => state.IsRunning));
        Character.AddTag("Airborne");
        Character.GetDataSet<VantMainUsedMainDataSet>().CheckoutMainFinished("");
        // The branches get one frame to notice the tag and the finished use before both pairs must
        // have flipped.
        Clock.Frames(1);
        Assert.Equal([false, true, false, true], states[2..].Select(state => state.IsRunning));
    }

    /// <summary>
    /// Two conditions have to meet: the use has finished and the state's object is switched off.
    /// Each is first tried alone, and the main must keep running.
    /// </summary>
    [Fact]
    public void Deactivation_stops_a_main_only_once_its_use_has_ended()
    {
        Open("BodySlots");
        var state = States(""" "OrdynAutoStopAfterFinish": {} """)[0];
        state.CheckoutEnter(Character);
        state.SceneObject.SetActive(false);
        Assert.True(Character.IsRunning);

        state.SceneObject.SetActive(true);
        Character.GetDataSet<VantMainUsedMainDataSet>().CheckoutMainFinished("");
        Assert.True(Character.IsRunning);
        state.SceneObject.SetActive(false);
        Assert.False(Character.IsRunning);
    }

    /// <summary>
    /// The flag is passed as text because it is pasted into JSON, where a formatted C# bool would
    /// read "True" and not the literal true.
    /// </summary>
    [Theory]
    [InlineData("true", false)]
    [InlineData("false", true)]
    public void Added_tag_outlasts_its_state_only_on_request(string removesOnExit, bool stays)
    {
        Open("BodySlots");
        var state = States(
            $$""" "OrdynOnEnterAddTagsToMain": { "_tags": ["Characters/Tags/Kneeling"], "_removeOnExit": {{removesOnExit}} } """
        )[0];
        state.CheckoutEnter(Character);
        Assert.True(Character.ContainsTag("Kneeling"));
        state.CheckoutExit();
        Assert.Equal(stays, Character.ContainsTag("Kneeling"));
    }

    [Fact]
    public void Main_faces_like_the_character_that_is_related_to_it_later_and_ignores_other_relatives()
    {
        Open("BodySlots");
        var (key, body) = (new RelationKey(), Actors.Make("Body"));
        var (relations, movement) = (
            Character.GetDataSet<VantRelationDataSet>(),
            Character.GetDataSet<OrdynMovementDataSet>()
        );
        body.InitializeIfNot();
        var facing = movement.FacingTransform;
        // The operation is entered before any relation is added, so it must react to the later
        // addition and cannot just look once on entry.
        Authored.Make<OrdynCharacterAssignmentOperations>(("_characterKey", key)).CheckoutEnter(Character);

        // The same body under a different key must leave the facing alone, which shows that the
        // key decides and not the body.
        relations.TryAddRelation(new RelationKey(), body);
        Assert.Same(facing, movement.FacingTransform);
        relations.TryAddRelation(key, body);
        Assert.Same(body.Transform, movement.FacingTransform);
    }

    /// <summary>
    /// Puts the given components on one template and returns its states in the order in which they
    /// are written, which callers rely on when they index the array. In the raw string, doubled
    /// braces insert a value and single ones are JSON.
    /// </summary>
    private static MonoStateComponent[] States(string components)
    {
        Resources.AddText("Test/States", $$"""{ "template": { "components": { {{components}} } } }""");
        return Instantiate(Resources.Load<SceneObject>("Test/States")!).GetComponents<MonoStateComponent>();
    }

    private static OrdynVariableDataSet<SceneObject> Variable(string key) =>
        Character.GetDataSet<OrdynVariableDataSet<SceneObject>>(key);

    private static SceneObject Template(string name) => Resources.Load<SceneObject>("Galleries/Parts/Runner/" + name)!;
}
