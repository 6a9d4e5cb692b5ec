namespace Vantor;

/// <summary>Takes an object from its pool for the duration of a window.</summary>
public class OrdynMomentWindowPrefabEffectState : BaseOrdynMomentWindowEffectState
{
    [Serialized]
    private SceneObject _prefab;

    protected SceneObject? Instance { get; private set; }

    protected sealed override void OnBeginStartFX()
    {
        Instance = GOPool!.Retrieve(_prefab);
        OnReceivedInstance();
    }

    protected override void OnFinalizeCurrentFX()
    {
        if (Alive(Instance))
            Instance.GetComponent<ISceneObjectPoolMember>()?.ReturnPool();
        Instance = null;
    }

    protected virtual void OnReceivedInstance() { }
}
