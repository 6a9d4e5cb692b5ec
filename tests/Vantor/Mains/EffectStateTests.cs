/*
 * Checks what an effect remembers about its source and what it passes to its listeners.
 */
namespace Tests;

public sealed class EffectStateTests : EngineTest
{
    [Fact]
    public void Effect_source_sets_the_blackboard_only_if_it_is_an_actor()
    {
        var effect = Authored.With(new EffectState(), "_tags", new List<GenericKey> { new() });
        var actor = Actors.Make("Guard");
        var other = new SceneObject("Rock").AddComponent<OrdynMain>();

        effect.Source = actor;
        // The rock is not an actor, so Source moves on to it while SourceActor and
        // SourceBlackboard keep pointing at the guard.
        effect.Source = other;
        effect.Tags.Add(new GenericKey());

        Assert.Equal((other, actor), (effect.Source, effect.SourceActor));
        Assert.Same(actor.VariableBlackboard, effect.SourceBlackboard);
        Assert.Equal(2, effect.Tags.Count);
    }

    [Fact]
    public void Instant_effect_passes_its_listener_the_participants_and_the_hit_point()
    {
        var (guard, mind) = (Actors.Make("Guard"), Actors.Make("Mind"));
        var effect = new RegisterableInstantEffect
        {
            Source = guard,
            Target = mind,
            Point = Vector3.One,
        };
        var hits = new List<(IActor?, IActor?, Vector3)>();
        // Has to be subscribed before CheckoutEnter, which raises the event during the call; one
        // entry in hits means it was raised once.
        effect.onEffect += hit => hits.Add((hit.SourceActor, hit.TargetActor, hit.PositionalEffectData.Point));

        effect.CheckoutEnter(mind);

        Assert.Equal([(guard, mind, Vector3.One)], hits);
    }
}
