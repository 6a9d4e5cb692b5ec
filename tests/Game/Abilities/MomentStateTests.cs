/*
 * Runs moment states inside a small ability assembled from text, and checks what they do before,
 * during and after its window. Use writes the ability's template around the states a test passes
 * in, hands it to the duel through Substitute and starts the duel. Each test then advances time to
 * a chosen point and reads the user, the target or the slot. The last two tests instead enter and
 * leave the animation state by hand. The moments in the template and the Run times in the tests
 * depend on each other and must change together.
 */
using Game;

namespace Tests;

/// <summary>The moment states that no shipped ability uses, on an ability whose window is open from 0.2 to 0.6 seconds.</summary>
public sealed class MomentStateTests : DuelTest
{
    /// <summary>
    /// Ties a state to the Active window that Use defines. The spaces at both ends are needed,
    /// because a quote right beside the raw string's delimiter would be read as part of it.
    /// </summary>
    private const string Window = """ "_momentState": ".", "_windowIDs": ["Active"] """;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Body_and_pivot_are_held_during_the_window_and_restored_after_it_or_a_cancel(bool cancel)
    {
        Use(
            $$"""
            "RQMomentWindowRigidbodyKinematicState": { {{Window}} },
            "RQMomentWindowPivotOffseter": { {{Window}}, "_pivotTransformCVK": "Characters/Body/RightHand_aim", "_desiredPivotPosition": [0, 1, 0] }
            """
        );
        var (body, pivot) = (User.GetComponent<Rigidbody>()!, Pivot("RightHand_aim"));
        // Read before the window opens at 0.2 seconds, while the pivot has not been offset yet.
        var rest = pivot.LocalPosition;

        Run(0.4f);
        Assert.True(body.IsKinematic);
        Assert.Equal(Vector3.UnitY, pivot.LocalPosition);
        // The cancel comes at 0.4 seconds with no time run after it, so the release has to happen
        // within the call. The other case runs on to 0.7, past the window's end at 0.6.
        if (cancel)
            Slot.RequestCancelCurrentAbility();
        else
            Run(0.3f);

        Assert.False(body.IsKinematic);
        Assert.Equal(rest, pivot.LocalPosition);
    }

    [Fact]
    public void User_turns_to_its_target_and_leaves_the_effect_at_its_head()
    {
        Use(
            $$"""
            "RQMomentWindowRotateToLastSeenTarget": { {{Window}}, "_rotateSpeed": 30 },
            "RQMomentSetThisMainsParentNull": { "_momentID": "Close" },
            "RQMomentActionTransformSetter": { "_momentID": "Close", "_objectToSet": "/Glint/Mark", "_pivotFromUser": "Characters/Body/Head" }
            """
        );
        // Found before time runs, because the ability loses its parent at Close and a search among
        // the user's children would then miss it.
        var ability = User.GetComponentInChildren<RQMomentActionTransformSetter>()!.Main.Transform;

        // Just past Close at 0.6 seconds, so both the turning and the two actions of that moment
        // are done.
        Run(0.65f);

        Assert.InRange(MathUtil.Angle(User.Transform.Forward, Position(Target) - Position(User)), 0, 3);
        Assert.Null(ability.Parent);
        Assert.True(ability.Find("Glint/Mark")!.SceneObject.ActiveInHierarchy);
        Assert.InRange(Vector3.Distance(ability.Find("Glint/Mark")!.Position, Pivot("Head").Position), 0, 0.2f);
    }

    /// <summary>
    /// Contact lasts 0.1 seconds from the given time: 0 to 0.1 is before the window, 0.3 to 0.4
    /// inside it and 0.7 to 0.8 after it.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.3f, 30)]
    [InlineData(0.7f, 0)]
    public void Contact_is_a_hit_only_inside_the_window(float seconds, float damage)
    {
        Use(
            $$"""
            "RQMomentWindowCollisionDamage": {
                {{Window}}, "_ownerAddress": { "_addressType": "ContextUser" },
                "_physicalHitEvent": { "_eventKey": "Combat/MomentHit" }, "_anyExistTagsOnTarget": ["Characters/Tags/Enemy"]
            }
            """
        );
        // Added after Use, because the user exists only once the duel has started.
        User.SceneObject.AddComponent<CollisionDetector>();

        Run(seconds);
        Target.Transform.Position = Position(User) + new Vector3(0.65f, 0, 0);
        Run(0.1f);

        Assert.Equal(damage, DamageDealt);
    }

    /// <summary>
    /// Without a cancel the slot is busy at 0.4 seconds and free at 0.7 with one finish. With a
    /// cancel it is free at once, and running past Close must not raise a late finish.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void Finisher_frees_the_slot_at_its_moment_or_on_a_cancel(bool cancel, int finishes)
    {
        Use(
            $$"""
            "MomentBasedAbilityFinisher": { "_momentID": "Close" },
            "RQMomentWindowDisableLineOfSightVisualState": { {{Window}} }
            """,
            handlesCancel: false
        );
        var finished = 0;
        Slot.onAbilityFinished += _ => finished++;
        Run(0.4f);
        Assert.True(Slot.IsBusyUsingAbility);

        if (cancel)
            Slot.RequestCancelCurrentAbility();
        Assert.Equal(!cancel, Slot.IsBusyUsingAbility);
        Run(0.3f);
        Assert.Equal((false, finishes), (Slot.IsBusyUsingAbility, finished));
    }

    [Fact]
    public void Ability_animation_without_a_mask_keeps_the_one_of_its_layer()
    {
        Use("");
        var layer = User.GetDataSet<CharacterDataSet>().Clipster.Layers[0];
        var state = Scenes.FindComponents<CharacterAbilityAnimPlayState>().Single(state => state.IsRunning);
        // Leaving first lets the mask be set on the layer before the state enters again below,
        // which is the step under test.
        state.CheckoutExit();
        var mask = BoneMask.Of("Spine");
        layer.Mask = mask;

        state.CheckoutEnter(state.Main);

        Assert.Same(mask, layer.Mask);
    }

    [Fact]
    public void Ability_animation_on_an_upper_layer_shows_at_every_use()
    {
        Use("");
        var layer = User.GetDataSet<CharacterDataSet>().Clipster.Layers[2];
        var state = Scenes.FindComponents<CharacterAbilityAnimPlayState>().Single(state => state.IsRunning);
        state.CheckoutExit();
        // Changed only after the exit, so that the exit still acts on the layer the state had
        // entered.
        Authored.With(state, "_layer", 2);
        // The second round shows that the weight comes back to 1 after an exit has set it to 0.
        for (var use = 0; use < 2; use++)
        {
            state.CheckoutEnter(state.Main);
            Assert.Equal(1, layer.Weight);
            state.CheckoutExit();
            Assert.Equal(0, layer.Weight);
        }
    }

    private Transform Pivot(string name) => User.Pivot(Resources.Load<TransformCVK>("Characters/Body/" + name));

    /// <summary>
    /// Takes the components to add as JSON members without outer braces. An empty string leaves a
    /// comma before the closing brace, which the text loader has to accept. With handlesCancel
    /// false, the template's cancel state is marked as not cancelable.
    /// </summary>
    private void Use(string states, bool handlesCancel = true)
    {
        // Assigned before StartDuel, which is what puts the ability into use.
        Substitute = () =>
        {
            // With two dollar signs, single braces are plain JSON and only double braces insert a
            // value. Moments 0.1 and 0.3 are reached at 0.2 and 0.6 seconds of play.
            Resources.AddText(
                "Test/Ability",
                $$"""
                { "template": {
                    "from": "Abilities/Ability",
                    "components": {
                        "AbilityDataManifest": {},
                        "OrdynAnimPlayListManifest": { "_attributeList": [
                            { "_installType": "Key", "Key": "Abilities/Keys/Action", "DataSet": { "_playDataSetup": "Characters/Locomotion/HoldGun" } }
                        ] }
                    },
                    "children": { "Use": { "components": {
                        "RQCancelAbilityOnRequestState": { "_canNotBeCanceled": {{(
                    handlesCancel ? "false" : "true"
                )}} },
                        "CharacterAbilityAnimPlayState": { "_animPlayDataKey": "Abilities/Keys/Action" },
                        "OrdynAnimationMomentState": {
                            "_animPlayDataKey": "Abilities/Keys/Action",
                            "_momentSetups": [{ "MomentID": "Open", "Moment": 0.1 }, { "MomentID": "Close", "Moment": 0.3 }],
                            "_momentWindowSetups": [{ "_windowID": "Active", "_startMomentID": "Open", "_endMomentID": "Close" }]
                        },
                        {{states}}
                    } } }
                } }
                """
            );
            return Resources.Load<SceneObject>("Test/Ability")!;
        };
        StartDuel(0);
        // Makes a mistake in the template fail here rather than as a puzzling result later in the
        // test.
        Assert.Empty(Resources.Errors);
    }
}
