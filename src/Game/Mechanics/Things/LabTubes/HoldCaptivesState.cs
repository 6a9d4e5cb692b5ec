namespace Game;

/// <summary>Keeps the captives disabled while their glass is intact. It runs every frame, since they may begin after the machine.</summary>
public sealed class HoldCaptivesState : TickingState
{
    [Serialized]
    private SceneObject _disablePrefab;

    private LabTubeDataSet _labTubeData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _labTubeData = Main.GetDataSet<LabTubeDataSet>();
    }

    protected override void Step()
    {
        if (_labTubeData.AgroEnemies || _labTubeData.AllTubesFilled)
            return;
        foreach (var captive in _labTubeData.EnemyTubeTransforms)
            if (captive.GetComponent<IMainBehaviour>() is { IsRunning: true } main)
                main.OfferDisable(_disablePrefab);
    }
}
