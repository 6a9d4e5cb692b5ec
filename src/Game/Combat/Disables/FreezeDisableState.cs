namespace Game;

/// <summary>Turns the user to ice in its current pose until the disable is cleared or replaced.</summary>
public sealed class FreezeDisableState : BaseDisableState
{
    [Serialized]
    private GenericKey _frozenDisableTag;

    [Serialized]
    private GenericKey _healthAttributeKey;

    /// <summary>How the user dies when it is killed while frozen.</summary>
    [Serialized]
    private SceneObject _shatterDyingStyle;

    private FreezeDisableDataSet _freezeDisableData;
    private Vector3 _freezePosition;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        OnKilled(this, _healthAttributeKey, (s, _, _, _) => s.SetDyingStyle(s._shatterDyingStyle));
        _freezeDisableData = Main.GetDataSet<FreezeDisableDataSet>();
        _freezePosition = User.MovementTransform.Position;
        Character.Clipster.Speed = 0;
        Character.HumanoidCharacterInstance?.Materials.Push(this, _freezeDisableData.IceMaterial);
        User.ModifyFlagTag(_frozenDisableTag.ID, true);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        User.ModifyFlagTag(_frozenDisableTag.ID, false);
        GOPool?.Retrieve(_freezeDisableData.FreezeBreakPrefab, _freezePosition, Quaternion.Identity);
        Character.HumanoidCharacterInstance?.Materials.Remove(this);
        Character.Clipster.Speed = 1;
    }
}
