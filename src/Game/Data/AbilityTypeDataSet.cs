namespace Game;

/// <summary>The abilities of one mode, and which of them is selected.</summary>
public sealed class AbilityTypeDataSet : MBDataSet, IValidatedContent
{
    [Serialized]
    private List<Ability> _abilities = [];

    /// <summary>The selected ability's index in the list above.</summary>
    [Serialized]
    private int _currentSkillIndex;

    public event Action<IMainBehaviour, int, int>? onCurrentSkillIndexChanged;

    public List<Ability> Abilities => _abilities;

    public int CurrentSkillIndex
    {
        get => _currentSkillIndex;
        set => Change(ref _currentSkillIndex, value, onCurrentSkillIndexChanged);
    }

    /// <summary>False when the index is outside the list, as on a main without abilities.</summary>
    public bool HasCurrentAbility => _currentSkillIndex >= 0 && _currentSkillIndex < _abilities.Count;

    public Ability SelectedAbilityData => GetCurrentAbilityData();

    /// <summary>Reports an authored index that is outside the list, unless the list is empty.</summary>
    public IEnumerable<ContentError> Validate(int skillIndex, string field) =>
        _abilities.Count == 0 || skillIndex >= 0 && skillIndex < _abilities.Count
            ? []
            :
            [
                new ContentError(
                    $"there is no ability {skillIndex}, only 0 to {_abilities.Count - 1}",
                    field,
                    $"{skillIndex}"
                ),
            ];

    IEnumerable<ContentError> IValidatedContent.Validate() => Validate(_currentSkillIndex, nameof(_currentSkillIndex));

    /// <summary>Throws when the index is outside the list.</summary>
    public Ability GetCurrentAbilityData() => _abilities[_currentSkillIndex];
}
