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
        effect.Source = other;
        effect.Tags.Add(new GenericKey());

        Assert.Equal((other, actor), (effect.Source, effect.SourceActor));
        Assert.Same(actor.VariableBlackboard, effect.SourceBlackboard);
        Assert.Equal(2, effect.Tags.Count);
    }
}
