/*
 * Checks the movement and ability rules of a running main behaviour by frame simulation. A test
 * passes rule states as JSON to StartRules, which spawns an object whose Running child holds them,
 * then initialises and begins it. The tests then write inputs (stick, keys, data sets, flags),
 * advance the clock and read results back from the data sets or, for the jump rule, from a
 * validation event. StartRules has to come first, because it fills _main, through which the data
 * sets are reached.
 */
namespace Tests;

public sealed class MovementRuleTests() : LevelTest("")
{
    /// <summary>
    /// JSON fragments pasted unquoted into the rule texts. Update must name the same update key
    /// that StartRules lists in ConfiguredUpdateHandler, and Rate the attribute key whose _current
    /// StartRules fills, so these strings change together.
    /// </summary>
    private const string Update = """{ "_updateKey": "Galleries/Parts/Paths/Rules" }""";
    private const string Rate = """{ "_installType": "Key", "_dictionaryKey": "Attributes/MoveSpeed" }""";

    private IMainBehaviour _main;

    private OrdynMovementDataSet Movement => _main.GetDataSet<OrdynMovementDataSet>();

    private OrdynMoveInputDataSet MoveInput => _main.GetDataSet<OrdynMoveInputDataSet>();

    /// <summary>
    /// The camera is yawed by 90 degrees, so stick up maps to +X and stick right to -Z. With speed
    /// 4 a full diagonal is limited to unit length, which gives 4 / √2 = 2.83 per axis, while half
    /// a stick keeps its proportion: 0.5 × 4 = 2.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 4, 0)]
    [InlineData(1, 1, 2.83f, -2.83f)]
    [InlineData(-0.5f, 0, 0, 2)]
    public void Stick_moves_along_the_yaw_of_a_pitched_camera_at_most_at_the_move_speed(
        float right,
        float up,
        float x,
        float z
    )
    {
        StartRules(
            4,
            $$"""
            "OrdynCameraRelativePlayerMoveInput": { "_inputUpdate": {{Update}}, "_cameraTransform": { "_addressType": "Global" } },
            "OrdynDesiredVelocityCalculationState": { "_update": {{Update}}, "_moveSpeed": {{Rate}} }
            """
        );
        Input.LeftStick = new(right, up);
        Clock.Frames(1);
        Near(new(x, 0, z), Movement.DesiredMoveVelocity);

        // Releasing the stick clears the velocity, but the look input keeps the last direction at
        // unit length, so the character does not lose its facing when it stops.
        Input.LeftStick = Vector2.Zero;
        Clock.Frames(1);
        Near(Vector3.Zero, Movement.DesiredMoveVelocity);
        Near(Vector3.Normalize(new(x, 0, z)), MoveInput.LookInputDirection);
    }

    /// <summary>
    /// Both rules share one body because the same vector is written to the two possible sources,
    /// the desired velocity and the look input. Whichever one the rule reads, the expected result
    /// is the same.
    /// </summary>
    [Theory]
    [InlineData("OrdynDesiredMoveVelocityToDesiredLookDirection")]
    [InlineData("OrdynInputLookDirectionToDesiredLookDirection")]
    public void Look_direction_turns_by_a_fraction_of_the_angle_and_is_zero_for_a_vertical_target(string rule)
    {
        StartRules(90, $$""" "{{rule}}": { "_update": {{Update}}, "_rotationRate": {{Rate}} } """);
        // The target has a height of 1 that must not reach the result: flattened, it points along
        // +X, 90 degrees from the starting forward +Z.
        Movement.DesiredMoveVelocity = MoveInput.LookInputDirection = new(3, 1, 0);
        Clock.Frames(1, 0.1f);
        // The factor 0.157 is the rate of 90 degrees in radians (1.571) times the 0.1 second
        // frame. It scales the 90 degrees still to turn, so one frame yaws by about 14.1 degrees,
        // not by a fixed 9.
        Near(Vector3.Transform(Vector3.UnitZ, MathUtil.Euler(0, 90 * 0.157f, 0)), Movement.DesiredLookDirection);

        // A purely vertical target has no horizontal part left to turn to, so the expected answer
        // is zero and not the previous direction.
        Movement.DesiredMoveVelocity = MoveInput.LookInputDirection = new(0, 3, 0);
        Clock.Frames(1);
        Assert.Equal(Vector3.Zero, Movement.DesiredLookDirection);
    }

    /// <summary>
    /// The hit lies 7 units away, yet the result stays below 1, so the blend aims at a unit
    /// direction. Two frames of 0.05 seconds give 0, 0.5, 0.75, half of the remaining way per
    /// frame. The two frames after StopIfNot must leave 0.75 as it is.
    /// </summary>
    [Fact]
    public void Look_direction_blends_toward_the_latest_hit_until_the_rule_is_left()
    {
        StartRules(0, $$""" "OrdynDesiredDirectionToPositionEffectSource": { "_update": {{Update}} } """);
        _main.GetDataSet<OrdynPositionalHittableObjectData>().LatestHitData = new() { SourcePoint = new(7, 0, 0) };
        Clock.Frames(2, 0.05f);
        _main.StopIfNot();
        Clock.Frames(2, 0.05f);
        Near(new(0.75f, 0, 0), Movement.DesiredLookDirection);
    }

    /// <summary>
    /// Six presses give five requests. The first, not busy, asks for Spin; the second is busy
    /// without chaining and asks for nothing; the next three chain Rinse, Spin, Rinse, wrapping at
    /// the end of the list; the last, not busy again, asks for Spin.
    /// </summary>
    [Fact]
    public void Jump_starts_the_first_ability_and_chains_only_while_that_is_allowed()
    {
        StartRules(
            0,
            $$"""
            "OrdynSimplePlayerAbilityInput": {
                "_inputUpdate": {{Update}},
                "_abilityPrefabs": ["Enemies/Washing/Programs/Spin", "Enemies/Washing/Programs/Rinse"],
                "_isBusyUsingAbilityCheck": { "_checkedTag": "Galleries/Parts/Paths/Hostile" }, "_allowChainCheck": { "_checkedTag": "Galleries/Parts/Paths/Quest" }
            }
            """
        );
        var requested = new List<string>();
        // Records the requested ID and answers the validation with false. Busy state therefore
        // comes only from the flags set in the loop, and the sequence has to advance even though
        // the handler turned the start down.
        _main.GetDataSet<OrdynDelegatedMainRunnerDataSet>().onValidateMainStart += start =>
        {
            requested.Add(start.MainID);
            start.DelegateObject.DelegateObject = false;
        };

        foreach (
            var (isBusy, canChain) in new[]
            {
                (false, false),
                (true, false),
                (true, true),
                (true, true),
                (true, true),
                (false, true),
            }
        )
        {
            _main.ModifyFlagTag("HasHostile", isBusy);
            _main.ModifyFlagTag("HasQuest", canChain);
            Clock.Press(Key.Space);
        }

        Assert.Equal(["Spin", "Rinse", "Spin", "Rinse", "Spin"], requested);
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{actual} instead of {expected}");

    /// <summary>
    /// Builds the object under test; rate becomes the current move speed attribute, and rules is
    /// inserted as further components beside GOMultiState, so it must be a valid JSON member list
    /// without a trailing comma. Tests whose rule reads no rate pass 0.
    /// </summary>
    private void StartRules(float rate, string rules)
    {
        var spawned = InlineTemplate.Spawn(
            $$"""
            "components": {
                "Rigidbody": { "_useGravity": false },
                "ConfigurableBlackboard": {},
                "ConfiguredUpdateHandler": { "_updateConfiguration": ["Galleries/Parts/Paths/Rules"], "_initializeAtAwake": true },
                "RQMain": { "_blackboard": ".", "_running": "./Running", "_configuredUpdateHandler": "." },
                "OrdynMovingObjectManifest": { "_movementData": { "DataSet": { "_moveTransform": ".", "_facingTransform": ".", "_rigidbody": "." } } },
                "OrdynAttributeListManifest": { "_attributeList": [{ "_installType": "Key", "Key": "Attributes/MoveSpeed", "DataSet": { "_current": {{rate}} } }] },
                "OrdynCameraManifest": {},
                "OrdynDMRManifest": {}
            },
            "children": { "Running": { "components": { "GOMultiState": {}, {{rules}} } } }
            """
        );
        _main = spawned.GetComponent<IMainBehaviour>()!;
        _main.InitializeIfNot();
        // The hit data is registered by hand under _main, where the hit test later fetches it
        // through GetDataSet. This and the camera are put in place before BeginIfNot, so they
        // exist once the rules run.
        MBDataSetRegistry<OrdynPositionalHittableObjectData>.Data[_main] = new();
        var camera = new SceneObject("camera").Transform;
        // The pitch of 60 degrees makes the stick test meaningful: a movement along the raw camera
        // forward would be shortened and point into the ground.
        camera.Rotation = MathUtil.Euler(60, 90, 0);
        GlobalDataSets.GetDataSet<OrdynVariableDataSet<Transform>>()!.Value = camera;
        _main.BeginIfNot();
    }
}
