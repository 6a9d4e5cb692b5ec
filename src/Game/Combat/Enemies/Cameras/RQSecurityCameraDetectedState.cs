namespace Game;

/// <summary>
/// Shows the alarm colors and, after the detect time, alerts nearby enemies to the player. Triggers only once.
/// </summary>
public sealed class RQSecurityCameraDetectedState : SecurityCameraState
{
    [Serialized]
    private EventSignalContainer _alarmFeedback;

    [Serialized]
    private GenericKey _normalEnemyTag;

    /// <summary>Layers searched for enemies to alert.</summary>
    [Serialized]
    private LayerMask _layerMask;

    private readonly Collider[] _nearby = new Collider[10];
    private double _alarmTime;
    private bool _detectedOnce;

    /// <summary>Makes the player the last attacker of the normal enemies in range.</summary>
    public void SphereCasting()
    {
        var player = RQMainGroups.Player;
        var count = Physics.OverlapSphere(Transform.Position, CameraData.AlertOthersRange, _nearby, _layerMask);
        for (var i = 0; i < count; i++)
            if (_nearby[i].GetComponent<IMainBehaviour>() is { } main && CanBeAlerted(main))
                main.GetDataSet<HittableDataSet>().NotifyAttack(new(player, player.MovePosition()));
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _alarmTime = Time.Now + CameraData.DetectTime;
        CameraData.SetLights(isDetected: true);
        this.OnStaticUpdate(s => s.Tick());
    }

    private bool CanBeAlerted(IMainBehaviour main) =>
        !main.ContainsTag("Occupied") && main.ContainsTag(_normalEnemyTag.ID);

    private void Tick()
    {
        if (_detectedOnce || Time.Now <= _alarmTime)
            return;
        SphereCasting();
        _detectedOnce = true;
        _alarmFeedback.Raise();
    }
}
