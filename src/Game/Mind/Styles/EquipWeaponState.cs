/*
 * Attaches up to two weapons to character pivots on entry, and detaches and hides them on exit.
 * Each weapon has its own Attachment, which remembers the former parent and scale between the two
 * calls. The optional extra state is entered before the weapons are attached and left after they
 * are detached.
 */
namespace Game;

/// <summary>Puts one or two weapons of a style into the character's hands.</summary>
public sealed class EquipWeaponState : MonoStateComponent
{
    [Serialized]
    private SceneObject _weaponGO;

    [Serialized]
    private SceneObject? _weaponGO2;

    [Serialized]
    private VarField<TransformCVK, Transform> _pivot = new();

    [Serialized]
    private VarField<TransformCVK, Transform> _pivot2 = new();

    /// <summary>Runs while the weapons are held.</summary>
    [Serialized]
    private MonoStateComponent? _sceneObjectMultiState;

    private Attachment _first;
    private Attachment _second;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _sceneObjectMultiState?.InitializeFor(Main);
        _sceneObjectMultiState?.CheckoutIf(Main, true);
        Equip(ref _first, _weaponGO, _pivot);
        if (Alive(_weaponGO2))
            Equip(ref _second, _weaponGO2, _pivot2);
        // Comes after the attachment, so that binding sees the new hierarchy.
        RebindAnimation();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Unequip(ref _first, _weaponGO);
        // Without a second weapon nothing was attached: the Attachment is still default, and
        // Detach leaves it so.
        Unequip(ref _second, _weaponGO2);
        _sceneObjectMultiState?.CheckoutIf(Main, false);
        RebindAnimation();
    }

    private void Equip(ref Attachment attachment, SceneObject weapon, VarField<TransformCVK, Transform> pivot)
    {
        pivot.Get(VariableBlackboard);
        // Attach does nothing without a living pivot, yet the weapon is still activated where it
        // is.
        attachment.Attach(weapon.Transform, pivot.Value);
        weapon.SetActive(true);
    }

    private static void Unequip(ref Attachment attachment, SceneObject? weapon)
    {
        attachment.Detach();
        if (Alive(weapon))
            weapon.SetActive(false);
    }

    /// <summary>Clips may animate parts of a weapon, such as the string of a bow.</summary>
    private void RebindAnimation()
    {
        if (Main.TryGetDataSet<CharacterDataSet>()?.Clipster is { } player && Alive(player))
            player.Rebind();
    }
}
