/*
 * Turns a picked card into a skill and style selection on the player's characters. Initialization
 * indexes the serialized setup by card and registers for the card signal; finalizing or destroying
 * the component unregisters it. Each signal then looks up the card, applies its entry to the
 * mind-controlled allies and after them to the host, and may raise the follow-up event.
 */
namespace Game;

/// <summary>Applies a picked card's ability to the player's host and allies.</summary>
public sealed class PlayerAbilityPermitter : DirezizGameModeBehaviour, IValidatedContent
{
    /// <summary>Characters with this tag keep their selection.</summary>
    [Serialized]
    private GenericKey _disallowAbilitySwitchTag;

    /// <summary>Raised after a power was applied, unless the host refused it.</summary>
    [Serialized]
    private EventSignalContainer _powerSelectedEvent;

    /// <summary>Carries the picked card.</summary>
    [Serialized]
    private ItemKeyEventSignalContainer _powerSelected;

    [Serialized]
    private List<ItemKeyToUsableAbilitySetup> _setup = [];

    private readonly Dictionary<ItemKeyProvider, ItemKeyToUsableAbilitySetup> _itemToAbilityDictionary = [];

    IEnumerable<ContentError> IValidatedContent.Validate() =>
        _setup.SelectMany(entry =>
            AgentManifest.AbilitiesOf(this).Validate(entry.SkillIndex, nameof(entry.SkillIndex))
        );

    /// <summary>
    /// Searches the serialized list, not the dictionary, so the answer does not depend on
    /// initialization having run.
    /// </summary>
    public bool Knows(ItemKeyProvider card) => _setup.Exists(entry => entry.ItemKey == card);

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        // Unregistering and clearing first lets initialization run again: the handler is not
        // registered twice, and Add does not throw on cards left from the last run. Two setup
        // entries with the same card still throw, before the handler is registered.
        _powerSelected.Unregister(OnSelectedPower);
        _itemToAbilityDictionary.Clear();
        foreach (var entry in _setup)
            _itemToAbilityDictionary.Add(entry.ItemKey, entry);
        _powerSelected.Register(OnSelectedPower);
    }

    public override void OnGameModeFinalize(bool wasFinalized)
    {
        base.OnGameModeFinalize(wasFinalized);
        _powerSelected.Unregister(OnSelectedPower);
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        _powerSelected.Unregister(OnSelectedPower);
    }

    public void OnSelectedPower(ItemKeyProvider itemKeyProvider)
    {
        if (!_itemToAbilityDictionary.TryGetValue(itemKeyProvider, out var entry))
        {
            Log.Error(itemKeyProvider.Name + " doesn't exist in setup", this);
            return;
        }
        var player = RQMainGroups.Player.GetDataSet<RQPlayerDataSet>();
        foreach (var ally in player.MindControlledList.Elements)
            TryApply(entry, ally);
        // A refusal by an ally does not matter here. With no host the event is raised even if no
        // ally took the power; with a host, only if TryApply returned true for it.
        if (player.HostMain is not { } host || TryApply(entry, host))
            _powerSelectedEvent.Raise();
    }

    /// <summary>
    /// Goes through the signal instead of calling the handler, so this component reacts only while
    /// it is registered. The index must lie within the setup list.
    /// </summary>
    public void PermitTest(int index) => _powerSelected.Raise(_setup[index].ItemKey);

    private bool TryApply(ItemKeyToUsableAbilitySetup entry, IMainBehaviour character)
    {
        if (character.ContainsTag(_disallowAbilitySwitchTag.ID))
            return false;
        new SkillSelection(entry.SkillIndex, entry.StyleIndex).ApplyTo(character);
        return true;
    }

    public record struct ItemKeyToUsableAbilitySetup
    {
        [Serialized]
        public ItemKeyProvider ItemKey;

        [Serialized]
        public int SkillIndex;

        [Serialized]
        public int StyleIndex;
    }
}
