namespace Game;

/// <summary>The mind sits in a host: it is carried along, and after a while the player is to choose an ability.</summary>
public sealed class RQPlayerMindInsideHost : CharacterMovementState
{
    [Serialized]
    private EventSignalContainer? _requireAbilitySelect;

    [Serialized]
    private GenericKey groupBossKillerTag;

    /// <summary>Looked up on the host, to find the height at which the mind rides.</summary>
    [Serialized]
    private VarField<TransformCVK, Transform> _spine = new();

    private RQPlayerDataSet _playerCharacterData = null!;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _playerCharacterData = Main.GetDataSet<RQPlayerDataSet>();
        var host = _playerCharacterData.HostMain;
        _spine.Get(host.Blackboard());
        Main.GetDataSet<AgentPlayerInputData>().MoveInput = Vector3.Zero;
        MovementData.Rigidbody.IsKinematic = true;
        Main.GetDataSet<AgentTargetingDataSet>().CurrentTarget = null;
        RQAttributes.GetSkillData(Main).CurrentSkillIndex = _playerCharacterData.SkillIndex(groupBossKillerTag);
        // Only the list, which targets are chosen from: in the set the host stays known and isn't noticed anew.
        if (host is not null)
            Main.GetDataSet<AgentProximityHostileDetectionData>().DetectedMainList.Remove(host);
        StartRoutine(_playerCharacterData.RequestAbilitySelect(_requireAbilitySelect));
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        MovementData.MoveTransform.SetParent(null);
    }

    protected override void Step()
    {
        if (_playerCharacterData.HostMain is not { } host)
            return;
        var place = host.GetDataSet<OrdynMovementDataSet>().MoveTransform.Position;
        if (_spine.Value is { } spine)
            place.Y = spine.Position.Y;
        MovementData.MoveTransform.Position = place;
    }
}
