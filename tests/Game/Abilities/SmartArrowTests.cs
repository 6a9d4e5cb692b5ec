/*
 * Sends the user's arrow to points and targets and checks that it comes back or disappears. The
 * constructor starts a duel and waits until the arrow has left its holder, so every test begins
 * with it in flight. Tests then steer it with Command and use IsHome to see whether it is at rest.
 */
using Game;

namespace Tests;

public sealed class SmartArrowTests : DuelTest
{
    private const int EnemyEntry = 39;

    private readonly SmartArrowDataSet _arrow;

    public SmartArrowTests()
    {
        StartDuel(EnemyEntry);
        _arrow = User.GetDataSet<SmartArrowAbilityUserDataSet>().ArrowMain!.GetDataSet<SmartArrowDataSet>();
        RunUntil(() => !IsHome);
    }

    private Transform Flyer => _arrow.TriggerDetector.Transform;

    /// <summary>
    /// At rest takes all three: back under its holder, no target and no return in progress.
    /// </summary>
    private bool IsHome => Flyer.Parent == _arrow.ArrowParent && _arrow.Target is null && !_arrow.IsReturning;

    [Theory]
    [InlineData(20)]
    [InlineData(240)]
    public void Arrow_returns_from_near_and_far_at_any_frame_rate(int framesPerSecond)
    {
        var point = new SceneObject().Transform;
        foreach (var offset in new Vector3[] { new(0, 1, 9), new(0.5f, 2, 0), new(-1, 2.5f, 1), new(0, 0.3f, -1) })
        {
            // Time for the flight already under way to end, the constructor's on the first pass:
            // 50 steps at 20 frames per second, 600 at 240.
            Clock.Run(2.5f, 1f / framesPerSecond);
            Assert.True(IsHome);
            point.Position = Position(User) + offset;
            _arrow.Command(point, User);
        }
    }

    [Fact]
    public void Arrow_turns_back_when_its_target_vanishes_and_then_ignores_commands()
    {
        var point = new SceneObject().Transform;
        point.Position = Position(User) + new Vector3(15, 1, 0);
        _arrow.Command(point, User);
        Run(0.5f);
        DestroyNow(point.SceneObject);
        Run(0.1f);
        // No parent means that the arrow is still flying back, so the next command reaches it
        // during its return.
        Assert.Null(Flyer.Parent);

        _arrow.Command(Target.MovementTransform, User);
        RunUntil(() => IsHome, 1);

        Run(1);
        Assert.Equal(0, DamageDealt);
    }

    [Theory]
    [InlineData("changes style")]
    [InlineData("is hidden")]
    [InlineData("is destroyed")]
    public void Arrow_does_not_stay_in_the_air_when_its_user_is_interrupted(string fate)
    {
        Run(0.2f);
        if (fate == "changes style")
            new SkillSelection(1, 0).ApplyTo(User);
        else if (fate == "is hidden")
            User.SceneObject.SetActive(false);
        else
        {
            User.StopIfNot();
            Destroy(User.SceneObject);
        }
        Run(0.1f);

        // Either a destroyed arrow or an inactive one will do.
        Assert.False(Alive(Flyer) && Flyer.SceneObject.ActiveInHierarchy);
    }
}
