namespace Game;

/// <summary>Runs while the mind has no host and moves with the stick.</summary>
public sealed class PlayerMindOutsideHost : CharacterMovementState
{
    /// <summary>A mind with this tag selects the ally-making skill.</summary>
    [Serialized]
    private GenericKey groupBossKiller;

    private AgentPlayerInputData _agentPlayerInputData;
    private Camera? _camera;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _agentPlayerInputData = Main.GetDataSet<AgentPlayerInputData>();
        var player = Main.GetDataSet<RQPlayerDataSet>();
        RQAttributes.GetSkillData(Main).CurrentSkillIndex = player.SkillIndex(groupBossKiller);
        // The end area forces the mind out of its host, and the ending sequence may already control the body.
        if (RQMainGroups.LevelFlowData is not ({ IsEnding: true } or { IsEnded: true }))
            (MovementData.Rigidbody.IsKinematic, MovementData.CanMove) = (false, true);
        if (Main.GetDataSet<CharacterDataSet>().Collider is { } collider)
            collider.Enabled = true;
        _camera = Camera.Main;
        player.BlobParticle?.SceneObject.SetActive(Main.TryGetDataSet<OrdynLivingDataSet>() is not { IsDead: true });
    }

    protected override void Step()
    {
        _agentPlayerInputData.AnalogInput = StickInput.Analog;
        if (!MovementData.CanMove)
            return;
        if (!Alive(_camera))
            _camera = Camera.Main;
        _agentPlayerInputData.MoveInput = StickInput.SeenFrom(_camera, _agentPlayerInputData.AnalogInput);
    }
}
