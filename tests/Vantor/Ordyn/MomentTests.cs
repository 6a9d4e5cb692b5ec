/*
 * Tests moments and windows on the timeline of an animation, and the effects tied to them. Start
 * spawns a weapon whose moments are "Open" at 0.3 and "Close" at 0.9, with the window "Swing"
 * between them, and must run first because it sets the fields the tests use. SeekTo then places
 * the animation at a chosen time and runs two short frames so that the states react. Times above 1
 * lie in later cycles, so 1.4 is 0.4 of the second.
 */
namespace Tests;

/// <summary>
/// The level holds only an empty object, since each test spawns its own weapon.
/// </summary>
public sealed class MomentTests() : LevelTest(""" "Empty": {} """)
{
    private readonly List<string> _events = [];
    private IMainBehaviour _main;
    private OrdynAnimationMomentState _moments;
    private AnimationState _played;

    /// <summary>
    /// A jump to 0.95 passes both moments at once. Going from 0.5 to 1.1 is a loop, so the "Close"
    /// left over from the first cycle still fires, and 1.4 adds the next "Open". Going back from
    /// 0.5 to 0.1 is a restart: "Close" is dropped and "Open" can fire again.
    /// </summary>
    [Theory]
    [InlineData("0.1 0.3 0.35", "Open")]
    [InlineData("0.95", "Open Close")]
    [InlineData("0.5 1.1", "Open Close")]
    [InlineData("0.5 1.4", "Open Close Open")]
    [InlineData("0.5 0.1 0.4", "Open Open")]
    public void Moments_fire_once_per_cycle_and_a_loop_but_not_a_restart_fires_those_left_over(
        string times,
        string fired
    )
    {
        Start();
        foreach (var moment in _moments.MomentDictionary.Values)
            moment.onMomentPassed += passed => _events.Add(passed.MomentID);

        foreach (var time in times.Split(' '))
            SeekTo(float.Parse(time));

        Assert.Equal(fired, string.Join(' ', _events));
    }

    [Fact]
    public void Paused_animation_fires_nothing()
    {
        Start();
        _played.Speed = 0;
        SeekTo(0.5f);

        // The time 0.5 is past "Open" at 0.3, but at speed 0 the moment must not count as passed.
        Assert.False(_moments.GetMoment("Open").MomentPassed);
    }

    [Fact]
    public void Group_updates_once_per_frame_while_any_window_is_open_and_not_after_the_stop()
    {
        Start();
        var updates = 0;
        _moments.GetWindowGroup("Both").whileGroupUpdate += _ => updates++;

        SeekTo(0.1f);
        Assert.Equal(0, updates);
        SeekTo(0.6f);
        // Halfway, as (0.6 - 0.3) / (0.9 - 0.3) = 0.5.
        Assert.Equal(0.5f, _moments.GetWindow("Swing").CalculateAndGetWindowPercentage(), 0.01);
        // The seek to 0.6 has already caused updates, so counting starts afresh. The group holds
        // two windows with the same span, and three frames must still give 3, not 6. The frames
        // after the stop add nothing.
        updates = 0;
        Clock.Frames(3, 0.001f);
        _main.StopIfNot();
        Clock.Frames(3, 0.001f);
        Assert.Equal(3, updates);
    }

    [Fact]
    public void Action_acts_once_per_enter_and_tags_and_window_effects_end_with_the_state()
    {
        Start(
            """
            "RQMomentActionEventRaise": { "_momentID": "Open", "_event": "Combat/HeavyHit" },
            "OrdynAddTagsOnMoment": { "_addMomentID": "Open", "_momentState": ".", "_addedTags": ["Characters/Tags/Kneeling"], "_removeAddedTagsOnExit": true },
            "MomentWindowShowObjectState": { "_momentState": ".", "_windowIDs": ["Swing"], "_object": "/Trail" },
            """
        );
        GameRun.Channel("Combat/HeavyHit").Register(() => _events.Add("raised"));
        var trail = _main.Transform.Find("Trail")!.SceneObject;

        SeekTo(0.4f);
        Assert.True(trail.ActiveInHierarchy && _main.ContainsTag("Kneeling"));
        SeekTo(0.95f);
        Assert.False(trail.ActiveInHierarchy);
        // The second cycle passes "Open" again and shows the trail again, but the event is not
        // raised a second time, as the state has not been entered anew.
        SeekTo(1.4f);
        Assert.True(trail.ActiveInHierarchy);
        // Stopping with the window still open checks that leaving the state also hides the trail
        // and removes the tag, without waiting for "Close".
        _main.StopIfNot();

        Assert.False(trail.ActiveInHierarchy || _main.ContainsTag("Kneeling"));
        Assert.Equal(["raised"], _events);
    }

    [Fact]
    public void Window_effects_scale_the_turn_speed_and_borrow_an_object_until_the_window_closes()
    {
        Start(
            """
            "OrdynMomentWindowPrefabEffectState": { "_momentState": ".", "_windowIDs": ["Swing"], "_prefab": "Effects/Hit" },
            "OrdynMomentWindowCanRotateState": { "_momentState": ".", "_windowIDs": ["Swing"], "_curve": [[0, 0], [1, 1]], "_range": [0, 0.5] },
            """
        );
        var turnSpeed = _main.GetDataSet<OrdynNumericAttributeDataSet>();
        // Effects are compared with this count, so that any already active do not matter.
        var effects = ActiveEffects();

        SeekTo(0.4f);
        SeekTo(0.6f);
        // The window is half over here, and the turn speed is down from the 80 authored in Start.
        // The value must be exactly 80 again once the window has closed.
        Assert.Equal(25, turnSpeed.Current, 1.0);
        Assert.Equal(effects + 1, ActiveEffects());

        SeekTo(0.95f);
        Assert.Equal((80, effects), (turnSpeed.Current, ActiveEffects()));

        static int ActiveEffects() =>
            Scenes
                .FindComponents<GOPoolMember>()
                .Count(member => member.SceneObject.ActiveInHierarchy && member.PrefabID == "Hit");
    }

    [Fact]
    public void Weapon_hits_each_targetable_main_once_per_window_also_along_its_trail()
    {
        Start(
            """
            "OrdynMomentWindowWeaponHitDetectionState": { "_momentState": ".", "_windowIDs": ["Swing"], "_layerMask": "Enemy", "_acceptedGOTags": ["Boss"], "_weaponHitEvent": "Combat/PhysicalHit" },
            """
        );
        Resources
            .Load<MainToMainEventSignalContainer>("Combat/PhysicalHit")!
            .Register(hit => _events.Add(hit.Target!.SceneObject.Tag));
        // All victims are on the layer of the weapon's mask. "Boss" stands in the same place as
        // "Enemy", but its tag is listed in _acceptedGOTags and it is never reported.
        Victim("Boss", Vector3.Zero);
        Victim("Enemy", Vector3.Zero);
        var late = Victim("Player", new Vector3(0, 0, 9));

        SeekTo(0.1f);
        // The victims already touch the weapon, but the window is not open yet.
        Assert.Empty(_events);
        SeekTo(0.4f);
        _main.Transform.Position = new Vector3(5, 0, 0);
        SeekTo(0.5f);
        // The weapon is at x = 5 by now. The late victim is still hit at the origin, because the
        // path covered earlier in this window counts. "Enemy" is not reported twice.
        late.Transform.Position = Vector3.Zero;
        SeekTo(0.6f);
        Assert.Equal(["Enemy", "Player"], _events);

        _main.Transform.Position = Vector3.Zero;
        // The next cycle opens a new window, in which both victims can be hit once more: 2 + 2 =
        // 4.
        SeekTo(1.4f);
        Assert.Equal(4, _events.Count);
    }

    private static SceneObject Victim(string tag, Vector3 position)
    {
        var victim = InlineTemplate.Spawn(
            $$"""
            "tag": "{{tag}}", "layer": "Enemy",
            "components": { "RQMain": {}, "SphereCollider": {}, "OrdynWeaponTargetableObjectManifest": {} }
            """,
            position
        );
        victim.GetComponent<IMainBehaviour>()!.InitializeIfNot();
        return victim;
    }

    /// <summary>
    /// The text in states is pasted into the component list ahead of another entry, so each
    /// component in it must end with a comma.
    /// </summary>
    private void Start(string states = "")
    {
        var weapon = InlineTemplate.Spawn(
            $$"""
            "components": {
                "RQMain": { "_running": "./Use", "_configuredUpdateHandler": "." },
                "ConfiguredUpdateHandler": { "_updateConfiguration": ["Abilities/Keys/Action"] },
                "OrdynCoreManifest": {},
                "BoxCollider": {},
                "OrdynAttributeListManifest": { "_attributeList": [{ "DataSet": { "_current": 80 } }] },
                "OrdynWeaponManifest": { "_weaponTransformData": { "DataSet": { "_sizeCollider": "." } } },
                "OrdynAnimPlayListManifest": { "_attributeList": [
                    { "_installType": "Key", "Key": "Abilities/Keys/Action", "DataSet": { "_playDataSetup": "Characters/Locomotion/HoldGun" } }
                ] }
            },
            "children": {
                "Figure": { "from": "Characters/Humanoid" },
                "Trail": { "active": false },
                "Use": { "components": {
                    "GOMultiState": {},
                    {{states}}
                    "OrdynAnimationMomentState": {
                        "_animPlayDataKey": "Abilities/Keys/Action",
                        "_momentSetups": [{ "MomentID": "Open", "Moment": 0.3 }, { "MomentID": "Close", "Moment": 0.9 }],
                        "_momentWindowSetups": [
                            { "_windowID": "Swing", "_startMomentID": "Open", "_endMomentID": "Close", "_updateWhileWindow": { "_updateKey": "Abilities/Keys/Action" } },
                            { "_windowID": "Twin", "_startMomentID": "Open", "_endMomentID": "Close", "_updateWhileWindow": { "_updateKey": "Abilities/Keys/Action" } }
                        ],
                        "_momentWindowGroupSetup": [{ "_groupID": "Both", "_groupedWindowIDs": ["Swing", "Twin"] }]
                    }
                } }
            }
            """
        );
        (_main, _moments) = (
            weapon.GetComponent<IMainBehaviour>()!,
            weapon.GetComponentInChildren<OrdynAnimationMomentState>()!
        );
        // The order matters: initializing installs the play data set read next, and playing it
        // provides the animation state that SeekTo moves. The main begins last, when the animation
        // is already running.
        _main.InitializeIfNot();
        var playData = _main.GetDataSet<OrdynAnimPlayDataSet>("Action").PlayData;
        playData.PlayOnClipster(weapon.GetComponentInChildren<AnimationPlayer>()!);
        _played = playData.PrimeState!;
        _main.BeginIfNot();
    }

    private void SeekTo(float normalizedTime)
    {
        _played.NormalizedTime = normalizedTime;
        // Frames of 0.001 let the states update while playback hardly moves the time that was just
        // set.
        Clock.Frames(2, 0.001f);
    }
}
