/*
 * Follows a single host through the player's data set, from being assigned to being killed, and
 * checks the mind's body, its skill and the order of events. The constructor prepares the mind and
 * a host with a spine for each test. The tests then set HostMain directly and end with
 * KillHostIfExists, without any walking or throwing.
 */
using Game;

namespace Tests;

/// <summary>The mind enters a host, follows it and leaves it.</summary>
public sealed class HostTests : LevelTest
{
    private readonly IMainBehaviour _mind;
    private readonly RQMain _host;
    private readonly RQPlayerDataSet _player;

    public HostTests()
        : base(
            """
            "Mind": { "from": "Characters/Mind" }
            """
        )
    {
        // The base constructor has loaded the level text by now, so the mind is already registered
        // as the player.
        _mind = RQMainGroups.Player;
        _player = _mind.GetDataSet<RQPlayerDataSet>();
        _host = Fighters.Create("Host");
        _host.Transform.Position = new Vector3(4, 2, 0);
        var spine = new SceneObject("Spine", _host.Transform).Transform;
        spine.LocalPosition = new Vector3(0, 1.2f, 0);
        // The mind finds the spine through this blackboard key, not by the name of the object.
        _host.VariableBlackboard!.SetValueOrCreateNewAndSet(
            Resources.Load<TransformCVK>("Characters/Body/Spine")!,
            spine
        );
        Run(0.1f);
    }

    [Fact]
    public void Mind_follows_the_host_spine_and_moves_freely_after_the_host_dies()
    {
        var asked = 0;
        Channel("Levels/Signals/ChooseAbility").Register(() => asked++);
        _player.HostMain = _host;
        // The choice is asked for only after the delay, so the wait goes slightly beyond it.
        Run(_player.AbilitySelectDelay + 0.1f);

        // The host's height of 2 plus the spine's 1.2 gives 3.2.
        Assert.Equal(new Vector3(4, 3.2f, 0), _mind.MovementTransform.Position);
        Assert.True(_mind.GetComponent<Rigidbody>()!.IsKinematic);
        Assert.Equal((1, 1), (RQAttributes.GetSkillData(_mind).CurrentSkillIndex, asked));

        _player.KillHostIfExists();
        Run(0.1f);

        Assert.False(_mind.GetComponent<Rigidbody>()!.IsKinematic);
        Assert.Equal(0, RQAttributes.GetSkillData(_mind).CurrentSkillIndex);
        Assert.True(_host.GetDataSet<OrdynLivingDataSet>().IsDead);
    }

    /// <summary>
    /// An absent host prints as nothing, so "host &gt;Host" is entering and "host Host&gt;" is
    /// leaving. The tagged host raises no willingly events at all.
    /// </summary>
    [Theory]
    [InlineData("", "willingly False>True, host >Host, before, willingly True>False, host Host>")]
    [InlineData("CannotBeKilledWillingly", "host >Host, before, host Host>")]
    public void Host_events_are_raised_in_order(string hostTag, string expected)
    {
        var recorded = new List<string>();
        _player.onBeforeKillHostWillingly += _ => recorded.Add("before");
        _player.onHostCanBeKilledWillinglyChanged += (_, old, now) => recorded.Add($"willingly {old}>{now}");
        _player.onMainHostChanged += (_, old, now) => recorded.Add($"host {old?.Name}>{now?.Name}");
        _host.AddTag(hostTag);
        _host.GetDataSet<AgentConditionData>().Occupied = true;

        // Assigning the same host again and killing an absent one must be silent; otherwise the
        // record would hold repeated entries.
        _player.HostMain = _host;
        _player.HostMain = _host;
        _player.KillHostIfExists();
        _player.KillHostIfExists();

        Assert.Equal(expected, string.Join(", ", recorded));
        Assert.False(_host.GetDataSet<AgentConditionData>().Occupied);
    }
}
