/*
 * Sets the aggro flag on the referenced machine's data; RQAgroEnemyInTube reacts to the change and
 * does the actual release.
 */
namespace Game;

/// <summary>Releases a tube machine's captives, and finishes.</summary>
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
