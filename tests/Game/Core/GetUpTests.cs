/*
 * Knocks out the player's mind in small fight levels, lets the world go on, revives it and checks
 * that the level can still be won and that nothing is lost or counted twice. A test starts its
 * level with Begin, or with BeginKind if the kind matters or it needs to know about the win.
 * KnockOut waits until the level has ended and GetUp until it no longer is, so GetUp belongs after
 * a knock-out. What is done between the two is usually the case under test.
 */
using Game;

namespace Tests;

/// <summary>The mind is knocked out and gets up again, while the level goes on.</summary>
public sealed class GetUpTests : FightTest
{
    private const string SpeedKey = "GameMode/MovementSpeedMultiplier";

    private static IVariable<float> Speed => GameRun.Variable<floatCVK, float>(SpeedKey, "GameMode/Blackboard");

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Group_boss_who_dies_with_the_mind_or_after_it_is_beaten_once_the_mind_gets_up(bool together)
    {
        var isWon = BeginKind("GroupBoss", Person("GroupBoss", 0, 50));
        if (together)
            Health(Find("GroupBoss")).Current = 0;
        KnockOut();
        // If the boss fell together with the mind, his health is 0 already. Otherwise he dies now,
        // while the level counts as ended.
        Health(Find("GroupBoss")).Current = 0;
        Run(1);
        // A whole second with a dead boss brings no win as long as the mind is down. The win has
        // to follow from getting up.
        Assert.False(isWon());

        GetUp();

        RunUntil(isWon);
    }

    [Fact]
    public void Boss_taken_in_the_moment_of_the_knock_out_is_won()
    {
        var isWon = BeginKind("Boss", Person("Boss", 0, 20), Person("Golden", 0, 16));
        Take("Golden");
        Health(Find("Boss")).Current = 0;
        // The mind's health drops to 0 as soon as the boss is its host, so that taking him and the
        // knock-out fall together.
        RunUntil(() => Player.HostMain == Find("Boss"));
        Health(Mind).Current = 0;
        RunUntil(() => IsDead(Mind));
        Run(1);

        GetUp();

        RunUntil(isWon);
    }

    [Fact]
    public void Kneeling_boss_still_kneels_and_can_be_taken()
    {
        var isWon = BeginKind("Boss", Person("Boss", 0, 30), Person("Golden", 0, 16));
        Health(Find("Boss")).Current = 0;
        Run(0.5f);
        KnockOut();
        GetUp();
        Run(0.5f);
        // Checked before the mind is moved, so that a boss who stood up again is not mistaken for
        // one who cannot be taken.
        Assert.True(Find("Boss").ContainsTag("Kneeling"));

        // The mind is put 2.5 short of the boss and no key is pressed. Being near a kneeling boss
        // must be enough to take him and win.
        Mind.MovementTransform.Position = Position(Find("Boss")) + new Vector3(0, 0.3f, -2.5f);

        RunUntil(isWon);
    }

    [Fact]
    public void Last_host_of_a_boss_level_who_dies_meanwhile_is_replaced()
    {
        BeginKind(
            "Boss",
            Person("Boss", 0, 50),
            Person("Golden", 0, 16),
            """ "Spawner": { "from": "Enemies/BossSpawner" } """
        );
        KnockOut();
        Health(Find("Golden")).Current = 0;
        Run(1);
        GetUp();

        // Golden was the one host placed in the level and is dead, so the single member of this
        // group has to come from the spawner.
        Assert.Single(RQMainGroups.NonOccupiedAliveNormalEnemyGroup!.MainList);
    }

    [Fact]
    public void Target_that_dies_meanwhile_counts_as_killed()
    {
        Begin(Person("Golden", 0, 20, "A"), Person("Golden", 9, 20, "B"));
        var isCleared = false;
        Level.AllEnemiesKilledEvent.Register(() => isCleared = true);
        KnockOut();
        Health(Find("A")).Current = 0;
        Run(0.5f);
        GetUp();
        // A died while the level was ended and must still leave the open targets and count once. B
        // is then the last one, and its death alone has to clear the level.
        Assert.Equal([Find("B")], Level.NotPlayerControlledOrKilledLevelTargets.Elements);
        Assert.Equal(1, Level.KilledLevelTargetCount);

        Health(Find("B")).Current = 0;
        RunUntil(() => isCleared);
    }

    [Fact]
    public void Mind_gets_up_on_the_ground_although_its_host_has_fallen_over_the_edge()
    {
        Begin(Person("Golden", 19.9f, 20), Person("Guard", 0, 50));
        var host = Take("Golden");
        host.GetDataSet<HittableDataSet>().NotifyAttack(new(Find("Guard"), new Vector3(0, 0, 20)));
        Health(host).Current = 0;
        // The host's death ends the level here, so KnockOut is not used. The three seconds give
        // the body time to fall.
        RunUntil(() => Level.IsEnded);
        Run(3);

        GetUp();
        Run(1);

        // The tests put a standing mind at height 0.3, so this range means that it stands on the
        // ground and not where its host fell.
        Assert.InRange(Position(Mind).Y, 0.25f, 0.35f);
    }

    [Fact]
    public void Mind_thrown_out_of_a_machine_gets_up_beside_it()
    {
        Begin(""" "Vacuum": { "from": "Things/Vacuum", "at": [0, 0, 20] } """, Person("Guard", 15, 55));
        Mind.MovementTransform.Position = new Vector3(0, 0.3f, 18);
        RunUntil(() => Player.InsideHost);
        Run(1);
        KnockOut();
        Run(0.5f);
        // Read half a second after the knock-out, when the mind has been thrown out. Getting up
        // may move it by 0.3 at most, and it must end up neither inside the machine nor far from
        // it.
        var beside = Position(Mind);
        GetUp();
        Run(0.2f);

        Assert.InRange(Vector3.Distance(beside, Position(Mind)), 0, 0.3f);
        Assert.InRange(Vector3.Distance(Position(Find("Vacuum")), Position(Mind)), 1, 3);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Progress_and_bought_speed_survive_a_knock_out_and_the_deck_builder(bool isKnockOut)
    {
        Begin(Person("Guard", 15, 55));
        Mind.MovementTransform.Position = new Vector3(0, 0.3f, 30);
        Speed.Value = 1.3f;
        Run(0.1f);
        var progress = Level.PlayerTravelledCoursePercentage;
        if (isKnockOut)
        {
            KnockOut();
            GetUp();
        }
        else
        {
            Level.CreatingDeck = true;
            Run(0.1f);
            Level.CreatingDeck = false;
        }
        Run(0.1f);

        // Guards the comparison below: a progress of 0 would also be equal after a reset and prove
        // nothing.
        Assert.InRange(progress, 0.4f, 0.6f);
        Assert.Equal((progress, 1.3f), (Level.PlayerTravelledCoursePercentage, Speed.Value));
    }

    [Fact]
    public void Host_dies_halfway_only_once()
    {
        BeginKind(
            "Halfway",
            [.. Enumerable.Range(0, 9).Select(i => Person("Golden", 15, 5 + 4 * i, $"{(char)('A' + i)}"))]
        );
        var requests = 0;
        Level.KillHostEvent.Register(() => requests++);
        // The mind is knocked out and revived at 35 and again further on at 45. A request tied to
        // each revival instead of to the level would be counted twice.
        foreach (var z in (float[])[35, 45])
        {
            Mind.MovementTransform.Position = new Vector3(-5, 0.3f, z);
            Run(0.1f);
            KnockOut();
            GetUp();
        }
        Assert.Equal(1, requests);
    }

    [Fact]
    public void Lesson_in_leaving_a_host_offers_no_revival()
    {
        BeginKind("Tutorial", Person("Golden", 0, 50));

        Assert.False(GameRun.Variable<boolCVK, bool>("LevelLoop/CanRevive", "LevelLoop/FlagsBlackboard").Value);
    }

    private static void KnockOut()
    {
        Health(Mind).Current = 0;
        RunUntil(() => Level.IsEnded);
    }

    /// <summary>
    /// Needs a level that has ended. Otherwise the condition holds at once and the wait shows
    /// nothing about the revival.
    /// </summary>
    private static void GetUp()
    {
        Raise("Characters/MindSignals/ReviveRequest");
        RunUntil(() => !Level.IsEnded);
    }

    /// <summary>Returns whether the level is won.</summary>
    private Func<bool> BeginKind(string kind, params string[] objects)
    {
        // The kind has to be set before Begin, which builds the level.
        Kind = "Levels/Kinds/" + kind;
        Begin(objects);
        var isWon = false;
        GameRun.Channel("LevelLoop/Won").Register(() => isWon = true);
        // The function reads the captured variable, so a test can call it at any time, or hand it
        // to RunUntil, and get the present state.
        return () => isWon;
    }
}
