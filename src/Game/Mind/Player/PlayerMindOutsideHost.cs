namespace Game;

/// <summary>Runs while the mind has no host and moves with the stick.</summary>
public sealed class PlayerMindOutsideHost : CharacterMovementState
{
    /// <summary>A mind with this tag selects the ally-making skill.</summary>
    [Serialized]
    private GenericKey groupBossKiller;

    private AgentPlayerInputData _agentPlayerInputData;
    private RQPlayerDataSet _player;
    private Camera? _camera;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _agentPlayerInputData = Main.GetDataSet<AgentPlayerInputData>();
        _player = Main.GetDataSet<RQPlayerDataSet>();
        RQAttributes.GetSkillData(Main).CurrentSkillIndex = _player.SkillIndex(groupBossKiller);
        FreeBody();
        _camera = Camera.Main;
        this.Subscribe(
            _player,
            (d, h) => d.onMainHostChanged += h,
            (d, h) => d.onMainHostChanged -= h,
            (PlayerMindOutsideHost s, IMainBehaviour _, IMainBehaviour? _, IMainBehaviour? host) =>
                s.OnHostChanged(host)
        );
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

    /// <summary>A host that is lost in the frame of its takeover leaves no time for the state that rides in it.</summary>
    private void OnHostChanged(IMainBehaviour? host)
    {
        if (host is not null)
            return;
        MovementData.MoveTransform.SetParent(null);
        FreeBody();
    }

    private void FreeBody()
    {
        // The end area forces the mind out of its host, and the ending sequence may already control the body.
        if (RQMainGroups.LevelFlowData is not { IsEndingOrEnded: true })
            (MovementData.Rigidbody.IsKinematic, MovementData.CanMove) = (false, true);
        if (Main.GetDataSet<CharacterDataSet>().Collider is { } collider)
            collider.Enabled = true;
        _player.BlobParticle?.SceneObject.SetActive(Main.TryGetDataSet<OrdynLivingDataSet>() is not { IsDead: true });
    }
}
