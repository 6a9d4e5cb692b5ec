namespace Game;

/// <summary>The mind moves by itself, where the stick points.</summary>
public sealed class PlayerMindOutsideHost : TickingState
{
    [Serialized]
    private GenericKey groupBossKiller;

    private AgentPlayerInputData _agentPlayerInputData = null!;
    private OrdynMovementDataSet _movementData = null!;
    private Camera? _camera;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _agentPlayerInputData = Main.GetDataSet<AgentPlayerInputData>();
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
        var player = Main.GetDataSet<RQPlayerDataSet>();
        RQAttributes.GetSkillData(Main).CurrentSkillIndex = player.SkillIndex(groupBossKiller);
        _movementData.Rigidbody.IsKinematic = false;
        if (Main.GetDataSet<CharacterDataSet>().Collider is { } collider)
            collider.Enabled = true;
        _camera = Camera.Main;
        _movementData.CanMove = true;
        player.BlobParticle?.SceneObject.SetActive(true);
    }

    protected override void Step()
    {
        _agentPlayerInputData.AnalogInput = StickInput.Analog;
        if (!_movementData.CanMove)
            return;
        if (!Alive(_camera))
            _camera = Camera.Main;
        _agentPlayerInputData.MoveInput = StickInput.SeenFrom(_camera, _agentPlayerInputData.AnalogInput);
    }
}
