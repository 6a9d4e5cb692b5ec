namespace Game;

/// <summary>The abilities of one mode, and which of them is selected.</summary>
public sealed class AbilityTypeDataSet : MBDataSet
{
    [Serialized]
    private List<Ability> _abilities = [];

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

    /// <summary>Throws when the index is outside the list.</summary>
    public Ability GetCurrentAbilityData() => _abilities[_currentSkillIndex];
}
