namespace Game;

/// <summary>Sets a tube machine's captives loose, and finishes.</summary>
public sealed class RQLabBossTriggerEnemyTubes : MonoStateComponent
{
    [Serialized]
    private SceneObject _tubeMainObject;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _tubeMainObject.GetComponent<IMainBehaviour>()!.GetDataSet<LabTubeDataSet>().AgroEnemies = true;
        FinishIfNot();
    }
}
