/*
 * Checks which haptic pulses and other feedbacks the game plays for events in a fight.
 * BeginRecording starts a level and then collects the pulses; a test causes events by playing, by
 * raising a channel or by entering an effect directly, and compares the list. The alarm and the
 * shake are read from the handler in the scene instead.
 */
using Game;

namespace Tests;

public sealed class FeedbackHandlerTests : FightTest
{
    private readonly List<HapticType> _pulses = [];

    private static RQFeedbacksHandler Handler => Scenes.FindComponents<RQFeedbacksHandler>().Single();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Takeover_hit_and_damage_play_haptics_only_while_vibration_is_on(bool isOn)
    {
        BeginRecording(Person("Guard", 0, 6), Person("Civilian", 0, 9), Person("Civilian", 15, 55, "Last"));
        var setting = GameRun.Variable<boolCVK, bool>("Settings/Vibration", "Settings/Blackboard");
        setting.Value = isOn;
        var host = Take("Guard");
        Steer(0, 0.3f);
        RunUntil(() => Handler.HitNormal.IsPlaying);
        // Taking the 5 points away causes the damage pulse; giving them back must not add another.
        Health(host).Current -= 5;
        Health(host).Current += 5;
        setting.Value = true;
        HapticType[] expected = isOn ? [HapticType.MediumImpact, HapticType.LightImpact, HapticType.HeavyImpact] : [];
        // RigidImpact pulses are left out; the rest must come in the order takeover, hit, damage.
        Assert.Equal(expected, _pulses.Where(pulse => pulse != HapticType.RigidImpact));
    }

    [Theory]
    [InlineData("Arrow", 1)]
    [InlineData("Stab", 2)]
    [InlineData("Punch", 2)]
    [InlineData("Electrocute", 0)]
    public void Pulse_count_of_two_consecutive_hits_depends_on_their_kind(string kind, int pulses)
    {
        BeginRecording();
        Raise("Feedback/" + kind);
        // Raised with no frame in between: the second arrow adds no pulse, while a second stab or
        // punch does.
        Raise("Feedback/" + kind);
        Assert.Equal(pulses, _pulses.Count);
    }

    [Fact]
    public void Level_end_stops_the_alarm_but_not_the_enormous_shake()
    {
        Begin();
        // A minute is long enough that neither feedback runs out by itself, so an alarm that stops
        // was stopped by the won level.
        Authored.With(Handler.Alarm, "_duration", 60f);
        Authored.With(Handler.EnormousShake, "_duration", 60f);
        Raise("Enemies/Alarm/Raised");
        Raise("Feedback/EnergyPunch");
        Assert.True(Handler.Alarm.IsPlaying);
        Raise("LevelLoop/Won");
        RunUntil(() => !Handler.Alarm.IsPlaying);
        Assert.True(Handler.EnormousShake.IsPlaying);
    }

    [Theory]
    [InlineData("ActualPlayer", 1)]
    [InlineData("Enemy", 0)]
    public void Haptic_effect_needs_every_tag_on_its_target(string tag, int pulses)
    {
        BeginRecording();
        // The Player tag is asked for in both cases, so the Enemy case shows that one matching tag
        // is not enough.
        var tags = new[] { "Player", tag }.Select(name => Resources.Load<GenericKey>("Characters/Tags/" + name)!);
        var effect = Authored.With(
            new InstantHapticEffect { Target = Mind },
            "_mustContainedTagsOnTarget",
            tags.ToList()
        );
        effect.CheckoutEnter(Mind);
        Assert.Equal(pulses, _pulses.Count);
    }

    private void BeginRecording(params string[] objects)
    {
        // The level begins before the handler is attached, so pulses from its start are not
        // counted.
        Begin(objects);
        ((LocalHaptics)Services.Haptics).Played += _pulses.Add;
    }
}
