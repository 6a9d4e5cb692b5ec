namespace Game;

/// <summary>Carries the mind along with its host, and requests the ability choice after a delay.</summary>
public sealed class RQPlayerMindInsideHost : CharacterMovementState
{
    [Serialized]
    private EventSignalContainer? _requireAbilitySelect;

    /// <summary>A mind with this tag selects the ally-making skill.</summary>
    [Serialized]
    private GenericKey groupBossKillerTag;

    /// <summary>Looked up on the host, to find the height at which the mind rides.</summary>
    [Serialized]
    private VarField<TransformCVK, Transform> _spine = new();

    private RQPlayerDataSet _playerCharacterData;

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
        // Remove it only from the list of target candidates: staying in the set keeps the host from being detected
        // again.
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
        var position = host.GetDataSet<OrdynMovementDataSet>().MoveTransform.Position;
        if (_spine.Value is { } spine)
            position.Y = spine.Position.Y;
        MovementData.MoveTransform.Position = position;
    }
}
