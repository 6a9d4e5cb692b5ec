/*
 * Shows the current level on entry, then each level that the subscription reports.
 */
namespace Vantor;

/// <summary>Shows the level from which a card's item is offered.</summary>
public sealed class SetStoreItemLevelTextState : MonoStateComponent
{
    [Serialized]
    private VarField<intCVK, int> _itemLevel = new();

    [Serialized]
    private Text _unlockedLevelText;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        // Binds the field, so it must come before Value is read.
        _itemLevel.Get(VariableBlackboard);
        Show(_itemLevel.Value);
        this.Subscribe(_itemLevel, (s, level) => s.Show(level));
    }

    private void Show(int level) => _unlockedLevelText.Value = level.ToString();
}
