/*
 * Puts one guard into a fight and checks what a disable does to him from start to end. Offer
 * assigns a disable prefab to his Receiver, which decides whether to accept it; assigning null
 * clears the current one. Tests then let time pass and look at the Receiver, at the character's
 * body and at Running, which finds disable states still active in the scene.
 */
using Game;

namespace Tests;

public sealed class DisableTests : FightTest
{
    private readonly IMainBehaviour _victim;

    public DisableTests()
    {
        Begin(Person("Guard", 0, 40));
        _victim = Find("Guard");
    }

    private OrdynDisableReceiverDataSet Receiver => _victim.GetDataSet<OrdynDisableReceiverDataSet>();

    private RQHumanoidCharacter Figure => _victim.GetDataSet<CharacterDataSet>().HumanoidCharacterInstance!;

    /// <summary>
    /// Inactive objects are searched too, so a state left running on a deactivated object does not
    /// go unnoticed.
    /// </summary>
    private static List<BaseDisableState> Running =>
        Scenes.FindComponents<BaseDisableState>(includeInactive: true).FindAll(state => state.IsRunning);

    /// <summary>
    /// Looks 0.1 seconds before and after the expected end: a stun of 2 seconds must still hold at
    /// 1.9 and be gone at 2.1. Comparing the number of transforms reveals effect objects left on
    /// the victim.
    /// </summary>
    [Theory]
    [InlineData("Stagger", 0.45f)]
    [InlineData("Stun", 2)]
    [InlineData("Electrocute", 1.5f)]
    [InlineData("Cloning", 0.8f)]
    public void Timed_disable_frees_its_victim_and_leaves_nothing_behind(string disable, float seconds)
    {
        var parts = _victim.GetComponentsInChildren<Transform>().Length;
        Offer(disable);
        Run(seconds - 0.1f);
        Assert.True(Receiver.IsDisabled);
        Run(0.2f);
        Assert.False(Receiver.IsDisabled);
        Assert.Empty(Running);
        Assert.Equal(parts, _victim.GetComponentsInChildren<Transform>().Length);
    }

    [Fact]
    public void First_disable_starts_once_and_only_a_higher_priority_replaces_it()
    {
        var changes = 0;
        // Counts each event for this tag, so a stun that was ended or restarted by the later
        // stagger would push the count above 1.
        _victim.onTagsChanged += (_, tag) => changes += tag == "Stunned" ? 1 : 0;
        Offer("Stun");
        Offer("Stagger");
        Assert.Equal(1, changes);
        Assert.IsType<ElectrocuteDisableState>(Assert.Single(Running));

        Offer("Freeze");
        Assert.IsType<FreezeDisableState>(Assert.Single(Running));
        Assert.False(_victim.ContainsTag("Stunned"));
        // A stun lasts 2 seconds, so 3 seconds outlast any timer it might have left behind.
        Run(3);
        Assert.True(_victim.ContainsTag("Frozen"), "The replaced stun's timer has ended the freeze.");
    }

    /// <summary>
    /// A stagger lasts 0.45 seconds. At 0.6 it still runs because the second offer came at 0.3; at
    /// 0.9 the restarted one is over too.
    /// </summary>
    [Fact]
    public void Stagger_offered_again_starts_over()
    {
        Offer("Stagger");
        Run(0.3f);
        Offer("Stagger");
        Run(0.3f);
        Assert.Single(Running);
        Run(0.3f);
        Assert.False(Receiver.IsDisabled);
    }

    [Fact]
    public void Freeze_during_a_damage_flash_restores_the_original_look()
    {
        var skin = Figure.GetFirstRendererWithTag("Skin")!;
        var original = skin.MaterialOverride;
        // Losing health starts the flash, so the freeze begins while the skin may carry a
        // temporary material. Clearing it must bring back the material saved above, not the flash.
        Health(_victim).Current--;
        Offer("Freeze");
        Run(0.5f);
        Assert.Equal(("Ice", 0), (skin.MaterialOverride!.Name, Figure.Animator!.Speed));
        Receiver.ActiveDisablePrefab = null;
        Assert.Equal((original, 1), (skin.MaterialOverride, Figure.Animator.Speed));
    }

    /// <summary>
    /// A null style means that the disable leaves the dying style unset. The ragdoll takes over in
    /// each case but Shatter.
    /// </summary>
    [Theory]
    [InlineData("Freeze", "Shatter")]
    [InlineData("Reel", "Slice")]
    [InlineData("Stun", null)]
    [InlineData("Limp", null)]
    public void Death_while_disabled_uses_the_dying_style_of_the_disable_and_ends_it(string disable, string? style)
    {
        Offer(disable);
        Run(0.1f);
        Health(_victim).Current = 0;
        Run(0.1f);
        Assert.True(IsDead(_victim));
        Assert.Equal(style, _victim.GetDataSet<OrdynLivingDataSet>().DyingStylePrefab?.Name);
        Assert.Equal(style != "Shatter", Figure.GetComponent<Ragdoll>()!.IsActive);
        Assert.False(Receiver.IsDisabled);
        Assert.Empty(Running);
    }

    /// <summary>
    /// The height of the head bone shows the pose: below 0.9 the character lies down, above 1.2 he
    /// stands again.
    /// </summary>
    [Fact]
    public void Ragdoll_disable_makes_the_character_fall_and_stand_up_when_cleared()
    {
        var head = Figure.Animator!.GetBone(HumanBones.Head)!;
        Offer("Limp");
        Run(3);
        Assert.True(head.Position.Y < 0.9f);
        Receiver.ActiveDisablePrefab = null;
        Run(0.3f);
        Assert.True(head.Position.Y > 1.2f);
        Assert.True(_victim.GetDataSet<CharacterDataSet>().Collider!.Enabled);
    }

    /// <summary>
    /// Running searches the whole scene, so it also finds a state that outlives the victim on
    /// another object.
    /// </summary>
    [Theory]
    [InlineData("Stun")]
    [InlineData("Freeze")]
    [InlineData("Limp")]
    public void Destroying_the_victim_ends_its_disable(string disable)
    {
        Offer(disable);
        Destroy(_victim.SceneObject);
        Run(0.1f);
        Assert.Empty(Running);
    }

    private void Offer(string disable) =>
        Receiver.ActiveDisablePrefab = Resources.Load<SceneObject>("Disables/" + disable);
}
