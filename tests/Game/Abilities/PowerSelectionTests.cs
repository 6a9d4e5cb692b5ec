/*
 * Checks how a skill and a style reach a character: by the text of an ability's event ID, by a
 * test group when the character spawns, and by a power card chosen for a host. The last two
 * compare the SkillSelection read back from the character. The card test builds its permitter by
 * hand with one known card.
 */
using Game;

namespace Tests;

public sealed class PowerSelectionTests : FightTest
{
    [Fact]
    public void Event_ID_joins_the_name_and_the_level_without_leading_zeros() =>
        Assert.Equal("Laser_3", RQHelper.GetAbilityEventID("Name=Laser,Level=03"));

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 5)]
    [InlineData(2, 0)]
    public void Preset_style_is_selected_only_in_test_group_one(int group, int style)
    {
        Begin(
            Person(
                "Guard",
                0,
                30,
                changes: $$"""
                "children": { "Alive": { "components": { "AgentSkillOrderAbTestStyleSelectionState": {
                    "_skillOrder": { "options": "Direct", "default": {{group}} }, "_styleIndexOnEnter": 5
                } } } }
                """
            )
        );

        Assert.Equal(style, SkillSelection.Of(Find("Guard")).StyleIndex);
    }

    /// <summary>
    /// The guard takes the card's skill 10 and style 5 and the event fires once. The sniper stays
    /// at 16 and 8 and the event does not fire.
    /// </summary>
    [Theory]
    [InlineData("Guard", 10, 5, 1)]
    [InlineData("Sniper", 16, 8, 0)]
    public void Card_sets_skill_and_style_once_unless_the_host_keeps_its_ability(
        string host,
        int skill,
        int style,
        int events
    )
    {
        Begin(Person(host, 0, 20), Person("Archer", 15, 55));
        var (card, applied, raised) = (new ItemKeyProvider(), new EventSignalContainer(), 0);
        applied.Register(() => raised++);
        List<PlayerAbilityPermitter.ItemKeyToUsableAbilitySetup> setup =
        [
            new()
            {
                ItemKey = card,
                SkillIndex = 10,
                StyleIndex = 5,
            },
        ];
        var permitter = Authored.Make<PlayerAbilityPermitter>(
            ("_disallowAbilitySwitchTag", Resources.Load<GenericKey>("Characters/Tags/KeepsAbility")),
            ("_powerSelectedEvent", applied),
            ("_powerSelected", new ItemKeyEventSignalContainer()),
            ("_setup", setup)
        );
        // Two initializations precede a single choice, so an event count of 1 also shows that
        // repeating them does not double the response.
        permitter.OnGameModeInitialize(false);
        permitter.OnGameModeInitialize(true);
        var taken = Take(host);

        permitter.PermitTest(0);
        // A new key has no entry in the setup. It must leave the selection and the event count
        // alone and log the error expected below.
        permitter.OnSelectedPower(new ItemKeyProvider());

        Assert.Equal(new SkillSelection(skill, style), SkillSelection.Of(taken));
        Assert.Equal(events, raised);
        ExpectError("doesn't exist in setup");
    }
}
